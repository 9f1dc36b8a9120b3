using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Shop;
using Quarvel.Rules;

namespace Quarvel.Client.Social;

/// A storey with one window: a quest, a place that can be bought, or one that opens later.
public sealed class QuestItemView : Component
{
    private const int Flowers = 7;
    private const float HopPause = 1.6f;

    // Pieces of the template
    internal QuestRewardView _rewardView = null!;
    internal SetTextBlock questTitleText = null!, questTitleDescriptionText = null!, lockQuestText = null!, buyQuestPriceText = null!;
    internal SceneObject longTermQuestMark = null!, progressGroup = null!, lockQuestIndicator = null!, claimRewardButton = null!, buyMoreQuestButton = null!;
    internal SceneObject window = null!, shutters = null!, thanks = null!;
    internal CustomProgressBar questProgress = null!;
    internal Countdown timeToNextResetQuestText = null!, timeToNextResetText = null!;
    internal Image casement = null!, neighbour = null!, sill = null!, speech = null!;

    private QuestDataModel? _questData;
    private double _nextHop;

    internal QuestDataModel? Quest => _questData;

    private static QuestManager Quests => GameSingleton.Instance.QuestManager;
    private static int Price => GameSingleton.Instance.GameConfigManager.ConstantsConfig.Gemcosttorefillquests;

    public void SetData(QuestDataModel quest)
    {
        _questData = quest;
        ResetView();
        RefreshCellView();
    }

    public void ResetView()
    {
        Tweens.Kill(this);
        neighbour.Transform.LocalScale = Vector3.One;
        foreach (var part in new[] { longTermQuestMark, progressGroup, claimRewardButton, buyMoreQuestButton, window, shutters, thanks, speech.Owner, lockQuestIndicator, timeToNextResetQuestText.Owner, timeToNextResetText.Owner })
            part.SetActive(false);
        _rewardView.SetActive(false);
        questTitleText.Show(false);
        questTitleDescriptionText.Show(false);
    }

    public void RefreshCellView()
    {
        if (_questData is not { } quest) return;
        lockQuestIndicator.SetActive(quest.isLocked);
        if (quest.isLocked) lockQuestText.Set(Ui.Local("Quest_Title_QuestLock", quest.progress));
        else if (quest.isShowBuyButton) ShowPlaceToBuy();
        else if (quest is { Id: >= 0, status: not QuestState.ClaimReward }) ShowErrand(quest);
    }

    public void ShowQuestRewardView()
    {
        if (_questData?.rewardData?.Reward is not { } reward) return;
        _rewardView.SetData(reward);
        _rewardView.SetActive(true);
    }

    public void ShowQuestTitleAndDes()
    {
        questTitleText.Set(Ui.Local(Quests.GetQuestTitle(_questData!.Id)));
        questTitleDescriptionText.Set(Quests.GetQuestDescription(_questData.Id));
        questTitleText.Show(true);
        questTitleDescriptionText.Show(true);
    }

    public void ShowQuestProgress()
    {
        if (Quests.GetQuestConfig(_questData!.Id) is not { } row) return;
        progressGroup.SetActive(true);
        questProgress.SetNormal(_questData.progress, row.Targetquantity, ProgressType.CurrentAndMax, ProgressBarType.Linear);
        // Midnight takes only what nobody has begun.
        var isExchanged = row.QUESTTYPE is QuestType.ShortTerm or QuestType.ShortTermOneTime && _questData.progress == 0;
        timeToNextResetQuestText.Owner.SetActive(row.QUESTTYPE == QuestType.EventQuest || isExchanged);
        if (row.QUESTTYPE == QuestType.EventQuest)
        {
            var left = DateTimeOffset.FromUnixTimeSeconds(_questData.EndEpochTime) - GameTime.UtcNow;
            timeToNextResetQuestText.Begin(left, left.Days > 0 ? TimeFormat.DayAndHour : TimeFormat.HourAndMinute, prefix: Ui.Local("TITLE_QUEST_END_IN") + "\n");
        }
        else if (isExchanged)
            timeToNextResetQuestText.Begin(GameTime.UntilMidnight, TimeFormat.HourAndMinute, prefix: Ui.Local("Quest_Title_Reset_Prefix") + "\n");
    }

    public bool IsEnoughGemToBuyQuest() => Player.Me.gem >= Price;

