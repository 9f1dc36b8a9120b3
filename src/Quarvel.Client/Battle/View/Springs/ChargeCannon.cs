using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// How the lens looks in somebody's hands.
/// `Look`: The movement of its figure.
public sealed record ChargeCannonAsset(string Look, Color light);

/// The lens as a cannon: its lamps light up one after another, then it shoots at a hall.
public sealed class ChargeCannon : Component
{
    private const float LampStep = 0.3f, Mark = 0.55f, Around = 1.2f, LookEverySeconds = 0.2f, TurnSeconds = 1.6f;

    private static readonly TroopType[] listTargetType = [TroopType.Castle, TroopType.Hero, TroopType.Tower, TroopType.Troop];

    private static readonly ChargeCannonAsset
        neutralAsset = new("Neutral", Color.White.Faded(0.5f)),
        blueAsset = new("Blue", GameplayGeneralVariables.COLOR_DEPLOY_ALLY),
        redAsset = new("Red", GameplayGeneralVariables.COLOR_DEPLOY_ENEMY);

    // Pieces of the template
    public FigureRenderer lens = null!;
    public Transform firePos = null!;
    public LazerControllerType2 lazer = null!;
    public SpriteRenderer ground = null!;
    public FigureRenderer[] chargeStatus = [];

    private bool isMyTeam, isStartCharge;
    private float chargeTime, chargeTimeTracking, untilLook;

    private ChargeCannonAsset Asset => isMyTeam ? blueAsset : redAsset;

    public void RequestViewNeutral()
    {
        isStartCharge = false;
        ground.Owner.SetActive(false);
        Wear(neutralAsset);
        InitDefault();
    }

    public void RequestViewByTeamID(int teamID)
    {
        isMyTeam = teamID == BattleSetup.Now.Team;
        ground.Owner.SetActive(true);
        Wear(Asset);
    }

    public void StartCharge(float currentChargeTimeTracking, float chargeDuration) => (chargeTimeTracking, chargeTime, isStartCharge) = (currentChargeTimeTracking, chargeDuration, true);

    public void Shoot()
    {
        var target = EffectCasterSystem.Instance.GetCampPos(!isMyTeam) + new Vector3(0, 0.3f, 0);
        Pool.Spawn("Prefabs/FX/LensFlash", null, firePos.Position);
        Pool.Spawn("Prefabs/FX/LensHit", null, target);
        lazer.InitFireLine(Asset.light, firePos.Position, target);
        chargeTimeTracking = 0;
    }

    public void InitDefault()
    {
        foreach (var lamp in chargeStatus) lamp.Owner.SetActive(false);
    }

    /// Then nobody gets it.
    public bool CheckIfTroopBothTeamInRange() => IsNear(0) && IsNear(1);

    protected override void OnUpdate()
    {
        if (Contexts.sharedInstance.game.isPausedGame) return;
        if (isStartCharge) Charge();
        else ShowQuarrel();
    }

    private void Charge()
    {
        if (chargeTimeTracking > chargeTime) return;
        chargeTimeTracking += Time.Delta;
        for (var i = 0; i < chargeStatus.Length; i++) chargeStatus[i].Owner.SetActive(chargeTimeTracking > chargeTime * LampStep * (i + 1));
    }

    private bool IsNear(int team) => GameTools.GetBaseViewControllersInRange(team, Transform.Position.AsVector2(), Around, listTargetType).Any();

    /// The ground glows by turns in the colours of those who want it.
    private void ShowQuarrel()
    {
        if ((untilLook -= Time.Delta) <= 0)
        {
            untilLook = LookEverySeconds;
            ground.Owner.SetActive(CheckIfTroopBothTeamInRange());
        }
        var wave = MathF.Sin((float)(Time.Now % TurnSeconds) * MathF.Tau / TurnSeconds);
        ground.Color = (wave > 0 ? blueAsset : redAsset).light.Faded(Mark * MathF.Abs(wave));
    }

    private void Wear(ChargeCannonAsset asset)
    {
        lens.Player.Play(asset.Look);
        ground.Color = asset.light.Faded(Mark);
        foreach (var lamp in chargeStatus) lamp.Player.Play("Charge_" + asset.Look);
    }
}
