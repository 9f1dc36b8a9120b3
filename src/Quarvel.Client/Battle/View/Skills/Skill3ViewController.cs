/*
 * Flies a blade in a straight line from the thrower through the place of the skill. All of it
 * starts in InitializeView, not at the cast: a tween moves the blade, calls Cut on each update and
 * Land at the end. Cut passes on the hits and remembers whom it has met; Land stops the sound and
 * returns the blade to the pool.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A blade of ribbons, thrown by the hero, or from the castle while she stands there. It cuts everybody on its way once.
public sealed class Skill3ViewController : BaseSkillViewController
{
    private const float Reach = 12;

    /// Seconds that it has flown already when we hear of it.
    private const float Ahead = 0.1f;

    private readonly HashSet<int> targetHittedList = [];
    private SceneObject? projectileObject;
    private Tween? _flight;
    private readonly HeldSound surikenSound = new();
    private float skillCollisionRadius;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        targetHittedList.Clear();
        skillCollisionRadius = SkillValue(SkillValueType.ProjectileSize, BattleConfigs.FullLevel);
        var speed = SkillValue(SkillValueType.ProjectileSpeed, BattleConfigs.FullLevel);
        var start = FindThrower();
        var way = Position - start;
        // The way is zero when no castle was found, as FindThrower then returns Position itself.
        // Such a vector has no direction to normalize.
        if (speed <= 0 || way == default) return;
        way = Vector3.Normalize(way);
        if (poolService.Spawn("Prefabs/Projectile/Hero3_Skill", null, start + way * (speed * Ahead)) is not { } blade) return;
        projectileObject = blade;
        surikenSound.Hold(PlaySFX(TroopSoundId.Deploy));
        // Position gives the direction, not the end. At speed 10 the blade appears 1 unit out and
        // covers the other 11 in 1.1 seconds, so its speed stays 10.
        _flight = blade.Transform.MoveTo(start + way * Reach, Reach / speed - Ahead).Eased(Ease.Linear).OnUpdate(Cut).OnComplete(Land);
    }

    protected override void CallEventPreview() { }
    protected override void CreateDefog() { }
    public override void OnGameFinished() => surikenSound.Stop();

    public override void DestroyView()
    {
        // The tween goes first: Cut needs projectileObject, which Land sets to null. Land may have
        // run already at the end of the flight, and a second run finds nothing left to stop.
        _flight?.Kill();
        Land();
        base.DestroyView();
    }

    private Vector3 FindThrower()
    {
        if (contexts.game.GetEntityWithEntityUID(GameplayGeneralVariables.CastleUid(teamID)) is not { hasTransform: true } castle) return Position;
        // The hero's place counts if the castle reports her status as false and she is among the
        // active units; otherwise the castle throws.
        if (castle is { hasView: true, view.instance: CastleEntityViewController { CurrnentHeroStatus: false } hall }
            && contexts.game.entityList.ListActivEntity.Find(unit => unit.CardId == hall.HeroId && unit.TeamId == teamID) is { } hero) return new(hero.Position, 0);
        return castle.transform.position;
    }

    private void Cut()
    {
        foreach (var uid in GameTools.GetListEntityIdInRange(contexts, 1 - teamID, projectileObject!.Transform.Position, skillCollisionRadius))
        {
            // The uid is noted before the view is checked, so one without a troop view is not
            // looked at again on this flight.
            if (!targetHittedList.Add(uid) || contexts.game.GetEntityWithEntityUID(uid) is not { hasView: true, view.instance: BaseTroopViewController } target) continue;
            PlayBehit([uid]);
            poolService.Spawn("Prefabs/HixFx/Hero3_Skill_Hit", null, target.transform.position);
        }
    }

    private void Land()
    {
        surikenSound.Stop();
        poolService.Recycle(projectileObject);
        (projectileObject, _flight) = (null, null);
    }
}
