using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// A step of the road: an isle of felt with a reward on it.
public sealed class TimeLineRewardItem : ListCell
{
    private const float Middle = 409, Row = KitPrints.RoadRow, JumpSeconds = 0.3f, StampAfter = 0.5f, StampSeconds = 0.14f;
    private static readonly Color Dark = Color.Hex("#8088A8"), Faded = Color.Hex("#F0DFC4");

    private Image _quilt = null!, _hem = null!, _way = null!, _isle = null!, _thing = null!, _reward = null!, _second = null!, _check = null!;
    private SceneObject _place = null!, _padlock = null!, _collect = null!, _glow = null!;
    private CardTile _card = null!;
    private RoadTailor _tailor = null!;
    internal RoadZip zip = null!;
    private Label _quantity = null!;
    private string _bend = "";

    public RoadmapRewardConfigData? data { get; private set; }
    public RewardStatus status { get; private set; }

    private bool IsReached => status != RewardStatus.CannotCollectYet;

    /// `index`: Of the steps between two arenas; they lie right and left of the road in turn.
    /// `isLast`: Of those that the player may enter.
    public void Init(ArenaTabData arena, int index, bool isLast)
    {
        zip.Show(isLast);
        data = arena.listRewardData[index];
        var isRight = index % 2 == 0;
        _bend = (isRight ? "Right" : "Left") + (index == 0 ? "In" : "") + (index == arena.listRewardData.Count - 1 ? "Out" : "");
        _quilt.Sprite = Resources.Load<Sprite>($"GUI/Kit/Quilt_{arena.arena}_{index % 4}");
        _hem.Sprite = Resources.Load<Sprite>($"GUI/Kit/Hem_{arena.arena + 1}");
        _hem.Owner.SetActive(index == arena.listRewardData.Count - 1 && !isLast);
        _place.RectTransform.AnchoredPosition = new(Middle + (isRight ? KitPrints.RoadSwing : -KitPrints.RoadSwing), Row / 2);
        _thing.Sprite = GameSingleton.Instance.VisualDatabaseManager.GetTimelineRewardObjectOnGround(arena.arena, index % 3);
        _thing.RectTransform.AnchoredPosition = new(isRight ? 34 : 250, 72);
        InitRewardVisual(data);
        InitRewardState();
        _tailor.RectTransform.AnchoredPosition = new(Middle + (isRight ? -RoadTailor.Beside : RoadTailor.Beside), RoadTailor.Above);
        _tailor.Transform.LocalScale = new(isRight ? 1 : -1, 1, 1);
        _tailor.Owner.SetActive(!IsReached && IsFirstAhead(data));
    }

    public override void RefreshCellView()
    {
        if (data is not null) InitRewardState();
    }

    public void OnClick()
    {
        if (data is null) return;
        LogMessage.Log($"Click on roadmap reward ID {data.Id} trophy {data.Trophy} ready to collect {status}");
        if (status == RewardStatus.CanCollect) Owner.GetInParents<RoadmapPopup>()?.Claim(data);
        else MessageBus.Publish(new ToastPopupData(status switch
        {
            RewardStatus.Collected => Ui.Local("TITLE_TrophyRoad2"),
            RewardStatus.CanCollectQueue => Ui.Local("TITLE_TrophyRoad3"),
            _ => Ui.Local("TITLE_TrophyRoad4", $"{data.Trophy:N0}") + " <sprite=2>",
        }, NotificationIconType.None, true));
    }

    /// The reward jumps out, and the tailor crosses it off.
    public void Take()
    {
        InitRewardState();
        var (step, reward) = (data, _reward.Owner.Parent!);
        Fade(false);
        _check.Owner.SetActive(false);
        reward.Transform.JumpLocalTo(reward.Transform.LocalPosition, 30, 1, JumpSeconds).For(reward);
        CallAfter(StampAfter, () =>
        {
            // The row may show another step by now.
            if (data != step) return;
            InitRewardState();
            _check.Transform.LocalScale = new(1.4f);
            _check.Transform.ScaleTo(1, StampSeconds).For(_check.Owner);
            GameSingleton.Instance.SoundToolManager.PlayEffect("card-drop");
        });
    }

    protected override void OnDisabled()
    {
        Tweens.Kill(_place);
        _check.Transform.LocalScale = Vector3.One;
    }

    private static bool IsFirstAhead(RoadmapRewardConfigData step) =>
        GameSingleton.Instance.GameConfigManager.roadmapRewardSearchHelper.GetData(step.Id - 1) is not { } last || last.Trophy <= RoadmapLocalData.Now.currentTrophyMax;

