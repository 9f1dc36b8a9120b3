/*
 * Works out on each Execute which units the fog hides from the player. Temporary areas first grant
 * units some seconds of being seen, allies are then shown once, and last each hideable unit is
 * tested against that time and the sight of the allies. Results go into the Visible component and
 * EntityRevealData, after which the view's ProcessReveal is called. IsInSight runs the same sight
 * test outside this cycle and takes no account of temporary areas.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Decides which enemies the player sees.
public sealed class ShadowFogSystem(Contexts contexts) : IExecuteSystem
{
    private readonly Group<GameEntity> hidden = contexts.game.GetGroup(GameMatcher.AllOf(GameMatcher.Reveal, GameMatcher.HiddenTroop, GameMatcher.Transform, GameMatcher.View));
    private readonly Group<GameEntity> allies = FindAllies(contexts.game);
    private readonly Group<GameEntity> areas = contexts.game.GetGroup(GameMatcher.TempRevealAnArea);
    /// <summary>
    /// Read once at construction, so BattleSetup must be ready before the system is made.
    /// </summary>
    private readonly bool isFOWOn = BattleSetup.Now.HasFog;
    private readonly List<GameEntity> hiddenBuffer = [], allyBuffer = [], areaBuffer = [];

    /// For those who come: their first effects must not wait for the next look around.
    public static bool IsInSight(GameContext game, GameEntity unit) => FindAllies(game).GetEntities().Any(ally => Sees(ally, unit));

    public static bool IsInSight(GameContext game, Vector2 place) => FindAllies(game).GetEntities().Any(ally => Sees(ally, place, 0));

    public void Execute()
    {
        hidden.GetEntities(hiddenBuffer);
        allies.GetEntities(allyBuffer);
        foreach (var area in areas.GetEntities(areaBuffer)) Reveal(area);
        foreach (var ally in allyBuffer) ShowOnce(ally);
        foreach (var unit in hiddenBuffer)
        {
            // Without fog this system leaves Visible as it is, yet the view still processes its
            // reveal.
            if (isFOWOn) Look(unit);
            unit.view.instance.ProcessReveal();
        }
    }

    private static Group<GameEntity> FindAllies(GameContext game) =>
        game.GetGroup(GameMatcher.AllOf(GameMatcher.Reveal, GameMatcher.FogOfWar, GameMatcher.AllyTroop, GameMatcher.Transform, GameMatcher.View));

    private void Reveal(GameEntity area)
    {
        var lifted = area.tempRevealAnArea;
        // The rim of the area counts as inside, and the longer time wins: 2 seconds left and a new
        // area of 1 second leave 2.
        foreach (var unit in hiddenBuffer)
            if (Vector2.DistanceSquared(lifted.position, unit.transform.Place) <= lifted.range * lifted.range)
                unit.reveal.value.tempRevealedTime = Math.Max(unit.reveal.value.tempRevealedTime, lifted.duration);
        area.isDestroyed = true;
    }

    private static void ShowOnce(GameEntity ally)
    {
        var data = ally.reveal.value;
        if (data.processCount > 0) return;
        data.isSeenPast = true;
        See(ally, true);
        ally.view.instance.ProcessReveal();
        data.processCount++;
    }

    private void Look(GameEntity unit)
    {
        var data = unit.reveal.value;
        // Time is tested before it is reduced: 0.05 seconds at 0.02 per pass last three passes
        // (0.05, 0.03, 0.01), then the allies' sight decides again.
        See(unit, data.tempRevealedTime > 0 || allyBuffer.Exists(ally => Sees(ally, unit)));
        data.isSeenPast |= unit.visible.value;
        if (data.tempRevealedTime > 0) data.tempRevealedTime -= contexts.meta.deltaTime.Value;
    }

    /// Who listens hears only of changes.
    private static void See(GameEntity unit, bool isSeen)
    {
        if (unit.visible.value != isSeen) unit.ReplaceVisible(isSeen);
    }

    private static bool Sees(GameEntity ally, GameEntity unit) => Sees(ally, unit.transform.Place, unit.reveal.value.defogOffset);

    private static bool Sees(GameEntity ally, Vector2 place, float defogOffset)
    {
        if (!ally.hasCharacterState || ally.characterState.value is CharacterState.None or CharacterState.Deploy or CharacterState.Dead) return false;
        var sight = ally.fogOfWar.unitFogRange - defogOffset;
        // A negative sight must be refused before squaring: range 1 with offset 3 gives -2, whose
        // square 4 would let units within 2 be seen.
        return sight >= 0 && Vector2.DistanceSquared(ally.transform.Place, place) <= sight * sight;
    }
}
