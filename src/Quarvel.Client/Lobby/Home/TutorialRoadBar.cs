/*
 * Shows how far the player is in the three lessons, as a bar with a check point for each battle.
 * InitNormal reads the battle index from TutorialLocalData, sets the bar and passes the index on
 * to the check points, which derive their looks from it. InitWithAnimation does the same and then
 * lets the bar grow from the battle before.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Lobby;

/// Three battles to learn by, sewn on a strip of cloth. The thread has come as far as the next one.
public sealed class TutorialRoadBar : Component
{
    public const int totalBattle = 3;

    private const float GrowSeconds = 1;

    public CustomProgressBar customProgressBar = null!;
    /// <summary>
    /// The array starts with empty places; all of them have to be filled before InitNormal walks
    /// through it.
    /// </summary>
    public TutorialRoadCheckPoint[] checkPoints = new TutorialRoadCheckPoint[totalBattle];
    public SetImageBlock? setIconHero;

    public int currentBattleIndex { get; private set; }

    public void InitNormal()
    {
        currentBattleIndex = TutorialLocalData.Now.GetTutorialBattleIndex();
        var whole = (int)customProgressBar.maxFillValue;
        customProgressBar.SetNormal(At(currentBattleIndex), whole, ProgressType.CurrentAndMax, ProgressBarType.Linear);
        for (var i = 0; i < checkPoints.Length; i++) checkPoints[i].Init(currentBattleIndex, i);
        InitHeroIcon();
    }

    /// The thread grows by the last battle.
    public void InitWithAnimation()
    {
        InitNormal();
        // Before the first battle is done there is no earlier point to grow from, and the bar
        // stays as InitNormal left it.
        if (currentBattleIndex > 0)
            customProgressBar.SetProgressUp(At(currentBattleIndex - 1), At(currentBattleIndex), (int)customProgressBar.maxFillValue, GrowSeconds, ProgressType.CurrentAndMax);
    }

    public void InitHeroIcon()
    {
        setIconHero?.Set(GameSingleton.Instance.VisualDatabaseManager.GetHeroIconTutorialRoadBar(GameSingleton.Instance.CardManager.CurrentDeck.HeroId));
    }

    /// <summary>
    /// Three points make two stretches, hence the minus one. With a fill value of 100, battles 0, 1
    /// and 2 give 0, 50 and 100; index 3, when all are done, is held at 100.
    /// </summary>
    private int At(int battle) => (int)(customProgressBar.maxFillValue * Math.Min(battle, totalBattle - 1) / (totalBattle - 1));
}

/// One of them: a button with its number, and the pack that it brings.
public sealed class TutorialRoadCheckPoint : Component
{
    public SetTextBlock index = null!;
    public Sprite? grayKnob, yellowKnob, greenKnob;
    public Image knob = null!, pack = null!;
    public SceneObject glowEffect = null!, collectedImage = null!;

    private int currentBattleIndex, battleIndex;

    public CardPackType cardPackType { get; private set; }

    public void Init(int current, int battle)
    {
        (currentBattleIndex, battleIndex) = (current, battle);
        // Battles count from 0 here, while the lessons of the pack search begin at FirstLesson.
        cardPackType = GameSingleton.Instance.TutorialManager.GetTutorialCardPack(battle + TutorialCardPackSearchHelper.FirstLesson);
        index.Set($"{battle + 1}");
        pack.Sprite = GameSingleton.Instance.VisualDatabaseManager.GetPackPNG((int)cardPackType);
        (pack.Grey, pack.Alpha) = battle < current ? (1, 0.5f) : (0, 1);
        collectedImage.SetActive(battle < current);
        // With battle 1 current, knob 0 is gray, knob 1 yellow, glowing and at full size, and knob
        // 2 green at 0.8. Once the index is 3, all are gray.
        knob.Sprite = battle < current ? grayKnob : battle == current ? yellowKnob : greenKnob;
        knob.Transform.LocalScale = new(battle == current ? 1 : 0.8f);
        glowEffect.SetActive(battle == current);
    }

    public void OnClick()
    {
        // Battles already done give no answer, nor does a touch outside the lobby.
        if (GameSceneLoader.Instance.currentScene == SceneName.LobbyScene && battleIndex >= currentBattleIndex)
            Toast.Tell("TUTORIAL_TEXT_2");
    }
}
