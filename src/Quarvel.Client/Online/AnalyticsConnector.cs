using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Online;

/// How much both players have played, and with which cards.
public sealed class AnalyticsConnector(TCPServer server) : ServerConnector(server)
{
    public override void OnOperationResponse(Message response)
    {
        if (response.Operation == OperationsCode.Login)
            UserPlayTimeLocalData.Now.SetServerPlayTime((int)(response.Long(ParameterCode.TotalPlayTime) / TimeSpan.TicksPerSecond));
    }

    public override void OnEvent(Message eventData)
    {
        if (eventData.Event != EventCode.AnalyticData) return;
        var (me, rival) = (Player.Me, BattleSetup.Now.Opponent);
        switch (Counts(ParameterCode.BattleCount))
        {
            case [var mine]: me.matchCount = mine; break;
            case [_, _] both: (me.matchCount, rival.matchCount) = MineFirst(both); break;
        }
        if (Counts(ParameterCode.RetreatCount) is [_, _] retreats) (me.retreatCount, rival.retreatCount) = MineFirst(retreats);
        if (eventData.Has(ParameterCode.Cards) && RecordJson.Read<PlayerUseCardAnalyticData>(eventData.Text(ParameterCode.Cards)) is { } cards) MessageBus.Publish(cards);

        int[] Counts(ParameterCode code) => eventData.Has(code) ? RecordJson.Read<int[]>(eventData.Text(code)) ?? [] : [];
    }

    private static (int, int) MineFirst(int[] teams) => GameSingleton.Instance.IsMyTeam(0) ? (teams[0], teams[1]) : (teams[1], teams[0]);
}
