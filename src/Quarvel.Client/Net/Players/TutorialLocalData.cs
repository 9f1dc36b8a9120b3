using Quarvel.Client.App;

namespace Quarvel.Client.Net;

/// How many tutorial battles are done; three are all.
public sealed class TutorialLocalData
{
    private const string BattleIndex = "qvl_tut_battle_index";
    private const string StepPassed = "qvl_tut_pass_";

    public static TutorialLocalData Now => Engine.Run.Get<TutorialLocalData>();

    /// The count that the server sent at login.
    public int tutorialWinFromServer;

    public int GetTutorialBattleIndex() => Preferences.GetInt(BattleIndex);

    public void SetTutorialBattleIndex(int index)
    {
        tutorialWinFromServer = index;
        Preferences.SetInt(BattleIndex, index);
    }

    public void IncreaseTutorialBattleIndex() => Preferences.SetInt(BattleIndex, GetTutorialBattleIndex() + 1);
    public void SetTutorialStepPass(int step) => Preferences.SetInt(StepPassed, step);
    public int GetTutorialStepPassed() => Preferences.GetInt(StepPassed);

    public bool ConditionShowTutorialChangeName() =>
        GetTutorialBattleIndex() == 2 && Player.Me.arenaData is { currentArena: 1 }
        && GameSingleton.Instance.TutorialManager.ChangeNameCount == 0
        && GameSceneLoader.Instance.currentScene == SceneName.LobbyScene;

    public bool TutorialRoadBarCondition() => true;
    public bool TutorialV4Condition() => true;
    public bool TutorialGeneralCondition() => !GameSingleton.Instance.TutorialManager.TutorialOver;
}
