using System.Text.Json;
using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Rules;

namespace Quarvel.Client.Lobby;

/// The last board of a season that is over.
public readonly record struct PreviousSeasonData(int seasonIndex, LeaderBoardDataItem[] dataItems);

/// The seasons that the server told of; the one with the highest number runs.
public sealed class SeasonLocalData
{
    public const int SeasonsInHallOfFame = 5;

    private const int Running = 1, Ending = 2, Resetting = 3;

    public static SeasonLocalData Now => Engine.Run.Get<SeasonLocalData>();

    public Dictionary<int, SeasonData> currentSeasonDatas = [];
    public int seasonStatus = Running;
    public int currentSeasonID;

    /// A season ended while the player was busy: the way back to the first scene is still owed.
    public bool NeedCheckSeasonReward;
    public bool currentRewardStatus;
    public int lastSeasonTrophy;

    private static SeasonRules Rules => GameSingleton.Instance.Data.Rules.Seasons;
    private static SceneName CurrentScene => GameSceneLoader.Instance.currentScene;

    public int GetCurrentSeasonID() => currentSeasonID;

    /// Nobody finds an opponent then.
    public bool IsBetweenSeasons => seasonStatus is Ending or Resetting;

    /// What concerns the season waits.
    private static bool IsPlayerBusy => Activity.Now.IsBusy;

    public SeasonData? GetCurrentSeasonData() => currentSeasonDatas.Values.MaxBy(season => season.Id);
    public void ClearCacheSeasonData() => currentSeasonDatas.Clear();

    public void SetSeasonData(SeasonData value)
    {
        if (value.Id >= 0) currentSeasonDatas[value.Id] = value;
        SetCurrentSeasonID();
    }

    /// Who is already playing waits for a season that is ready; nobody else does.
    public void SetCurrentSeasonID()
    {
        if (GetCurrentSeasonData() is not { } season) return;
        currentSeasonID = season.Id;
        if (season.seasonPhase == 1 || !GameSingleton.Instance.TutorialManager.TutorialOver || CurrentScene is SceneName.FirstLoading or SceneName.FirstScene)
            MessageBus.Publish(new ConditionPassEvent(EConditions.SeasonReady, true));
    }

    /// After a reset the game starts anew, at once or when the player has time.
    public void SetSeasonStatus(int newSeasonStatusValue)
    {
        var isResetOver = newSeasonStatusValue == Running && seasonStatus == Resetting;
        seasonStatus = newSeasonStatusValue;
        if (!isResetOver) return;
        NeedCheckSeasonReward = IsPlayerBusy;
        if (!IsPlayerBusy && CurrentScene == SceneName.LobbyScene) StartAnew();
    }

    public void GoWhenFree()
    {
        if (NeedCheckSeasonReward && !IsPlayerBusy && CurrentScene == SceneName.LobbyScene) CheckSeasonStatus(false);
    }

    public void CheckSeasonStatus(bool forceCheck)
    {
        if (NeedCheckSeasonReward)
        {
            NeedCheckSeasonReward = false;
            StartAnew();
        }
        else if (forceCheck) MessageBus.Publish(new RequestSeasonRewardStatus());
    }

    /// Null for a season whose board is not known.
    public LeaderBoardDataItem[]? GetListLeaderboardDataBySeason(int seasonID)
    {
        if (!currentSeasonDatas.TryGetValue(seasonID, out var season) || season.cacheData == "") return null;
        try
        {
            var board = RecordJson.Read<LeaderBoardDataItem[]>(season.cacheData);
            for (var i = 0; i < board?.Length; i++) board[i].index = i + 1;
            return board;
        }
        catch (JsonException damage)
        {
            LogMessage.LogError($"The board of season {seasonID} cannot be read: {damage.Message}");
            return null;
        }
    }

    /// The last five seasons, the oldest first.
    public List<PreviousSeasonData> GetHOFData()
    {
        var seasons = new List<PreviousSeasonData>();
        for (var id = Math.Max(currentSeasonID - SeasonsInHallOfFame, 0); id < currentSeasonID; id++)
            if (GetListLeaderboardDataBySeason(id) is { Length: > 0 } board) seasons.Add(new(id, board));
        return seasons;
    }

    /// Nothing is left of a season that nobody told of.
    public TimeSpan GetSeasonEndTimeline() =>
        GetCurrentSeasonData() is { } season ? new DateTime(season.EndTime, DateTimeKind.Utc) - GameTime.UtcNow : TimeSpan.Zero;

    public int GetTrophyAfterDowngrade(int trophyBefore) => Rules.GetTrophyAfterDowngrade(trophyBefore);

    public int GetLastSeasonTrophy(int currentTrophy) =>
        lastSeasonTrophy >= 1 ? lastSeasonTrophy : Rules.GetTrophyBeforeDowngrade(currentTrophy);

    private void StartAnew()
    {
        ClearCacheSeasonData();
        GameSceneLoader.Instance.BackToFirstScene();
    }
}
