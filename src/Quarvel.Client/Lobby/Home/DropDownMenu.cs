/*
 * Runs the signpost at home, whose arms open popups and carry badges with counts. SignpostTemplate
 * calls Make, which turns the ways into arms and adds the button that unfolds the rest; Arrange
 * relies on the pieces and the top that Make stores. Arrange then places and shows everything
 * according to isArrowDown and ends in ShowNews, which counts the badges again. While enabled,
 * messages call ShowNews and OnUpdate asks for a free spin that is due; OnDisabled ends the
 * subscriptions and tweens.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// The signpost at home. Two of its arms are always there, the others come down when they are called.
public sealed class DropDownMenu : Component
{
    private const string QuestSwitch = "key_enable_quest";
    /// <summary>
    /// Counts the arms left after the filter in Ways, in their order. With quests turned off, the
    /// wheel and the mail are the two that stay.
    /// </summary>
    private const int AlwaysShown = 2;
    private const float Step = 88, Pause = 0.06f, SwingSeconds = 0.26f;

    /// <summary>
    /// Make reads this once, so a switch that changes later has no effect on a post already built.
    /// The counts are functions and stay current.
    /// </summary>
    private static IEnumerable<Arm> Ways
    {
        get
        {
            var popups = PopupManager.Instance;
            // An arm with a switch is dropped only on a clear false. Without a remote config
            // service the answer is null, which is not false, and the arm stays.
            return new Arm[]
            {
                new("Quests", "Quests", "TITLE_QUESTS", popups.ShowQuestPanel, () => GameSingleton.Instance.QuestManager.NumberCompletedQuest) { Switch = QuestSwitch, Note = FirstQuestNote.Build },
                new("Wheel", "Season", "TITLE_WHEEL", () => popups.ShowPopup(PopupType.LuckySpinPopup), () => LuckySpinLocalData.Now.freeTurnAmount) { Switch = MarketingConfig.KEY_FUNCTION_LUCKYSPIN, Note = FreeSpinNote.Build },
                new("Mail", "Mail", "TITLE_MAILBOX", () => popups.ShowPopup(PopupType.Mailbox), () => MailboxLocalData.Now.GetListMailboxItems().Count),
                new("Daily", "Calendar", "TITLE_DAILY", popups.ShowDailyRewardPopup, () => DailyRewardLocalData.Now.GetToDayStatus() == RewardStatus.CanCollect ? 1 : 0),
                new("Settings", "Gear", "TITLE_SETTING", () => popups.ShowPopup(PopupType.SettingPopup), () => 0),
            }.Where(arm => arm.Switch is null || PlatformServicesProvider.Instance.RemoteConfigService?.GetBoolValue(arm.Switch) != false);
        }
    }

    private readonly Bag _disposable = new();
    /// <summary>
    /// Angles is the tilt each arm was built with. It is kept because swings change the live angle,
    /// and Arrange and Swing need one to return to.
    /// </summary>
    private readonly List<(Arm Arm, SceneObject Place, Vector3 Angles, Label Badge)> _arms = [];
    private SceneObject _more = null!, _links = null!;
    private Transform _arrow = null!;
    private SetTextBlock _word = null!;
    private Label _hiddenNews = null!;
    private float _top;
    /// <summary>
    /// True while a due spin has been asked for, so that OnUpdate doesn't send a request in each
    /// frame.
    /// </summary>
    private bool _askedForSpin;

    public bool isArrowDown { get; private set; } = true;

    /// Of the arms that come out only when asked.
    public int HiddenNews { get; private set; }

    public void OnDropDownButtonClick()
    {
        isArrowDown = !isArrowDown;
        Arrange();
        if (isArrowDown) return;
        // Comes after Arrange, which kills the tweens named after this menu and would stop these
        // too. With five arms the delays are 0, 0.06 and 0.12, and the links follow at 0.18.
        for (var i = AlwaysShown; i < _arms.Count; i++) Swing(_arms[i].Place.Transform, _arms[i].Angles, (i - AlwaysShown) * Pause);
        Swing(_links.Transform, Vector3.Zero, (_arms.Count - AlwaysShown) * Pause);
    }

    public void OnSocialButtonClick() => MarketingConfig.OpenFanpage();
    public void OnCommunityButtonClick() => MarketingConfig.OpenCommunityGroup();

    public void CheckShowDropDown() => Owner.SetActive(GameSingleton.Instance.TutorialManager.TutorialOver);

    internal void Make(float foot, float top)
    {
        _top = top;
        var ways = Ways.ToArray();
        var buttons = Owner.Signpost(34, foot, top, [.. ways.Select(way => (way.Name, way.Icon, way.Key))]);
        for (var i = 0; i < ways.Length; i++)
        {
            var (way, place) = (ways[i], buttons[i].Owner);
            buttons[i].Clicked += way.Open;
            way.Note?.Invoke(place);
            // The tilt is read here, before anything has swung the arm.
            _arms.Add((way, place, place.Transform.LocalAngles, place.Badge("News", 176, 62)));
        }
        BuildMore();
    }

    /// <summary>
    /// Each time home is shown, the post starts folded and may ask for a spin again.
    /// </summary>
    protected override void OnEnabled()
    {
        (isArrowDown, _askedForSpin) = (true, false);
        MessageBus.Subscribe<RefreshDropDownNoti>(_ => ShowNews()).AddTo(_disposable);
        // The wheel was looked at, perhaps.
        MessageBus.Subscribe<PopupClosedEvent>(_ => ShowNews()).AddTo(_disposable);
        MessageBus.Subscribe<RefreshQuestEvent>(_ => ShowNews()).AddTo(_disposable);
        MessageBus.Subscribe<OnMailboxItemsChanged>(_ => ShowNews()).AddTo(_disposable);
        MessageBus.Subscribe<RequestRefreshUIDailyReward>(_ => ShowNews()).AddTo(_disposable);
        MessageBus.Subscribe<LuckySpinRefreshTimeUI>(_ =>
        {
            // If the new time lies ahead, the flag falls and the next due spin is asked for. If a
            // spin is still due, it stays up, and the same request isn't repeated.
            _askedForSpin = LuckySpinLocalData.Now.GetTimeToNextSpin() <= TimeSpan.Zero;
            ShowNews();
        }).AddTo(_disposable);
        // Has to run before the punches below, since it kills tweens with the same name.
        Arrange();
        // The signs still swing from the way here.
        foreach (var arm in _arms.Take(AlwaysShown)) arm.Place.Transform.PunchAngles(new(0, 0, 5), 0.8f, 4).Named(this);
    }

    /// Once a free spin is due, the server is asked for it.
    protected override void OnUpdate()
    {
        if (_askedForSpin || LuckySpinLocalData.Now.GetTimeToNextSpin() > TimeSpan.Zero) return;
        // Set before publishing, so that a handler which answers at once has the last word on the
        // flag.
        _askedForSpin = true;
        MessageBus.Publish(new LuckySpinRequest(DailySpinType.None, 0));
    }

    protected override void OnDisabled()
    {
        // Emptied so that the next OnEnabled doesn't leave each message with two listeners.
        _disposable.Clear();
        Tweens.Kill(this);
    }

    private void BuildMore()
    {
        _more = Owner.Part("More", 82, 0, 144, 60);
        var face = _more.Picture("Face", "GUI/Kit/ArmWood", 72, 30);
        face.BlocksTouches = true;
        var button = _more.Add<Button>();
        (button.Picture, button.PressedTint) = (face, new(0.86f, 0.82f, 0.78f));
        button.Clicked += OnDropDownButtonClick;
        _more.Add<GameButtonFXPunch>();
        _more.Add<GameButtonSound>();
        _arrow = _more.Picture("Arrow", "GUI/Home/Arrow", 26, 31).Transform;
        _word = _more.Text("Word", 78, 32, 78, 40, Letters.OnSign with { Size = 25 }).Block();
        _hiddenNews = _more.Badge("News", 128, 54);
        _links = Owner.Part("Links", 82, 0, 144, 68);
        // Link moves this on by 76, so the first sign made stands at 34 and a second at 110,
        // whichever of the two is there.
        var place = 34;
        if (MarketingConfig.LINK_SOCIAL_FANPAGE_WEB != "") Link("FanpageButton", "News", OnSocialButtonClick);
        if (MarketingConfig.LINK_COMMUNITY_GROUP != "") Link("CommunityButton", "Chat", OnCommunityButtonClick);

        void Link(string name, string icon, Action open)
        {
            _links.Sign(name, Meaning.Neutral, place, 34, 68, 68, icon: icon).Clicked += open;
            place += 76;
        }
    }

    private void Arrange()
    {
        var shown = isArrowDown ? AlwaysShown : _arms.Count;
        // A swing stopped halfway would leave its arm narrow or askew, so the loop below puts back
        // angle and scale for each arm, hidden ones too.
        Tweens.Kill(this);
        for (var i = 0; i < _arms.Count; i++)
        {
            _arms[i].Place.SetActive(i < shown);
            (_arms[i].Place.Transform.LocalAngles, _arms[i].Place.Transform.LocalScale) = (_arms[i].Angles, Vector3.One);
        }
        // The button hangs below the last arm shown. With a top of 650 it lies at 414 when folded
        // (650 - 60 - 2 * 88) and at 150 with five arms out, with the links 76 lower.
        _more.RectTransform.AnchoredPosition = new(82, _top - 60 - shown * Step);
        _links.SetActive(!isArrowDown);
        _links.RectTransform.AnchoredPosition = new(82, _top - 60 - shown * Step - 76);
        _arrow.LocalAngles = new(0, 0, isArrowDown ? 0 : 180);
        _word.Set(Ui.Local(isArrowDown ? "TITLE_MORE" : "TITLE_LESS"));
        ShowNews();
    }

    private void ShowNews()
    {
        foreach (var (arm, _, _, badge) in _arms) Count(badge, arm.News());
        HiddenNews = _arms.Skip(AlwaysShown).Sum(arm => arm.Arm.News());
        // Once the arms are out they carry their own counts, so the sum is shown only while they
        // are folded away.
        Count(_hiddenNews, isArrowDown ? HiddenNews : 0);

        static void Count(Label badge, int news)
        {
            badge.Text = $"{news}";
            // The label's parent is the whole badge, so a count of zero hides ground and number
            // together.
            badge.Owner.Parent!.SetActive(news > 0);
        }
    }

    /// Each arm falls into place and rests.
    private void Swing(Transform arm, Vector3 rest, float delay)
    {
        // Set at once and not by the tween, so that the arm has no width while it waits for its
        // delay. It is full after 0.13 seconds and goes on turning for as long again.
        arm.LocalScale = new(0, 1, 1);
        arm.LocalAngles = rest + new Vector3(0, 0, 6);
        arm.ScaleTo(Vector3.One, SwingSeconds / 2).Delayed(delay).Named(this);
        arm.RotateTo(rest, SwingSeconds).Eased(Ease.OutBack).Delayed(delay).Named(this);
    }

    /// <summary>
    /// News is called in each ShowNews, twice for an arm beyond the first two, so it should stay
    /// cheap and change nothing.
    /// </summary>
    private sealed record Arm(string Name, string Icon, string Key, Action Open, Func<int> News)
    {
        /// Writes more below its word.
        public Action<SceneObject>? Note { get; init; }

        /// What the operators can turn off.
        public string? Switch { get; init; }
    }
}

[Template("Prefabs/Popups/BattleTab/Signpost")]
internal static class SignpostTemplate
{
    /// <summary>
    /// Serves as the height of the post and as the top from which Arrange counts downwards.
    /// </summary>
    private const float Tall = 650;

    private static SceneObject Build()
    {
        var post = SceneObject.Rect("Signpost");
        post.RectTransform.At(0.5f, 1, 0, -232).Sized(720, Tall);
        post.Add<DropDownMenu>().Make(0, Tall);
        return post;
    }
}
