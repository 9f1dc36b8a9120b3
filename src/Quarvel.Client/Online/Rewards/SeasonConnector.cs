/*
 * Fetches season data and the reward of the season that ended, and keeps both in SeasonLocalData.
 * Each season is asked for by itself and stored as its answer comes. Reward status is a separate
 * question, and a true answer to it brings up the season result.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Lobby;
using Quarvel.Client.Net;

namespace Quarvel.Client.Online;

/// Fetches seasons, and what the last one left for the player.
public sealed class SeasonConnector : ServerConnector
{
    private static SeasonLocalData Seasons => SeasonLocalData.Now;

    public SeasonConnector(TCPServer server) : base(server)
    {
        MessageBus.Subscribe<RequestClaimSeasonReward>(Claim).AddTo(_disposable);
        MessageBus.Subscribe<RequestUpdateSeason>(_ => FetchSeasons()).AddTo(_disposable);
        MessageBus.Subscribe<RequestSeasonRewardStatus>(_ =>
        {
            // Asked only in the lobby; elsewhere the request is dropped, not put off, and has to
            // be published again.
            if (GameSceneLoader.Instance.currentScene == SceneName.LobbyScene) Send(OperationsCode.SeasonRewardData);
        }).AddTo(_disposable);
    }

    public override void OnOperationResponse(Message response)
    {
        if (response.Operation == OperationsCode.SeasonData) TakeSeason(response);
        else if (response.Operation == OperationsCode.SeasonRewardData) TakeRewardStatus(response);
    }

    public override void OnEvent(Message eventData)
    {
        if (eventData.Event != EventCode.SeasonReset) return;
        var status = eventData.Int(ParameterCode.SeasonStatus);
        LogMessage.Log("Season status " + status);
        Seasons.SetSeasonStatus(status);
    }

    private void Claim(RequestClaimSeasonReward wish)
    {
        // Taken back before the server answers, so the reward no longer counts as open. The next
        // reward status answer overwrites it.
        Seasons.currentRewardStatus = false;
        Send(OperationsCode.ClaimSeasonReward, new() { [ParameterCode.UserId] = Player.Account.UserId, [ParameterCode.PackUID] = wish.packUID });
    }

    private void FetchSeasons()
    {
        var current = Seasons.GetCurrentSeasonID();
        // Goes from the current season back, never below 0; the next season is asked for after the
        // loop. If the hall held 3, season 5 would ask for 5, 4, 3, 2 and then 6, and season 1 for
        // 1, 0 and then 2.
        for (var id = current; id >= Math.Max(current - SeasonLocalData.SeasonsInHallOfFame, 0); id--) Fetch(id);
        Fetch(current + 1);

        void Fetch(int id) => Send(OperationsCode.SeasonData, new() { [ParameterCode.SeasonsId] = id });
    }

    private static void TakeSeason(Message answer)
    {
        // Data that reads as null leaves the stored seasons alone, but the popup is still hidden
        // and the screens refreshed. This happens for each answer, so one FetchSeasons brings
        // several refreshes.
        if (RecordJson.Read<SeasonData>(answer.Text(ParameterCode.Seasons)) is { } season) Seasons.SetSeasonData(season);
        PopupManager.Instance.HideLoadingPopup();
        MessageBus.Publish(new RequestUpdateGUIAfterResetSeason());
    }

    private static void TakeRewardStatus(Message answer)
    {
        Seasons.NeedCheckSeasonReward = false;
        // An answer without Trophy keeps the count known before. It is set ahead of the publish
        // below, so the result screen finds it in place.
        if (answer.Has(ParameterCode.Trophy)) Seasons.lastSeasonTrophy = answer.Int(ParameterCode.Trophy);
        Seasons.currentRewardStatus = answer.Bool(ParameterCode.SeasonRewardStatus);
        if (Seasons.currentRewardStatus) MessageBus.Publish(new ShowSeasonResult());
    }
}
