using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Net;
using Quarvel.Rules;

namespace Quarvel.Client.Online;

public sealed partial class MatchingConnector
{
    /// So many seconds a battle may stand still before the game asks what has become of it.
    private const float LongestStandstill = 3;

    private float standstill;

    /// The table answers that it goes on, how it ended, or that nobody knows it any more.
    public override void OnUpdate(float dt)
    {
        standstill = matchFound && Server.isConnect && BattleSetup.IsRunning ? standstill + dt : 0;
        if (standstill < LongestStandstill) return;
        standstill = 0;
        Send(OperationsCode.ReadyBattle);
    }

    private void OnReady(Message answer)
    {
        if (answer.ReturnCode == 0) Server.State = ConnectorStateEnum.Ready;
        else LogMessage.Log("The battle table says no: " + answer.ReturnCode);
    }

    /// The last snapshot comes on this line: it must arrive.
    private void OnGameOver(Message end)
    {
        SetMatchFound(false);
        UDPServer.Instance.Disconnect();
        EndBattleInfo.Last.winTrophyValue = end.Int(ParameterCode.TrophyWin);
        EndBattleInfo.Last.loseTrophyValue = end.Int(ParameterCode.TrophyLose);
        EndBattleInfo.Last.hardestHitters = end[ParameterCode.ListCards] as int[] ?? [];
        if (GameSceneLoader.Instance.isLoaded) ShowEnd(end);
        else this.end = end;
    }

    /// Its field stands with the next frame.
    private void ShowAwaitedEnd()
    {
        if (end is { } awaited) Timers.AfterFrames(1, () => ShowEnd(awaited));
        end = null;
    }

    private static void ShowEnd(Message end)
    {
        if (GameSceneLoader.Instance.currentScene == SceneName.Gameplay && !BattleSetup.Now.IsOffline)
        {
            MessageBus.Publish(new SnapShootDataEvent(end.Ints(ParameterCode.SnapShot)));
            return;
        }
        // It counts, whether he stays to read that or not.
        BrokenBattle.Take();
        var ended = EndBattleInfo.Last;
        ended.unseenResult = (BattleResult)end.Int(ParameterCode.Result);
        // Nothing flies home from a battle that nobody saw.
        ended.isIncreseTrophy = ended.isIncreseGold = false;
        MessageBus.Publish(new OnUserTrophyChanged());
        MessageBus.Publish(new OnPlayerCurrencyValueChanged(CurrencyType.Gold));
    }

    /// The line was gone, the battle went on.
    private static void ReturnToBattle()
    {
        ServerLine.Now.IsLoggedIn = true;
        Tell(EventCode.UserLoggedIn);
        UDPServer.Instance.ConnectUdpServer();
    }

    private void SendChat(PlayerChatMessageSend chat)
    {
        if (!BattleSetup.Now.IsOffline)
            Send(OperationsCode.ChatInGame, new() { [ParameterCode.IdChat] = chat.emojiID, [ParameterCode.TeamId] = chat.teamID });
    }

    /// The session in which the last lesson was told: while it lives, nothing is lost.
    private string toldIn = "";

    private static string VictoriesKey => "lessons_won@" + Player.Account.UserId;

    private void SendTutorialResult(ResultBattleOffline battle)
    {
        if (battle.result == DataType.SnapZeroWin && GameSingleton.Instance.TutorialManager.IsGuided) Preferences.SetInt(VictoriesKey, TutorialLocalData.Now.GetTutorialBattleIndex() + 1);
        EndBattleInfo.Last.winTrophyValue = TrophyRules.Lesson;
        EndBattleInfo.Last.loseTrophyValue = 0;
        TellTutorialResult(battle.result);
    }

    private void TellTutorialResult(DataType result)
    {
        toldIn = Server.Session.Token;
        Send(OperationsCode.GameOverTutorial, new() { [ParameterCode.Result] = (int)result, [ParameterCode.TutVer] = GameSingleton.Instance.TutorialManager.GetMode() });
    }

    /// A lesson may end without a server, or the game before one has heard of it.
    private void TellVictoryAgain(Message login)
    {
        if (!login.Has(ParameterCode.TutV4Process)) return;
        var known = login.Int(ParameterCode.TutV4Process);
        if (known >= Preferences.GetInt(VictoriesKey) || toldIn == Server.Session.Token) return;
        TutorialLocalData.Now.SetTutorialBattleIndex(known + 1);
        TellTutorialResult(DataType.SnapZeroWin);
    }
}
