/*
 * Builds the fall of a hall, the fire in front of it and the mana drop. The hall effects are made
 * of films: EffectParts.Film adds a child with a FigureRenderer and an EffectFilm, and the
 * EffectFilm plays its clip each time it is enabled. The drop is a single sprite with its own
 * component.
 */
using System.Numerics;

namespace Quarvel.Client;

/// <summary>A hall falls.</summary>
[Template("Prefabs/FX/MainTowerExplosion")]
internal static class HallFallsTemplate
{
    public static SceneObject Build()
    {
        var fall = new SceneObject("HallFalls");
        EffectParts.Film(fall, "Collapse", 1.5f, 0);
        // Order 1 puts the blast in front of the collapse, which has order 0.
        EffectParts.Film(fall, "Blast", 2.4f, 1);
        return fall;
    }
}

/// <summary>Fire in front of a hall, in the last minute.</summary>
[Template("Prefabs/FX/BurningObject")]
internal static class BurningHallTemplate
{
    public static SceneObject Build()
    {
        var fire = new SceneObject("BurningHall");
        foreach (var (x, y) in ((float, float)[])[(-0.75f, 0.3f), (0.7f, 0.45f), (0.1f, 0.9f)])
            EffectParts.Film(fire, "Fire", 1, 2).Transform.LocalPosition = new(x, y, 0);
        return fire;
    }
}

[Template("Prefabs/FX/ManaDropOnBattlefield")]
internal static class ManaDropTemplate
{
    public static SceneObject Build()
    {
        var drop = new SceneObject("ManaDrop");
        var picture = drop.Add<SpriteRenderer>();
        (picture.Sprite, picture.Size, picture.SortingLayer) = (Resources.Load<Sprite>("GUI/Icons/Mana"), new Vector2(0.35f), SortingLayer.Effects);
        drop.Add<ManaDropOnBattlefield>();
        return drop;
    }
}

internal static class EffectParts
{
    /// <summary>One movement out of the sheet of effects, from its start at each spawn.</summary>
    public static FigureRenderer Film(SceneObject parent, string clip, float size, int order)
    {
        var film = parent.With(new(clip)).Add<FigureRenderer>();
        // EffectFilm takes the renderer from its own object, so both must sit on the same one. The
        // clip's name is also the name of that object.
        film.Owner.Add<EffectFilm>().clip = clip;
        (film.SortingLayer, film.Order, film.Transform.LocalScale) = (SortingLayer.Effects, order, new(size));
        return film;
    }
}

public sealed class EffectFilm : Component
{
    public string clip = "";

    protected override void OnEnabled()
    {
        var player = Get<FigureRenderer>()!.Player;
        // The sheet is loaded at the first enabling and kept; one that was set before stays.
        player.Sheet ??= Resources.Load<FigureSheet>(GamePictures.Effects);
        player.Play(clip);
    }
}
