using Quarvel.Client.App;
using Quarvel.Client.Lobby;
using Quarvel.Client.Net;

namespace Quarvel.Client.Online;

/// Fetches the best players.
public sealed class LeaderboardConnector : ServerConnector
{
    public LeaderboardConnector(TCPServer server) : base(server) =>
        MessageBus.Subscribe<RequestLeaderboardData>(_ => Send(OperationsCode.Leaderboard)).AddTo(_disposable);

    public override void OnOperationResponse(Message response)
    {
        if (response.Operation != OperationsCode.Leaderboard) return;
        var rows = RecordJson.Read<LeaderBoardDataItem[]>(response.Text(ParameterCode.Leaderboard)) ?? [];
        GameSingleton.Instance.LeaderBoardManger.OnGetDataFromServer(response.Int(ParameterCode.Rank), rows);
    }
}