    private void InitRewardVisual(RoadmapRewardConfigData step)
    {
        var visuals = GameSingleton.Instance.VisualDatabaseManager;
        var isOneCard = step is { REWARDTYPE: RewardType.Card, Rewardidoptions.Length: 1 };
        _card.Owner.SetActive(isOneCard);
        _reward.Owner.SetActive(!isOneCard);
        // Nobody knows yet which of several it will be.
        _second.Owner.SetActive(step.REWARDTYPE == RewardType.Card && !isOneCard);
        if (isOneCard) _card.Show(step.Rewardidoptions[0]);
        else _reward.Sprite = _second.Sprite = step.REWARDTYPE switch
        {
            RewardType.Card when step.Rewardidoptions is [var card, ..] && GameSingleton.Instance.CardManager.GetCardConfigData(card) is { } row => visuals.GetCardIconByRarity(row.RARITY),
            RewardType.Gold => Resources.Load<Sprite>("GUI/Shop/GoldPack2"),
            RewardType.Gem => Resources.Load<Sprite>("GUI/Shop/GemPack3"),
            _ => visuals.GetPackPNG(step.Rewardidoptions.FirstOrDefault(step.Rewardid)),
        };
        _reward.Transform.LocalAngles = new Vector3(0, 0, _second.Owner.ActiveSelf ? -8 : 0);
        _quantity.Text = $"x{step.Rewardquantity:N0}";
    }

    private void InitRewardState()
    {
        status = RoadmapLocalData.Now.CheckRewardStatus(data!.Id, data.Trophy);
        var isNext = status == RewardStatus.CanCollect;
        _isle.Sprite = Resources.Load<Sprite>("GUI/Kit/Isle_" + status switch { RewardStatus.CanCollect => "Lamp", RewardStatus.CanCollectQueue => "Mint", RewardStatus.Collected => "Kraft", _ => "Slate" });
        _way.Sprite = Resources.Load<Sprite>($"GUI/Kit/Way_{_bend}_{(IsReached ? "Sewn" : "Chalk")}");
        _reward.Color = _second.Color = _thing.Color = IsReached ? Color.White : Dark;
        _card.IsGrey = !IsReached;
        Fade(status == RewardStatus.Collected);
        _quantity.Owner.Parent!.SetActive(status != RewardStatus.Collected);
        _check.Owner.SetActive(status == RewardStatus.Collected);
        _padlock.SetActive(!IsReached);
        _collect.SetActive(isNext);
        _glow.SetActive(isNext);
        var reward = _reward.Owner.Parent!;
        Tweens.Kill(reward);
        reward.RectTransform.AnchoredPosition = new(142, 110);
        if (isNext) reward.RectTransform.MoveAnchoredTo(new(142, 118), 0.2f).Eased(Ease.OutQuad).Looped(backAndForth: true).For(reward);
    }

    /// What was taken leaves an old photograph of itself.
    private void Fade(bool isTaken)
    {
        foreach (var picture in _reward.Owner.Parent!.GetAllInChildren<Image>(true)) picture.Grey = isTaken ? 0.75f : 0;
        if (IsReached) _reward.Color = _second.Color = isTaken ? Faded : Color.White;
    }

    public static SceneObject Build()
    {
        var row = SceneObject.Rect("Step");
        var item = row.Add<TimeLineRewardItem>();
        var column = row.RoadColumn(Row);
        item._quilt = column.Picture("Cloth", "GUI/Kit/Quilt_1_0", 360, Row / 2, new(960, KitPrints.RoadSlice));
        item._hem = column.Picture("Hem", "GUI/Kit/Hem_2", 360, Row - 25);
        item._way = column.Picture("Way", "GUI/Kit/Way_Right_Chalk", Middle, Row / 2, new(360, KitPrints.RoadSlice));
        var place = item._place = column.Part("Place", Middle, Row / 2, 284, 230);
        var glow = place.Picture("Glow", "GUI/Kit/Glow", 142, 100, new(400, 300));
        glow.Color = Color.Hex("#8FF3E2").Faded(0.6f);
        item._glow = glow.Owner;
        item._isle = place.Picture("Isle", "GUI/Kit/Isle_Slate", 142, 50);
        item._thing = place.Picture("Thing", "GUI/RoadmapVer2/arena1/0", 34, 72, new(70, 70));
        place.TouchArea();
        place.Add<Button>().Clicked += item.OnClick;
        place.Add<GameButtonSound>();
        var reward = place.Part("Reward", 142, 110, 150, 150);
        item._second = reward.Picture("Second", "", 96, 70, new(110, 140));
        item._second.Transform.LocalAngles = new Vector3(0, 0, 10);
        item._reward = reward.Picture("Picture", "", 75, 75, new(130, 130));
        item._reward.PreservesAspect = item._second.PreservesAspect = true;
        item._reward.Alpha = item._second.Alpha = 1;
        item._card = reward.CardTile("Card", 75, 78, 0.68f);
        item._quantity = reward.Amount(142, 134, 36, 80);
        item._padlock = place.Icon("Padlock", 142, 26, 56).Owner;
        item._check = place.Picture("Done", "GUI/Home/Done", 142, 66);
        var collect = place.Sign("CollectButton", Meaning.Confirm, 142, 4, 184, 64, "TITLE_COLLECT");
        collect.Clicked += item.OnClick;
        item._collect = collect.Owner;
        item._tailor = RoadTailor.Build(column);
        item.zip = RoadZip.Build(column, Row);
        return row;
    }
}
