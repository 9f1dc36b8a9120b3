/*
 * Draws a glowing bend along the field's border at corners that lie within a tower's circle.
 * AddToListRange works out the lines once and takes edges from EffectCasterSystem;
 * RemoveFromListRange returns them to the pool. An edge is found again through its target, which
 * ReturnPool clears.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Lets the border of the field glow around a corner that a tower's reach covers.
public sealed class LightningBoundary : Component
{
    private readonly List<GlowingCircle> listTowerRange = [];
    private readonly List<GlowingEdge> listGlowingEdge = [];

    /// <summary>
    /// The circle must have been through Init, since its centre and radius are read only here;
    /// after a change, remove it and add it again.
    /// </summary>
    public void AddToListRange(GlowingCircle circle)
    {
        if (listTowerRange.Contains(circle)) return;
        listTowerRange.Add(circle);
        TryDrawBoundary(circle);
    }

    public void RemoveFromListRange(GlowingCircle circle)
    {
        listTowerRange.Remove(circle);
        RemoveFromListEdge(circle);
    }

    public void RemoveFromListEdge(GlowingCircle circle)
    {
        // Backwards, because RemoveAt shifts what follows, and a circle can own several edges.
        for (var i = listGlowingEdge.Count - 1; i >= 0; i--)
        {
            if (listGlowingEdge[i].target != circle) continue;
            listGlowingEdge[i].ReturnPool();
            listGlowingEdge.RemoveAt(i);
        }
    }

    private void TryDrawBoundary(GlowingCircle circle)
    {
        var (low, high) = (GameArea.bfBotLeft, GameArea.bfTopRight);
        foreach (var corner in new[] { new Vector2(low.X, high.Y), high, low, new Vector2(high.X, low.Y) })
        {
            var way = (corner - circle.center) / circle.currentRadius;
            if (way.LengthSquared() >= 1) continue;
            // Along each border the line ends where the circle crosses it.
            var across = circle.currentRadius * MathF.Sqrt(1 - way.Y * way.Y);
            var along = circle.currentRadius * MathF.Sqrt(1 - way.X * way.X);
            // The signs rely on a field that spans zero both ways. With centre (1, 4), radius 5
            // and corner (4, 7), way is (0.6, 0.6) and both reaches are 4, so the line runs from
            // (-3, 7) over the corner to (4, 0), before clamping.
            var first = new Vector2(circle.center.X + (corner.X > 0 ? -across : across), corner.Y);
            var second = new Vector2(corner.X, circle.center.Y + (corner.Y > 0 ? -along : along));
            OnDrawLine(circle, Vector2.Clamp(first, low, high), corner, Vector2.Clamp(second, low, high));
        }
    }

    private void OnDrawLine(GlowingCircle circle, Vector2 firstContactPoint, Vector2 corner, Vector2 secondContactPoint)
    {
        if (EffectCasterSystem.Instance.GetEffect(VFXId.GlowingEdge)?.Get<GlowingEdge>() is not { } edge) return;
        edge.Init(circle, firstContactPoint, corner, secondContactPoint);
        listGlowingEdge.Add(edge);
    }
}

public sealed class GlowingEdge : Component
{
    public LineRenderer lineRenderer = null!;

    public GlowingCircle? target { get; private set; }

    public void Init(GlowingCircle target, Vector2 firstContactPoint, Vector2 corner, Vector2 secondContactPoint)
    {
        this.target = target;
        lineRenderer.SetPoints(firstContactPoint, corner, secondContactPoint);
    }

    public void ReturnPool()
    {
        // A pooled edge must not keep hold of a circle.
        target = null;
        Pool.Recycle(Owner);
    }
}
