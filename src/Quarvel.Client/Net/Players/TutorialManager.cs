using Quarvel.Client.App;

namespace Quarvel.Client.Net;

/// The new player's road: three guided battles and the steps between them.
public sealed partial class TutorialManager : IManager
{
    private const string tutDataFile = "tut.dat";
    private const int BattleCountOfExperienced = 6;
    private const int GuidedBattles = 3;
    private const int FirstSeries = 0, Today = 4;

    private readonly Bag _disposable = new();
    private TutorialData _tutorialData = new();

    /// A step is owed as soon as the battle, or the lobby, lets it go on.
    public bool PendingTut { get; set; }

    /// The running step takes what the player deploys.
    public bool ModifyInput { get; set; }

    public bool IsInBattle { get; private set; }

    /// From the second battle on the trainer speaks first. Zen waits for something to speak of.
    public bool IsGreetingDue => IsInBattle && PendingTut && BattleCount > 1;

    /// One of the trainers' battles.
    public bool IsGuided => IsInBattle && BattleCount <= GuidedBattles;

    public bool IsLastBattleLost { get; private set; }

    public int CurrentStep { get => _tutorialData.currentStep; set => _tutorialData.currentStep = value; }
    public bool TutorialOver { get => _tutorialData.isTutorialOver; set => _tutorialData.isTutorialOver = value; }
    public int WinCount { get => _tutorialData.winCount; set => _tutorialData.winCount = value; }
    public int BattleCount { get => _tutorialData.battleCount; set => _tutorialData.battleCount = value; }
    public int ChangeNameCount { get => _tutorialData.changeNameCount; set => _tutorialData.changeNameCount = value; }
    public bool IsFirstTimeOpenCardPack { get => _tutorialData.isFirstTimeOpenCardPack; set => _tutorialData.isFirstTimeOpenCardPack = value; }
    public bool IsHomeTaught { get => _tutorialData.isHomeTaught; set => _tutorialData.isHomeTaught = value; }
    public bool IsFirstTimeArenaUp { get => _tutorialData.isFirstTimeArenaUp; set => _tutorialData.isFirstTimeArenaUp = value; }

    public void Init()
    {
        _tutorialData = SaveFiles.Load<TutorialData>(tutDataFile) ?? new();
        MessageBus.Subscribe<ServerStatusDataTrigger>(status =>
        {
            if (status.eventCode == EventCode.UserLoggedIn) OnUserLoggedIn();
        }).AddTo(_disposable);
        MessageBus.Subscribe<OnUserDisplayNameChanged>(_ =>
        {
            ChangeNameCount++;
            SaveProgress();
        }).AddTo(_disposable);
    }

    public void PosInit() { }

    public void OnDisable()
    {
        _disposable.Clear();
        SaveProgress();
    }

    public void SaveProgress() => SaveFiles.Save(tutDataFile, _tutorialData);

    /// Which lessons there are: today's, or the first series.
    public int GetMode() => _tutorialData is { isGetTutVersion: true, tutVersion: FirstSeries } ? FirstSeries : Today;

    public bool IsFirstSeries => GetMode() == FirstSeries;

    public void SetMode(int version)
    {
        (_tutorialData.tutVersion, _tutorialData.isGetTutVersion) = (version, true);
        LogMessage.Log("Pick tut version " + version);
    }

    public int GetMapId() => 1;
    public float GetCastleBuildableScaleValue() => 1;
    public float GetCastleDefogScaleValue() => 1;
    public int GetNumberCardSlot() => 6;
    public bool IsFirstOpen() => CurrentStep == 0 && !TutorialOver;

    /// Which battle it is follows from the trainers beaten, however often it is asked for, broken off or lost; and it begins with its first step.
    public void OnStartBatlle()
    {
        BattleCount = TutorialLocalData.Now.GetTutorialBattleIndex() + 1;
        if (CurrentStep > 0 && GetCurrentBattleMetaData() is { } battle) CurrentStep = battle.firstStepIndex - 1;
        PendingTut = BattleCount <= GuidedBattles;
        IsInBattle = true;
        ModifyInput = false;
    }

    public void OnBattleDecided(bool isWon)
    {
        IsLastBattleLost = !isWon;
        if (isWon)
        {
            WinCount++;
            TutorialLocalData.Now.IncreaseTutorialBattleIndex();
        }
        SaveProgress();
    }

    public void OnBattleFinish() => PendingTut |= BattleCount is >= 1 and <= GuidedBattles;

    public AIBotId GetAiId() => TutorialLocalData.Now.GetTutorialBattleIndex() switch
    {
        0 => AIBotId.TutBot1_fourthVer,
        1 => AIBotId.TutBot2_fourthVer,
        2 => AIBotId.TutBot3,
        _ => AIBotId.TutBot4,
    };

    /// The trainer of the next battle.
    public ServerPlayerBriefData GetAiBriefData(string countryCode)
    {
        // The heroes that they play are portraits of their own.
        var (name, hero) = TutorialLocalData.Now.GetTutorialBattleIndex() switch { 0 => ("Trainer Zen", 2), 1 => ("Trainer Kounter", 3), _ => ("Trainer Master", 5) };
        return new(name, level: 1, trophy: 0, heroID: hero, heroLevel: 1, []) { countryCode = countryCode, playerAvatarData = new() { avatarIndex = hero } };
    }

    /// The trainer's castle is weak at first and grows with each battle.
    public float GetCastleHpScaleValue(int teamId)
    {
        if (teamId == BattleSetup.Now.Team || Player.Me.arenaData?.currentArena > 1) return 1;
        return BattleCount switch
        {
            1 => 0.35f,
            2 => 0.4f,
            3 => 0.5f,
            _ => 0.6f,
        };
    }

    public CardPackType GetTutorialCardPack(int tutorialBattleIndex) =>
        GameSingleton.Instance.GameConfigManager.tutorialCardPackSearchHelper.GetData(tutorialBattleIndex)?.CARDPACKTYPE ?? CardPackType.LeatherPack;

    /// Whoever left the first arena on another device needs no lessons.
    private void OnUserLoggedIn()
    {
        var arena = Player.Me.arenaData?.currentArena ?? 0;
        LogMessage.Log("Tutmanager >>>>> OnUserLoggedIn arena :" + arena);
        if (arena < 2) return;
        IsFirstTimeArenaUp = IsFirstTimeOpenCardPack = true;
        BattleCount = BattleCountOfExperienced;
        SaveProgress();
    }
}
