/*
 * Opens the end-of-battle popup with invented results, so that it can be looked at without a
 * battle. ShowEndGamePopup first sets the key state from the toggles, then passes the data made by
 * Invent to the popup manager. If the popup is then found in the scene, WayBack hangs a close sign
 * on it that closes it and plays the scene's music again.
 */
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;
using Quarvel.Client.Shop;

namespace Quarvel.Client.DevTools;

/// Shows the end of a battle that nobody fought.
public sealed class UITest_EndGame : Component
{
    private const int EnoughKeys = 9;

    // Pieces of the template
    public DropDown result = null!, score = null!;
    public Toggle isTutorialOver = null!, isPlayWithFriend = null!, isCurrentBattleEnoughKey = null!, isLastBattleEnoughKey = null!;

    protected override void OnStart()
    {
        // The chosen index is later cast straight back to the enum, which holds only while the
        // enum's values run from 0 without gaps.
        result.SetOptions(Enum.GetNames<GameState>());
        score.SetOptions(Enum.GetNames<GameplayScoreMode>());
        result.Value = (int)GameState.Win;
        isTutorialOver.IsOn = true;
    }

    public void ShowEndGamePopup()
    {
        // Both key settings are written before the popup is opened, so that they are in place when
        // it shows.
        GameplayCacheData.Now.isLastBattleEnoughKey = isLastBattleEnoughKey.IsOn;
        GameSingleton.Instance.CardPackDataManager.GetDataFromServer(isCurrentBattleEnoughKey.IsOn ? EnoughKeys : 0, "");
        PopupManager.Instance.ShowEndGamePopup(Invent((GameState)result.Value, (GameplayScoreMode)score.Value) with
        {
            isTutorialOver = isTutorialOver.IsOn, isPlayWithFriend = isPlayWithFriend.IsOn,
        });
        if (GameLoop.Find<EndGamePopup>() is { } end) WayBack.Hang(end);
    }

    internal static EndGamePopupData Invent(GameState state, GameplayScoreMode scoreMode)
    {
        var random = Random.Shared;
        var reward = new WinRewardData((int)GameplayGeneralVariables.GetFakeCardPackType(), 1, random.Next(69));
        var data = new EndGamePopupData
        {
            state = state, gameplayScoreMode = scoreMode, isTestData = true, winRewardData = reward,
            myData = new("my name", random.Next(100)) { countryCode = "vn" }, opponentData = new("your name", random.Next(100)) { countryCode = "us" },
        };
        switch (scoreMode)
        {
            case GameplayScoreMode.Ranking:
                // A win goes from 15 to 30 and so just reaches the threshold of 30, a loss drops
                // from 20 to 10, and any other state stays at 0.
                var (before, after) = state switch { GameState.Win => (15, 30), GameState.Lose => (20, 10), _ => (0, 0) };
                return data with { trophyBefore = before, trophyAfter = after, trophyThreshold = 30 };
            // Only a won playground battle brings wings; any other outcome there falls to the
            // default and keeps the plain data.
            case GameplayScoreMode.Playground when state == GameState.Win:
                reward.chikenWings = 1;
                // The upper bound is exclusive: 3 to 5 wings after the battle, and one fewer
                // before it.
                var wings = random.Next(3, 6);
                return data with { drumStickBefore = wings - 1, drumStickAfter = wings };
            default:
                return data;
        }
    }
}

/// Leads back to where the developer was: the page's own signs go home.
internal sealed class WayBack : Component
{
    public static void Hang(EndGamePopup end)
    {
        var sign = end.Owner.CloseSign();
        sign.RectTransform.AnchoredPosition = new(-44, -44);
        // Destroys the sign as soon as it is disabled, so it doesn't stay on the popup for a later
        // showing.
        sign.Owner.Add<WayBack>();
        sign.Clicked += () =>
        {
            end.ClosePopup();
            GameSingleton.Instance.SoundToolManager.PlaySceneMusic();
        };
    }

    /// The next battle is a real one.
    protected override void OnDisabled() => Owner.Destroy();
}
