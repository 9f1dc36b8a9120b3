/*
 * Shows a troop that travels from near its castle to its deploy position in zigzag hops.
 * InitializeView places the view at the start and spawns a trail, OnDeployComplete begins the
 * dash, Appear moves him at each point reached, and Arrive finishes. A unit that already stood
 * there skips all this. EndDash undoes the temporary state, both on arrival and when the view is
 * destroyed midway.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// The chimney sweep vanishes into one chimney and comes out of the next, until he drops on somebody in a cloud of soot.
public sealed class Troop1046ViewController : BaseTroopMeleeViewController
{
    private const float offSetFromCastle = 1.2f, downThresholdValue = 1.5f, upThresholdValue = 4.5f, Blink = 0.1f;

    private SceneObject? trailObject;
    private Vector3 deploypos;
    private bool isDeployComplete;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        // Set before the base call, because CreateHealthBar reads it and must not show a bar for a
        // unit still on its way.
        isDeployComplete = entity.entityData.value.stoodThere;
        base.InitializeView(contexts, entity);
        deploypos = entity.transform.position;
        if (isDeployComplete) return;
        // The view's position differs from the entity's during the dash, so interpolation must
        // leave it alone until EndDash.
        entity.transform.ignoreInterpolateSystem = true;
        Position = GetStart();
        trailObject = poolService.Spawn("Prefabs/FX/1046_trail", null, Position);
        HideWithUnit(trailObject);
    }

    /// Nobody sees how he is until he has arrived.
    public override void CreateHealthBar()
    {
        if (isDeployComplete) base.CreateHealthBar();
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        HideWithUnit(trailObject);
    }

    public override void OnDeployComplete()
    {
        if (!isDeployComplete) Dash();
        base.OnDeployComplete();
    }

    public override void DestroyView()
    {
        EndDash();
        base.DestroyView();
    }

    /// <summary>
    /// Without a castle the deploy position stands in, which makes the way zero and lets him start
    /// where he ends.
    /// </summary>
    private Vector3 GetCastle() =>
        contexts.game.GetEntityWithEntityUID(GameplayGeneralVariables.CastleUid(entity!.entityData.value.teamId)) is { hasTransform: true } hall ? hall.transform.position : deploypos;

    private Vector3 GetStart()
    {
        var way = deploypos - GetCastle();
        // He starts 1.2 from the castle, but at most halfway: a way of 6 gives a factor of 0.2, a
        // way of 2 is capped at 0.5 and gives 1. The zero check before it avoids a division by
        // zero.
        return way == default ? deploypos : GetCastle() + way * Math.Min(0.5f, offSetFromCastle / way.Length());
    }

    private void Dash()
    {
        var legSeconds = SkillValue(SkillValueType.Duration, BattleConfigs.FullLevel);
        var points = GetPath(Position, deploypos, Vector3.Distance(GetCastle(), deploypos));
        GetAnimatorController()?.PlayAndLock("Back_teleport");
        Vanish();
        // Without a trail there is nothing to follow, but he still has to get there.
        var guide = trailObject ?? Owner;
        // The time grows with the number of legs, so each point adds the same legSeconds. The
        // tween is bound to this view, which lets EndDash stop it.
        guide.Transform.FollowPath(points, legSeconds * points.Count, reached => Appear(points[reached])).For(this).OnComplete(Arrive);
    }

    /// By turns to the left and the right of the straight way.
    /// `distance`: From the castle: by this the simulation counts the legs.
    private static List<Vector3> GetPath(Vector3 start, Vector3 end, float distance)
    {
        var way = end - start;
        var length = way.Length();
        // A distance of 1 gives one point in between, 3 gives two and 5 gives three; exactly 1.5
        // or 4.5 also gives two.
        var between = distance < downThresholdValue ? 1 : distance > upThresholdValue ? 3 : 2;
        // This is at right angles to the way, to its left. A length of 4 sets the points 0.45
        // aside; a length of zero gives no offset instead of dividing by zero.
        var aside = length > 0 ? new Vector3(-way.Y, way.X, 0) / length * (0.1f * length + 0.05f) : default;
        var points = new List<Vector3>();
        for (var i = 0; i < between; i++) points.Add(start + way * ((i + 1f) / (between + 1)) + aside * (i % 2 == 0 ? 1 : -1));
        points.Add(end);
        return points;
    }

    private void Vanish()
    {
        HideWithUnit(poolService.Spawn("Prefabs/FX/1046_teleport_fx", null, Position));
        // The blink changes the figure's opacity, and EndDash puts it back to full white after
        // killing the tween.
        Tweens.Value(0f, 1f, Blink, opacity => characterMediator?.SetRendererColor(Color.White.Faded(opacity))).For(this).Looped(2, backAndForth: true);
    }

    private void Appear(Vector3 place)
    {
        Position = place;
        // The last point is deploypos itself, so there he stays visible and Arrive takes over.
        if (place != deploypos) Vanish();
    }

    private void Arrive()
    {
        EndDash();
        // Must come before CreateHealthBar, which does nothing while this is false.
        isDeployComplete = true;
        CreateHealthBar();
        HideWithUnit(poolService.Spawn("Prefabs/HixFx/HitFx_1046", null, Position));
        PlaySFX(TroopSoundId.Attack);
    }

    private void EndDash()
    {
        // Tweens go first, so none of them still moves the trail or tints the figure after the
        // cleanup below.
        Tweens.Kill(this);
        poolService.Recycle(trailObject);
        // Cleared so that a later EndDash from DestroyView doesn't recycle the same trail twice.
        trailObject = null;
        GetAnimatorController()?.lockAnimation = false;
        characterMediator?.SetRendererColor(Color.White);
        if (entity is { isEnabled: true, hasTransform: true }) entity.transform.ignoreInterpolateSystem = false;
    }
}
