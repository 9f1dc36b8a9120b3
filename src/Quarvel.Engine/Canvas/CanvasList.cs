/*
 * Flattens a canvas's objects into one list of graphics, each tied to the innermost group and mask
 * around it. `Refresh` comes first and gathers again only when `Changes` has moved on. `FindCover`
 * then works out how far each group is faded, so it must run before `Draw`, which reads those
 * values and starts at the picture found. `Hit` reads the same lists but asks groups and masks for
 * their present state, so it needs only `Refresh`.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarvel.Engine;

/// A canvas's graphics in the order of drawing, gathered anew only when a tree of rectangles changed.
internal sealed class CanvasList
{
    /// <summary>
    /// `Group` and `Mask` are places in `_groups` and `_masks`; -1 means none.
    /// </summary>
    private record struct Item(Graphic Graphic, int Group, int Mask);

    /// What fades together: below a canvas group, or on a picture that carries it.
    private record struct Group(CanvasGroup? Owner, Image? Ground, int Parent, float Alpha);

    /// <summary>
    /// `Box` is the world area left after the masks above have cut it; `Enter` fills it in.
    /// </summary>
    private record struct Mask(RectMask Owner, int Parent, Box Box);

    private readonly List<Item> _items = [];
    private readonly List<Group> _groups = [];
    private readonly List<Mask> _masks = [];
    private uint _seen;

    /// Counts what was added, removed, moved in order or switched on any canvas.
    public static ref uint Changes => ref Counted.Value;

    /// <summary>
    /// Starts at 1 while `_seen` starts at 0, so that a new list gathers at its first `Refresh`.
    /// </summary>
    private static readonly PerRun<uint> Counted = new(() => 1);

    public void Refresh(SceneObject root)
    {
        if (_seen == Changes) return;
        _seen = Changes;
        _items.Clear();
        _groups.Clear();
        _masks.Clear();
        // Groups above the canvas still fade it, but masks above it don't cut it: the gathering
        // starts with none.
        Gather(root, GroupsAbove(root.Parent), -1, true);
    }

    /// The last picture that hides all that is drawn before it; -1 if there is none.
    public int FindCover(Box view)
    {
        Fade();
        for (var i = _items.Count - 1; i >= 0; i--)
        {
            var (graphic, group, mask) = _items[i];
            // A picture under a mask or a half-faded group may let something through, so it can't
            // be the cover.
            if (mask < 0 && (group < 0 || _groups[group].Alpha >= 1) && graphic is Image { Alpha: >= 1, HidesAll: true } image && image.RectTransform.WorldBox().Contains(view)) return i;
        }
        return -1;
    }

    /// `from`: What comes before this can't be seen, as `FindCover` has just told.
    public void Draw(Painter painter, int from)
    {
        var mask = -1;
        foreach (var item in CollectionsMarshal.AsSpan(_items)[Math.Max(0, from)..])
        {
            var graphic = item.Graphic;
            var alpha = graphic.Alpha * (item.Group < 0 ? 1 : _groups[item.Group].Alpha);
            if (alpha <= 0 || graphic.Color.A <= 0) continue;
            if (item.Mask != mask) Change(painter, ref mask, item.Mask);
            // This has to follow `Change`, since entering a mask computes its `Box`. Particles are
            // drawn wherever their rectangle lies.
            if (mask >= 0 && graphic is not CanvasParticles && !_masks[mask].Box.Overlaps(Reach(graphic))) continue;
            try { graphic.Draw(painter, graphic.Shade.Faded(alpha)); }
            catch (Exception failure) { SwitchOff(graphic, failure); }
        }
        Change(painter, ref mask, -1);
    }

    public Graphic? Hit(Vector2 world, SceneObject? ignored)
    {
        // What is drawn last lies on top, so the search runs backwards. The graphic's own `Alpha`
        // plays no part: at 0 it still stops the pointer.
        for (var i = _items.Count - 1; i >= 0; i--)
        {
            var (graphic, group, mask) = _items[i];
            if (!graphic.BlocksTouches || !graphic.RectTransform.Covers(world, graphic.Rim) || !Touchable(group) || !Shows(mask, world)) continue;
            if (ignored is null || !graphic.Owner.IsBelow(ignored)) return graphic;
        }
        return null;
    }

    /// One broken picture must not take the screen with it.
    private static void SwitchOff(Graphic graphic, Exception? failure = null)
    {
        var fault = graphic.Transform is RectTransform ? "cannot be drawn" : "has no rectangle";
        Log.Error($"{graphic.GetType().Name} on {graphic.Owner.Path} {fault} and is switched off", failure);
        graphic.Enabled = false;
    }

    private static Box Reach(Graphic graphic)
    {
        var box = graphic.RectTransform.WorldBox();
        return graphic.Overflows ? new(box.Min - box.Size, box.Size * 3) : box;
    }

    private bool Touchable(int group)
    {
        // A group made by a carrying picture has no `Owner`, so a picture not yet painted doesn't
        // lock what lies on it.
        for (; group >= 0; group = _groups[group].Parent)
            if (_groups[group].Owner is { BlocksTouches: false } or { Alpha: <= 0 }) return false;
        return true;
    }

    private bool Shows(int mask, Vector2 world)
    {
        for (; mask >= 0; mask = _masks[mask].Parent)
            if (!_masks[mask].Owner.RectTransform.Covers(world)) return false;
        return true;
    }

    private void Fade()
    {
        var groups = CollectionsMarshal.AsSpan(_groups);
        // Parents stand before their children in the list, so one pass forward is enough: 0.5
        // within 0.5 gives 0.25.
        foreach (ref var group in groups)
        {
            var above = group.Parent < 0 ? 1 : groups[group.Parent].Alpha;
            // Nobody misses a picture on something hidden: it doesn't fade in when that appears.
            group.Alpha = above <= 0 ? 0 : above * (group.Owner?.Alpha ?? group.Ground!.Presence);
        }
    }

    /// Leaves masks until the new one lies within what is left, then enters it.
    private void Change(Painter painter, ref int from, int to)
    {
        // From mask 1 to mask 2, both within 0: 1 is left, 0 stays open, 2 is entered. With `to`
        // at -1 all are left, so that each `Clip` gets its `Unclip`.
        while (from >= 0 && !LiesWithin(to, from))
        {
            painter.Unclip();
            from = _masks[from].Parent;
        }
        if (from != to) Enter(painter, from, to);
        from = to;
    }

    private void Enter(Painter painter, int from, int to)
    {
        var mask = _masks[to];
        // Outer masks are entered first, because the parent's `Box` cuts this one.
        if (mask.Parent != from) Enter(painter, from, mask.Parent);
        var box = mask.Owner.RectTransform.WorldBox();
        if (mask.Parent >= 0) box = box.Within(_masks[mask.Parent].Box);
        _masks[to] = mask with { Box = box };
        painter.Clip(box, Softness(mask.Owner));
    }

    private static Vector4 Softness(RectMask mask)
    {
        if (mask.Softness == default) return default;
        var (inside, world) = (mask.RectTransform.Size, mask.RectTransform.WorldBox().Size);
        // Turns canvas units into world units: on a mask 200 wide that measures 2 in the world, a
        // softness of 20 becomes 0.2.
        return mask.Softness * new Vector4(world.X / inside.X, world.Y / inside.Y, world.X / inside.X, world.Y / inside.Y);
    }

    private bool LiesWithin(int mask, int outer)
    {
        while (mask > outer) mask = _masks[mask].Parent;
        return mask == outer;
    }

    private int GroupsAbove(SceneObject? from)
    {
        if (from?.GetInParents<CanvasGroup>() is not { } group) return -1;
        var parent = GroupsAbove(group.Owner.Parent);
        _groups.Add(new(group, null, parent, 1));
        return _groups.Count - 1;
    }

    private void Gather(SceneObject at, int group, int mask, bool isRoot = false)
    {
        if (!at.Active) return;
        var first = _items.Count;
        for (var i = 0; i < at.Components.Count; i++)
        {
            var component = at.Components[i];
            // A canvas counts even when it isn't running: switched off, it must still take its
            // subtree out.
            if (!component.IsRunning && component is not Canvas) continue;
            switch (component)
            {
                case Canvas canvas when !isRoot && (canvas.OverridesSorting || !canvas.Enabled):
                    // Graphics of this object that were listed before its canvas was met go too. A
                    // canvas with its own sorting gathers them itself.
                    _items.RemoveRange(first, _items.Count - first);
                    return;
                case CanvasGroup fading:
                    _groups.Add(new(fading, null, group, 1));
                    group = _groups.Count - 1;
                    break;
                case RectMask cutting:
                    _masks.Add(new(cutting, mask, default));
                    mask = _masks.Count - 1;
                    break;
                case Graphic { Transform: not RectTransform } lost:
                    SwitchOff(lost);
                    break;
                case Graphic graphic:
                    _items.Add(new(graphic, 0, 0));
                    break;
            }
        }
        // Set only now, since a group or mask may come after the graphic among the components and
        // still holds for it.
        foreach (ref var own in CollectionsMarshal.AsSpan(_items)[first..]) own = own with { Group = group, Mask = mask };
        for (var i = 0; i < at.Children.Count; i++)
        {
            Gather(at.Children[i], group, mask);
            // Later siblings join a group that fades with this picture; its own children were
            // gathered before and don't. A second such picture nests in the first, so presences of
            // 0.5 and 0.5 leave 0.25 for what follows.
            if (at.Children[i].Get<Image>() is not { Carries: true, IsRunning: true } ground) continue;
            _groups.Add(new(null, ground, group, 1));
            group = _groups.Count - 1;
        }
    }
}
