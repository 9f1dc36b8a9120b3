/*
 * Draws a mana spring from one status number that holds a lighting, an owning and a gaining bit
 * for each team. OnUpdateDataFromSnapshot builds that number and passes on changes that are in
 * sight or concern our own team. RefreshVisual then shows gained mana, sets the owners' fires,
 * starts or ends the lighting rings and picks the figure's movement, while OnUpdate fills the
 * rings between snapshots. InitializeView has to come first, as it clears the remembered status
 * and owners.
 */
using System.Numerics;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// A street lamp: whoever lights it gets lamp-fire from it.
public sealed class ManaSpringViewController : BaseViewController, ITroopView
{
    // Of each team, from the lowest bit: lights it now, owns it, got mana from it
    private const int Lights = 0, Owns = 2, Gains = 4;
    /// <summary>
    /// The gaining bit of team 1: Gains + 1 is 5.
    /// </summary>
    private const int SecondGains = 1 << 5;

    private static readonly Color blueShadeColor = new(59 / 255f, 190 / 255f, 1);

    // Pieces of the template
    public ManaspringEffectController _effectController = null!;
    /// <summary>
    /// Indexed by team id, not by side, and as long as the two flag arrays below.
    /// </summary>
    public ManaSpringTransformProgressBar[] deployBars = [];
    public CharacterMediator? characterMediator;

    private readonly bool[] isTransforming = new bool[2], isOwnThisManaSpring = new bool[2];
    /// <summary>
    /// -1 stands for nothing seen yet, so a first snapshot in sight is drawn even if its status is
    /// 0.
    /// </summary>
    private int currentStatus, lastSeenStatus = -1;

    private int Team => gameSingleton.TeamId;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        (currentStatus, lastSeenStatus) = (0, -1);
        // Must be empty before ShowOwner reads it at the end of this method, or the owner from an
        // earlier use of the view would show.
        Array.Clear(isOwnThisManaSpring);
        base.InitializeView(contexts, entity);
        cardConfig = gameSingleton.CardManager.GetCardConfigData(entity.entityData.value.cardId, false);
        for (var team = 0; team < deployBars.Length; team++) DestroyProgress(team);
        characterMediator ??= Get<CharacterMediator>();
        characterMediator?.Init(entity);
        ShowOwner();
    }

    public override void SetupRevealData()
    {
        entity!.AddReveal(new() { isSeenPast = true });
        entity.isHiddenTroop = true;
    }

    public override void ProcessReveal()
    {
        if (IsSeenPast) characterMediator?.SetRevealedState();
        foreach (var bar in deployBars) bar.ProcessReveal(IsSeenPresent);
    }

    public void OnUpdateDataFromSnapshot()
    {
        var data = entity!.entityData.value;
        // Bit 5 follows customValue alone, whatever ccFlag holds there: a ccFlag of 4 with
        // customValue 1 gives 36, team 0 owning and team 1 gaining.
        var status = data.customValue == 1 ? data.ccFlag | SecondGains : data.ccFlag & ~SecondGains;
        // An unchanged status is skipped only if it was also seen; one that came in under the fog
        // is drawn when the lamp gets into sight.
        if (status == currentStatus && status == lastSeenStatus) return;
        // Compared before currentStatus is overwritten. Our own lighting or owning is shown even
        // out of sight, a change on the other side waits.
        var isOurAffair = Has(status, Owns, Team) != Has(currentStatus, Owns, Team) || Has(status, Lights, Team) != Has(currentStatus, Lights, Team);
        currentStatus = status;
        if (IsSeenPresent) lastSeenStatus = status;
        else if (!isOurAffair) return;
        RefreshVisual();
    }

    public override void OnUpdate(float dt)
    {
        if (contexts.game.isPausedGame) return;
        foreach (var bar in deployBars) bar.OnUpdate(dt);
    }

    /// A tower card that is being dragged would claim it.
    public override void PlayAffectedEffect() => characterMediator?.PlayAffectedEffect(blueShadeColor);

    public override void DestroyView()
    {
        for (var team = 0; team < deployBars.Length; team++)
        {
            DestroyProgress(team);
            _effectController.ActiveByTeam(team, false);
        }
        characterMediator?.ResetData();
        base.DestroyView();
    }

    public Vector3 GetCharacterPartPosition(CharacterPartType partType, Vector3 offset = default) => Position;
    public TroopType GetTroopType() => TroopType.ManaSpring;
    public CharacterMediator? GetCharacterMediator() => characterMediator;

    /// <summary>
    /// Shifts the team's bit down to the lowest place: for 36, binary 100100, Owns and team 0 look
    /// at bit 2 and find it set.
    /// </summary>
    private static bool Has(int status, int what, int team) => (status >> (what + team) & 1) != 0;

    private void RefreshVisual()
    {
        var config = gameSingleton.GameConfigManager;
        if (Has(currentStatus, Gains, Team)) GainManaEffect.Show(config.GetManaSpringManaOutput() * config.GetManaOutputProfile(gameSingleton.CurrentGamePhase).manaMultiplier, Position);
        for (var team = 0; team < 2; team++)
        {
            isOwnThisManaSpring[team] = Has(currentStatus, Owns, team);
            _effectController.ActiveByTeam(team, isOwnThisManaSpring[team]);
        }
        // Comes after the loop, so that a fire just lit during a pause is held too.
        _effectController.PauseEffect(contexts.game.isPausedGame);
        for (var team = 0; team < 2; team++) CheckTransformStatus(team);
        ShowOwner();
    }

    private void ShowOwner()
    {
        if (characterMediator?.animationController is ManaSpringAnimationControllerV2 lamp) lamp.PlayAnimation(lamp.GetAnimationName(isOwnThisManaSpring));
    }

    private void CheckTransformStatus(int team)
    {
        var lights = Has(currentStatus, Lights, team);
        // Acts on a change of the bit only; otherwise each refresh would set a running ring back
        // to empty.
        if (lights == isTransforming[team]) return;
        if (lights)
        {
            isTransforming[team] = true;
            // The lamp's row keeps the seconds that lighting takes in this column.
            deployBars[team].Init(cardConfig?.Projectilespeed ?? 0, gameSingleton.IsMyTeam(team));
            deployBars[team].SetActive(true);
            if (gameSingleton.IsMyTeam(team)) GameplayAnalyticsTracking.Existing?.UpdateData_ManaBonusUse();
            return;
        }
        _effectController.FinishTransformByTeam(team);
        DestroyProgress(team);
    }

    private void DestroyProgress(int team)
    {
        // Cleared together with the ring, so that the next lighting counts as a new one and starts
        // from zero.
        isTransforming[team] = false;
        deployBars[team].SetActive(false);
    }
}
