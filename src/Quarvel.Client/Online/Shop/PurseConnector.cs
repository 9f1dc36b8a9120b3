using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Online;

/// What the player owns and how far he came: gold, gems, trophies, arena. A purchase that failed for lack of money is taken up again when there is more.
public sealed class PurseConnector : ServerConnector
{
    private NotEnoughResourceEvent? notEnoughResourceEvent;

    public PurseConnector(TCPServer server) : base(server)
    {
        MessageBus.Subscribe<NotEnoughResourceEvent>(shortage => notEnoughResourceEvent = shortage).AddTo(_disposable);
        MessageBus.Subscribe<ClearNotEnoughResourceEvent>(_ => notEnoughResourceEvent = null).AddTo(_disposable);
        // Nobody buys later what he could not have then.
        MessageBus.Subscribe<RequestRefused>(refusal =>
        {
            if (refusal.operation == OperationsCode.BuyGoldFree) notEnoughResourceEvent = null;
        }).AddTo(_disposable);
        MessageBus.Subscribe<OnLoadSceneCompleted>(loaded =>
        {
            if (loaded.currentScene == SceneName.Gameplay) notEnoughResourceEvent = null;
        }).AddTo(_disposable);
        MessageBus.Subscribe<RequestAddGem>(_ => Send(OperationsCode.AddGem)).AddTo(_disposable);
    }

    public override void OnEvent(Message eventData)
    {
        switch (eventData.Event)
        {
            case EventCode.UserBalance: TakeBalance(eventData.Int(ParameterCode.Gem), eventData.Int(ParameterCode.Gold)); break;
            case EventCode.UserBalanceTransation: ReportChanges(eventData); break;
            case EventCode.UserBalance_TotalGoldGemSpent:
                Player.Me.gemSpent = Math.Abs(eventData.Int(ParameterCode.Gem));
                Player.Me.goldSpent = Math.Abs(eventData.Int(ParameterCode.Gold));
                break;
            case EventCode.Trophy: TakeTrophies(eventData); break;
            case EventCode.Arena:
                (Player.Me.arenaData ??= new()).OnUserArenaChanged(eventData.Int(ParameterCode.Arena));
                MessageBus.Publish(new OnUserTrophyChanged());
                break;
        }
    }

    private void TakeBalance(int gems, int gold)
    {
        var me = Player.Me;
        if (me.gem != gems)
        {
            (me.lastGem, me.gem) = (me.gem, gems);
            MessageBus.Publish(new OnPlayerCurrencyValueChanged(CurrencyType.Gem));
        }
        if (me.gold != gold)
        {
            (me.lastGold, me.gold) = (me.gold, gold);
            MessageBus.Publish(new OnPlayerCurrencyValueChanged(CurrencyType.Gold));
        }
        // Forgotten first: what is tried again may fail again, and wait for the next balance.
        var shortage = notEnoughResourceEvent;
        notEnoughResourceEvent = null;
        if (GameSceneLoader.Instance.currentScene == SceneName.LobbyScene) shortage?.myAction?.Invoke();
    }

    private static void ReportChanges(Message news)
    {
        var why = news.Text(ParameterCode.Reason);
        foreach (var gems in news.Ints(ParameterCode.Gem)) ReportChange("gem", gems, SoundId.SpendGem, why);
        foreach (var gold in news.Ints(ParameterCode.Gold)) ReportChange("gold", gold, SoundId.SpendCoin, why);
    }

    private static void ReportChange(string currency, int amount, SoundId spent, string why)
    {
        if (amount == 0) return;
        Report.Send(amount > 0 ? GameAnalyticsEvent.core_earn_currency : GameAnalyticsEvent.core_spend_currency,
            Report.Text(currency_type, currency), Report.Text(source, why), Report.Whole(value, Math.Abs(amount)),
            Report.MatchCount, Report.PlayerLevel, Report.Cup, Report.PlayTime, Report.Arena, Report.HighestArena, Report.GameStage);
        if (amount < 0) GameSingleton.Instance.SoundToolManager.PlaySound(spent);
    }

    private static void TakeTrophies(Message news)
    {
        var (me, trophies) = (Player.Me, news.Int(ParameterCode.Trophy));
        if (news.Has(ParameterCode.BattleWinCount)) me.winCount = news.Int(ParameterCode.BattleWinCount);
        if (news.Has(ParameterCode.BattleLoseCount)) me.loseCount = news.Int(ParameterCode.BattleLoseCount);
        if (trophies > me.trophy) EndBattleInfo.Last.isIncreseTrophy = true;
        me.trophy = trophies;
        MessageBus.Publish(new OnUserTrophyChanged());
    }
}
