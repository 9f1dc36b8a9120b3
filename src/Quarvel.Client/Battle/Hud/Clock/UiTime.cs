using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// The clock. In the last minute it counts seconds, ticks, and the halls burn.
public sealed class UiTime : Component
{
    private const float timeStep = 1, MusicDelay = 1;
    private const float DuskDepth = 0.3f, DuskSeconds = 4;
    private const int TickFrom = 10;

    // Pieces of the template
    public SceneObject normalGroup = null!, burndownGroup = null!;
    public Label normalTime = null!, burndownTime = null!;
    public PlayerHealthInfor playerInfor = null!, opponentInfor = null!;
    public Image burnDownScreenEffect = null!, dusk = null!;

    private readonly Bag _disposable = new();
    private GameContext gameContext = null!;
    private GamePhases currentPhase;
    private float timeTracking;
    private int lastTick = int.MaxValue;

    protected override void OnCreated()
    {
        gameContext = Contexts.sharedInstance.game;
        MessageBus.Subscribe<GameplayTimeData>(OnEventTimeChangeReceiver).AddTo(_disposable);
        MessageBus.Subscribe<GameplayPhaseData>(OnEventPhaseChangeReceiver).AddTo(_disposable);
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    public void OnEventTimeChangeReceiver(GameplayTimeData time)
    {
        normalTime.Text = GameTime.GetTimeString(time.currentTimeSecondLeft, TimeFormat.MinuteAndSecond);
        burndownTime.Text = GameTime.GetTimeString(time.currentTimeSecondLeft, TimeFormat.JustSecond);
        var second = (int)MathF.Ceiling(time.currentTimeSecondLeft);
        if (second >= lastTick || second is > TickFrom or 0 || gameContext.gameState.value != GameState.Playing) return;
        lastTick = second;
        GameSingleton.Instance.SoundToolManager.PlayEffect(second % 2 == 0 ? "clock-tick" : "clock-tock");
        burndownTime.Transform.PunchScale(new(0.35f), 0.3f, 2, 0.3f);
    }

    public void OnEventPhaseChangeReceiver(GameplayPhaseData phase)
    {
        currentPhase = phase.currentPhase;
        if (currentPhase == GamePhases.EndGame) return;
        var burns = currentPhase == GamePhases.Burndown;
        normalGroup.SetActive(!burns);
        burndownGroup.SetActive(burns);
        playerInfor.Owner.SetActive(burns);
        opponentInfor.Owner.SetActive(burns);
        if (!burns) return;
        dusk.FadeTo(DuskDepth, DuskSeconds);
        AnnounceBurndown();
        EffectCasterSystem.Instance.BurnBothBaseCamp();
        // A hall that falls meanwhile has silenced the battle.
        CallAfter(MusicDelay, () =>
        {
            if (gameContext.gameState.value <= GameState.Playing) GameSingleton.Instance.SoundToolManager.PlayMusic(SoundId.Music_Bg_GamePlay_BurnDown);
        });
    }

    protected override void OnUpdate()
    {
        if (currentPhase < GamePhases.Burndown) return;
        if (gameContext.gameState.value != GameState.Playing)
        {
            // Fallen halls need no number.
            playerInfor.Owner.SetActive(false);
            opponentInfor.Owner.SetActive(false);
            return;
        }
        UpdateHeroHp(0);
        UpdateHeroHp(1);
        UpdateBurndownEffect();
    }

    public void UpdateHeroHp(int teamId)
    {
        if (CastleEntityViewController.Of(teamId) is { } hall) (GameSingleton.Instance.IsMyTeam(teamId) ? playerInfor : opponentInfor).Init(hall.HallHealth);
    }

    public void UpdateBurndownEffect()
    {
        timeTracking += Time.Delta;
        if (timeTracking < timeStep) return;
        timeTracking = 0;
        Tweens.Kill(burnDownScreenEffect);
        burnDownScreenEffect.Color = Color.White;
        burnDownScreenEffect.FadeTo(0, timeStep * 0.9f);
        playerInfor.Pulse();
        opponentInfor.Pulse();
    }

    private static void AnnounceBurndown() =>
        PopupManager.Instance.ShowNotifyPopup(new() { content = Ui.Local("TITLE_BURNDOWN"), isAlarm = true }, () => GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.GamePlay_StartBurnDown));
}