    public void RequestClaimReward()
    {
        if (_questData is { status: QuestState.Complete } quest) MessageBus.Publish(new ClaimQuestRewardEvent(quest, _rewardView.Transform.Position));
    }

    public void RequestBuyQuest()
    {
        if (IsEnoughGemToBuyQuest()) PopupManager.Instance.AskToPay(Price, Ui.Local("Quest_Title_BuyMore"), () => MessageBus.Publish(new RequestBuyQuest()));
        else MessageBus.Publish(new NotEnoughResourceEvent(ResourceType.Gem));
    }

    internal void Nod()
    {
        if (window.ActiveSelf && _questData?.status != QuestState.Complete) neighbour.Transform.PunchAngles(new(0, 0, 5), 0.9f, 2).For(this);
    }

    /// The reward hops, the neighbour waves, and the shutters close.
    internal IEnumerator SayThanks()
    {
        claimRewardButton.SetActive(false);
        _rewardView.Leave();
        neighbour.Transform.PunchPosition(new(0, 14, 0), 0.5f, 2).For(this);
        yield return Wait.Seconds(0.5f);
        shutters.SetActive(true);
        shutters.Transform.LocalScale = new(0.3f, 1, 1);
        shutters.Transform.ScaleTo(1, 0.12f).Eased(Ease.OutQuad).For(this);
        GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_PopUp_Close);
        yield return Wait.Seconds(0.12f);
        window.SetActive(false);
        speech.Owner.SetActive(false);
        questTitleText.Show(false);
        questTitleDescriptionText.Show(false);
        thanks.SetActive(true);
        thanks.Transform.LocalAngles = new Vector3(0, 0, 60);
        thanks.Transform.RotateTo(new(0, 0, 5), 0.3f).Eased(Ease.OutBack).For(this);
        yield return Wait.Seconds(0.8f);
    }

    protected override void OnUpdate()
    {
        if (_questData?.status != QuestState.Complete || !window.ActiveSelf || Time.Now < _nextHop) return;
        _nextHop = Time.Now + HopPause;
        neighbour.Transform.PunchPosition(new(0, 12, 0), 0.45f, 1).For(this);
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    private void ShowErrand(QuestDataModel quest)
    {
        var (row, isDone) = (Quests.GetQuestConfig(quest.Id), quest.status == QuestState.Complete);
        window.SetActive(true);
        speech.Owner.SetActive(true);
        var tone = row?.QUESTTYPE switch { QuestType.LongTerm => "Violet", QuestType.EventQuest => "Red", _ => "Blue" };
        casement.Sprite = Resources.Load<Sprite>($"GUI/Kit/Casement_{tone}_{(isDone ? "Lit" : "Dusk")}");
        neighbour.Sprite = Resources.Load<Sprite>($"GUI/Neighbours/{Neighbours.For(row)}_{(isDone ? "Cheer" : "Idle")}");
        speech.Sprite = Resources.Load<Sprite>("GUI/Kit/Speech_" + (isDone ? "Lit" : "Slip"));
        var grown = isDone || row is null ? Flowers : Math.Clamp(quest.progress * Flowers / Math.Max(row.Targetquantity, 1), 0, Flowers);
        sill.Sprite = Resources.Load<Sprite>("GUI/Kit/Sill_" + grown);

        ShowQuestRewardView();
        ShowQuestTitleAndDes();
        claimRewardButton.SetActive(isDone);
        if (isDone && quest.rewardData?.Reward is { Type: RewardType.Pack, Id: var pack }) NightLane.Expect((CardPackType)pack);
        if (!isDone) ShowQuestProgress();
        longTermQuestMark.SetActive(row?.QUESTTYPE == QuestType.LongTerm && !isDone);
    }

    private void ShowPlaceToBuy()
    {
        shutters.SetActive(true);
        shutters.Transform.LocalScale = Vector3.One;
        thanks.SetActive(true);
        thanks.Transform.LocalAngles = new Vector3(0, 0, 5);
        buyMoreQuestButton.SetActive(true);
        buyQuestPriceText.Set(Ui.GemPrice(Price));
        timeToNextResetText.Owner.SetActive(true);
        timeToNextResetText.Begin(GameTime.UntilMidnight, TimeFormat.HourAndMinute, prefix: Ui.Local("Quest_Title_NextQuest_Prefix") + "\n");
    }
}
