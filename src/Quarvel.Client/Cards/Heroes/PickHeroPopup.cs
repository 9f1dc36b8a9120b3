using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Cards;

/// The first hero. They live in a weather house: when one comes out, the other goes in. There is no way out but to pick.
public sealed class PickHeroPopup : BasePopup
{
    internal const float Near = 3.5f, Far = 2.35f, Step = 64;

    private const float MoveSeconds = 0.5f, RestlessSeconds = 5, Unnoticed = 0.5f, Large = 1.15f;

    // Pieces of the template; the place in a list is the hero's card
    public List<StageFigure> listHeroPanel = [];
    public List<Button> heroButton = [];
    public List<SceneObject> heroButtonHighlight = [];
    public SceneObject turntable = null!;
    public HeroStatsPanel heroStatsPanel = null!;
    public SetTextBlock pickHeroText = null!;
    public SceneObject pick = null!, flames = null!;

    private readonly List<Vector2> listOldPos = [];
    private int lastHeroID;
    private Routine? _turning;
    private bool _isRunning, _isPicked;

    private static SoundToolManager Sounds => GameSingleton.Instance.SoundToolManager;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        // A whole page: the street stays bright until it is there.
        OpenPopup(bgCoverAlpha: 0);
        SetStrechRectTranform();
        OpenInTheDark();
        if (listOldPos.Count == 0) listOldPos.AddRange(listHeroPanel.Select(hero => hero.RectTransform.AnchoredPosition));
        for (var hero = 0; hero < listHeroPanel.Count; hero++)
        {
            listHeroPanel[hero].Show(hero);
            CardInforHeroSkill.Paint(hero);
            Sounds.CacheAudioClipForTroop(hero);
            listHeroPanel[hero].RectTransform.AnchoredPosition = listOldPos[hero];
            listHeroPanel[hero].Transform.LocalScale = new(Far / Near);
            heroButtonHighlight[hero].SetActive(false);
        }
        (lastHeroID, _isRunning, _isPicked) = (-1, false, false);
        pick.Transform.LocalScale = Vector3.One;
        flames.SetActive(false);
        heroStatsPanel.SetCurrentHero(0);
        Sounds.PlayMusic(SoundId.Music_Bg_GamePlay);
        Run(Greet());
        Timers.EverySeconds(RestlessSeconds, ChangePace).AddTo(_disposable);
    }

    private IEnumerator Greet()
    {
        yield return ScreenFade.UntilClear;
        OnSelectHeroButtonClick(Math.Max(lastHeroID, 0));
    }

    public void OnSelectHeroButtonClick(int heroID)
    {
        if (heroID == lastHeroID || _isPicked) return;
        lastHeroID = heroID;
        // Whoever changes his mind needn't wait for the disc.
        _turning?.Stop();
        Tweens.Kill(this);
        _turning = Run(MoveIn(heroID));
        heroStatsPanel.SetCurrentHero(heroID);
        ScaleSelectedHeroButton(heroID);
        pickHeroText.Set(Ui.Local("TITLE_PICK", GameSingleton.Instance.CardManager.GetCardConfigData(heroID)?.Title.ToUpperInvariant()));
    }

    public void OnTapHero(int heroID)
    {
        if (heroID != lastHeroID)
        {
            OnSelectHeroButtonClick(heroID);
            return;
        }
        listHeroPanel[heroID].Figure.Player.Play("Cheer");
        Sounds.PlaySound(heroID, TroopSoundId.Deploy);
    }

    /// The account has its hero when the server says so.
    public void OnConfirmPickHero()
    {
        if (!IsOpen || _isPicked) return;
        // A quick player is faster than Brona comes out.
        var hero = Math.Max(lastHeroID, 0);
        PickHeroLocalData.Now.SetPickedHeroID(hero);
        MessageBus.Publish(new PickHeroEvent(hero));
        Report.Send(GameAnalyticsEvent.progress_pick_hero, Report.Whole(hero_id, hero), Report.Whole(user_play_time, Player.Me.GetTimePlay()), Report.PlayerLevel, Report.GameStage);
        LifetimeElement.Instance.LifetimeAnalyticsTracking.SendEvent_progress_tutorial_v4(1);
        if (Scenes.Running.Name == nameof(SceneName.FirstScene)) LookForward(hero);
        else ClosePopup();
    }

    /// She cheers until the next scene takes her along.
    private void LookForward(int hero)
    {
        _isPicked = true;
        listHeroPanel[hero].Figure.Player.Play("Cheer");
        Sounds.PlaySound(hero, TroopSoundId.Deploy);
        pick.Transform.ScaleTo(0, 0.2f).Eased(Ease.InBack).For(this);
        CallAfter(Unnoticed, () => flames.SetActive(true));
    }

    public override void OnBackPressed() { }

    public void ScaleSelectedHeroButton(int currentHero)
    {
        for (var hero = 0; hero < heroButton.Count; hero++)
        {
            heroButton[hero].Interactable = hero != currentHero;
            heroButtonHighlight[hero].SetActive(hero == currentHero);
            heroButton[hero].Owner.Parent!.Transform.ScaleTo(hero == currentHero ? Large : 1, MoveSeconds).Eased(Ease.OutBack).For(this);
        }
    }

    /// The disc turns half around: one grows forwards, the other shrinks into her door.
    private IEnumerator MoveIn(int heroID)
    {
        var (coming, going) = (listHeroPanel[heroID], listHeroPanel[1 - heroID]);
        coming.Owner.MoveToFront();
        var side = heroID == 0 ? -Step : Step;
        Move(coming, new(360 + side, 1280 - 762), 1);
        Move(going, listOldPos[1 - heroID], Far / Near);
        turntable.RectTransform.MoveAnchoredXTo(360 + side, MoveSeconds).Eased(Ease.InOutSine).For(this);
        yield return Wait.Seconds(MoveSeconds);
        Sounds.PlaySound(heroID, TroopSoundId.Deploy);
    }

    private void Move(StageFigure hero, Vector2 to, float size)
    {
        hero.RectTransform.MoveAnchoredTo(to, MoveSeconds).Eased(Ease.InOutSine).For(this);
        hero.Transform.ScaleTo(size, MoveSeconds).Eased(Ease.InOutSine).For(this);
    }

    /// Neither of them likes to wait.
    private void ChangePace()
    {
        if (_isPicked) return;
        _isRunning = !_isRunning;
        foreach (var hero in listHeroPanel) hero.Figure.Look(_isRunning ? Vector2.UnitX : -Vector2.UnitY, _isRunning ? FigureAct.Run : FigureAct.Stand);
    }

    protected override void OnDisabled() => Tweens.Kill(this);
}
