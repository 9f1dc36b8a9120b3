/*
 * Shows the result page: both players, banner, music, and the figures that cheer or stand. Init
 * fills the page and InitBattleResult starts Enter, which keeps it hidden until it is painted and
 * then fades it in. OnClick_SkipPhase ends that entrance early, and ShowGains moves the popup on
 * to the progress page. Order loads pictures and music ahead of time through Music, Valley and
 * Troupe, which the page uses too, so that both ask for the same things.
 */
using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Social;

namespace Quarvel.Client.Battle;

/// Who won. The winners cheer; a touch skips their entrance.
public sealed class EndGamePhaseResult : Component
{
    private const float AfterJingle = 2.5f, Dawn = 0.2f;

    // Pieces of the template
    public PlayerIntroUI player0Infor = null!, player1Infor = null!;
    public SceneObject buttonTapToSkipPhase = null!, buttonPlayAgain = null!, buttonHome = null!, buttonContinue = null!;
    public Image background = null!, banner = null!;
    public Label title = null!;
    public AddFriendButton buttonAddFriend = null!;
    public FigureImage[] figures = [];
    public ParticleEffect confetti = null!;
    public Animator animator = null!;

    private EndGamePopup endGamePopup = null!;
    private EndGamePopupData endGamePopupData;
    private Routine? _entrance;

    private CanvasGroup Page => field ??= Owner.GetOrAdd<CanvasGroup>();

    private static GameSingleton Game => GameSingleton.Instance;

    public void Init(EndGamePopup popup, EndGamePopupData data)
    {
        (endGamePopup, endGamePopupData) = (popup, data);
        Show(true);
        buttonTapToSkipPhase.SetActive(true);
        InitPlayersInfor();
        InitBattleResult();
        InitButtonAddFriend();
        Game.RateGameManager.OnEndBattle(data.state);
    }

    public void Show(bool isEnable) => Owner.SetActive(isEnable);

    public void InitPlayersInfor()
    {
        var (me, other) = (endGamePopupData.myData, endGamePopupData.opponentData);
        player0Infor.Init(me.username ?? "", "", me.countryCode, me.playerAvatarData);
        player1Infor.Init(other.username ?? "", "", other.countryCode, other.playerAvatarData);
    }

    public void InitBattleResult()
    {
        var state = endGamePopupData.state;
        if (state < GameState.Win) return;
        var isWin = state == GameState.Win;
        if (isWin) EndBattleInfo.Last.isWin = true;
        // Player 0 is the player himself, player 1 the opponent. The loser turns grey, and after a
        // draw both do: neither test holds, so each gets 1.
        player0Infor.SetAvatarGrayScale(isWin ? 0 : 1);
        player1Infor.SetAvatarGrayScale(state == GameState.Lose ? 0 : 1);
        Game.SoundToolManager.PlaySound(isWin ? SoundId.GamePlay_WinBattle : SoundId.GamePlay_LoseBattle);
        // The timer hangs on the popup, because this page may be hidden before the 2.5 seconds are
        // over.
        endGamePopup.CallAfter(AfterJingle, () => Game.SoundToolManager.PlayMusic(Music(state)));

        // EndGamePopup.ClosePopup takes this sprite for the curtain, too.
        background.Sprite = Resources.Load<Sprite>(Valley(state));
        banner.Sprite = Resources.Load<Sprite>("GUI/Hud/Banner" + state);
        title.Text = Game.GameConfigManager.GetLocalization($"TITLE_RESULT_{state}", state.ToString());
        // Either play again and home are shown, or continue alone; online battles and lessons get
        // the latter.
        var canPlayAgain = BattleSetup.Now.IsOffline && !Game.TutorialManager.IsInBattle;
        buttonPlayAgain.SetActive(canPlayAgain);
        buttonHome.SetActive(canPlayAgain);
        buttonContinue.SetActive(!canPlayAgain);
        ShowTroupe(isWin);
        _entrance = Run(Enter());
    }

    /// The field stays until the winners can be seen. Taps of before, still meant for the battle, skip nothing.
    private IEnumerator Enter()
    {
        buttonTapToSkipPhase.SetActive(false);
        confetti.Owner.SetActive(false);
        yield return Owner.HideUntilPainted();
        buttonTapToSkipPhase.SetActive(true);
        confetti.Owner.SetActive(endGamePopupData.state == GameState.Win);
        animator.Play(endGamePopupData.state.ToString());
        // Bound to this component, so that Tweens.Kill(this) in OnClick_SkipPhase finds the fade.
        Tweens.Value(0, 1, Dawn, alpha => Page.Alpha = alpha).For(this);
        // Set at once, so that the page is not seen at full strength before the first step of the
        // fade.
        Page.Alpha = 0;
    }

    public void InitButtonAddFriend()
    {
        if (endGamePopupData.isTutorialOver) buttonAddFriend.Offer();
        else buttonAddFriend.SetActive(false);
    }

    public void OnClick_SkipPhase()
    {
        LogMessage.Log("Endgame result skip phase!");
        // Routine and fade must end before alpha is set, or they could go on and dim the page
        // again.
        _entrance?.Stop();
        Tweens.Kill(this);
        Page.Alpha = 1;
        animator.Play(endGamePopupData.state + "_Skip");
        ShowGains();
    }

    /// Who won is clear: now what it brought.
    public void ShowGains()
    {
        buttonTapToSkipPhase.SetActive(false);
        // Only a call from the result phase counts: from the progress page ShowNextPhase would
        // already turn to the pack.
        if (endGamePopup.currentPhase == EndGamePopupPhase.Result) endGamePopup.ShowNextPhase();
    }

    public void OnClick_ContinueButton()
    {
        LogMessage.Log("Endgame result next phase!");
        endGamePopup.ShowNextPhase();
    }

    /// While the hall falls there is time to paint what comes next.
    public static void Order(GameState state)
    {
        Game.SoundToolManager.PrepareMusic(Music(state));
        Resources.LoadInBackground<Sprite>(Valley(state));
        foreach (var card in Troupe(state)) Resources.LoadInBackground<FigureSheet>(GamePictures.Stage(card));
    }

    private static string Music(GameState state) => state == GameState.Win ? "music-victory" : "music-defeat";
    public static string Valley(GameState state) => "GUI/LobbyBackground/" + state switch { GameState.Win => "Victory", GameState.Draw => "Draw", _ => "Defeat" };

    /// The hero and the two who did most damage; after a defeat the hero stands alone.
    private static IEnumerable<int> Troupe(GameState state)
    {
        var deck = Game.CardManager.CurrentDeck;
        var others = deck.CardList.Where(card => Game.CardManager.GetCardConfigData(card)?.TROOPTYPE == TroopType.Troop);
        // Union drops doubles and lets the deck's troops fill up: on a win, hitters 7 and troops
        // 7, 4, 9 give the hero, 7 and 4. A draw takes none, like a defeat.
        return EndBattleInfo.Last.hardestHitters.Union(others).Take(state == GameState.Win ? 2 : 0).Prepend(deck.HeroId);
    }

    private void ShowTroupe(bool isWin)
    {
        // Emptied first, since Zip ends at the shorter list: with the hero alone the other figures
        // would keep their old sheets.
        foreach (var figure in figures) figure.Player.Sheet = null;
        foreach (var (figure, card) in figures.Zip(Troupe(endGamePopupData.state)))
        {
            figure.Player.Wear(GamePictures.Stage(card));
            figure.Player.Play(isWin ? "Cheer" : "Idle");
        }
    }
}
