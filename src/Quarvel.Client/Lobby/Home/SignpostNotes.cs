/*
 * Puts a small second line below the word on an arm of the signpost and keeps it up to date. The
 * base class listens for one type of event while it is enabled; its subclasses decide in Refresh
 * whether there is something to tell. Their Build methods add the component to an arm, make the
 * label and keep what Refresh needs later.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Social;
using Quarvel.Rules;

namespace Quarvel.Client.Lobby;

/// What an arm of the signpost tells below its word.
internal abstract class SignpostNote<T> : Component where T : struct
{
    protected Label note = null!;

    private IDisposable? _news;

    protected void Make() => note = Owner.Text("Note", 116, 20, 104, 26, Letters.OnSign with { Size = 18, Align = TextAlign.Left, Wraps = false }, Letters.Faint);

    /// The word makes room for it.
    protected void Show(bool isShown)
    {
        note.Owner.SetActive(isShown);
        var word = Owner.Find("Text")!.RectTransform;
        // Without a note the word sits at 34 and is 56 high; with one it moves up to 45 and
        // shrinks to 32.
        word.AnchoredPosition = new(116, isShown ? 45 : 34);
        word.SizeDelta = new(104, isShown ? 32 : 56);
    }

    protected abstract void Refresh();

    protected override void OnEnabled()
    {
        _news = MessageBus.Subscribe<T>(_ => Refresh());
        // Events published while the arm was disabled were not heard, so the note is brought up to
        // date at once.
        Refresh();
    }

    protected override void OnDisabled() => _news?.Dispose();
}

/// How far the first quest is, and what it pays.
internal sealed class FirstQuestNote : SignpostNote<RefreshQuestEvent>
{
    private Image _icon = null!;
    private Sprite? _list;

    internal static void Build(SceneObject arm)
    {
        var note = arm.Add<FirstQuestNote>();
        note.Make();
        note._icon = arm.Find("Quests")!.Get<Image>()!;
        // The arm's own picture is kept, because Refresh replaces it and needs it back when no
        // quest has a reward.
        note._list = note._icon.Sprite;
    }

    protected override void Refresh()
    {
        var quests = GameSingleton.Instance.QuestManager;
        // Quests without reward data are passed over, even at the head of the list. Progress 3 of
        // 10 reads "3/10".
        var first = quests.QuestList.Find(quest => quest.rewardData is not null);
        Show(first is not null);
        _icon.Sprite = first is null ? _list : QuestRewardView.Picture(first.rewardData!.Reward);
        if (first is not null) note.Text = $"{first.progress:N0}/{quests.GetQuestConfig(first.Id)!.Targetquantity:N0}";
    }
}

/// When the clock strikes for nothing.
internal sealed class FreeSpinNote : SignpostNote<LuckySpinRefreshTimeUI>
{
    private Countdown _clock = null!;

    internal static void Build(SceneObject arm)
    {
        var note = arm.Add<FreeSpinNote>();
        note.Make();
        note._clock = note.note.Countdown();
    }

    protected override void Refresh()
    {
        var left = LuckySpinLocalData.Now.GetTimeToNextSpin();
        // Nothing left, or less than nothing, hides the note and starts no countdown.
        Show(left > TimeSpan.Zero);
        if (left > TimeSpan.Zero) _clock.Begin(left, TimeFormat.HourMinuteSecond);
    }
}
