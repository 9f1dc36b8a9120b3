using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Short ways to put an effect of the battle together.
public static class EffectParts
{
    /// Pictures are drawn larger than people stand on the field.
    public const float FigureScale = 0.62f;

    public static FigureSheet? Sheet => Resources.Load<FigureSheet>(GamePictures.Effects);

    /// Goes back to the pool by itself.
    public static SceneObject OneShot(string name, float seconds)
    {
        var effect = Lasting(name);
        effect.Add<AutoTimingDestruct>().delay = seconds;
        return effect;
    }

    /// Stays until somebody takes it back.
    public static SceneObject Lasting(string name) => new(name) { Layer = GameplayGeneralVariables.GAMEOBJECT_REVEAL_LAYER };

    /// Flat on the ground, as far around as the rules count.
    public static EffectPicture Ground(this SceneObject effect, string clip, float radius, float delay = 0, float seconds = 0)
    {
        var picture = effect.Picture(clip, SortingLayer.Shadows, delay, seconds);
        picture.Size = new(radius, radius * BattleConfigs.Cir2EllipseScaleValue);
        return picture;
    }

    /// Light that flares up and is gone.
    public static void Flash(this SceneObject effect, float radius, float delay, float seconds, string color = "#FFFFFF", SortingLayer layer = SortingLayer.Effects)
    {
        var light = effect.Ground("Glow", radius, delay, seconds);
        (light.FadeOut, light.Color, light.Figure.SortingLayer) = (seconds * 0.9f, Color.Hex(color), layer);
    }

    /// In front of everybody.
    public static EffectPicture Air(this SceneObject effect, string clip, float size = 1, float delay = 0, float seconds = 0, float x = 0, float y = 0)
    {
        var picture = effect.Picture(clip, SortingLayer.Effects, delay, seconds);
        picture.Size = new(size * FigureScale);
        picture.Transform.LocalPosition = new(x, y, 0);
        return picture;
    }

    /// A card's figure, standing on its place.
    public static EffectPicture Figure(this SceneObject effect, int card, string clip, float size = 1, float delay = 0, float seconds = 0, float x = 0, float y = 0)
    {
        var figure = effect.Air(clip, size, delay, seconds, x, y);
        figure.Card = card;
        return figure;
    }

    /// Somebody whom the effect dresses when it begins.
    public static FigureRenderer Body(this SceneObject effect, string name)
    {
        var body = effect.With(new(name) { Layer = effect.Layer }).Add<FigureRenderer>();
        body.SortingLayer = SortingLayer.Default;
        return body;
    }

    /// Many small pictures of the effects' sheet.
    public static ParticleEffect Sparks(this SceneObject effect, ParticleRecipe recipe, SortingLayer layer = SortingLayer.Effects)
    {
        var sparks = effect.With(new("Sparks") { Layer = effect.Layer }).Add<ParticleEffect>();
        (sparks.Recipe, sparks.SortingLayer) = (recipe, layer);
        return sparks;
    }

    /// Light that stays in the air behind whatever flies.
    public static TrailRenderer Trail(this SceneObject effect, Color color, float width, float seconds)
    {
        var trail = effect.With(new("Trail") { Layer = effect.Layer }).Add<TrailRenderer>();
        (trail.StartWidth, trail.EndWidth, trail.Life, trail.SortingLayer) = (width, 0.02f, seconds, SortingLayer.Air);
        (trail.StartColor, trail.EndColor) = (color, color.Faded(0));
        return trail;
    }

    public static LineRenderer Beam(this SceneObject effect, float width, string color, float opacity)
    {
        var line = effect.With(new("Line") { Layer = effect.Layer }).Add<LineRenderer>();
        (line.SortingLayer, line.StartWidth, line.EndWidth) = (SortingLayer.Effects, width, width);
        line.StartColor = line.EndColor = Color.Hex(color).Faded(opacity);
        return line;
    }

    /// Pictures for particles.
    public static Sprite[] Sprites(params ReadOnlySpan<string> clips)
    {
        var sprites = new List<Sprite>();
        foreach (var clip in clips)
            if (Sheet is { } sheet && sheet.Clips.GetValueOrDefault(clip) is { } found) sprites.Add(sheet.Frames[found.Frames[0]]);
        return [.. sprites];
    }

    private static EffectPicture Picture(this SceneObject effect, string clip, SortingLayer layer, float delay, float seconds)
    {
        var picture = effect.With(new(clip) { Layer = effect.Layer }).Add<EffectPicture>();
        (picture.Clip, picture.Delay, picture.Seconds, picture.Figure.SortingLayer) = (clip, delay, seconds, layer);
        return picture;
    }
}
