/*
 * Builds the lighthouse beam and the organ's note, wave and last chord. The beam is Lasting and
 * stays until it is taken back, whereas the organ's effects are OneShot and carry a timer. Delays
 * inside a one-shot count from its start, so its lifetime has to outlast the latest piece.
 */
using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

[Template("Prefabs/FX/LighthouseBeam")]
internal static class LighthouseBeamTemplate
{
    private const int WaveLength = 32;

    private static SceneObject Build()
    {
        var beam = Lasting("LighthouseBeam");
        var controller = beam.Add<LazerController>();
        (controller.glow, controller.core) = (beam.Beam(0.2f, "#FFF3C2", 0.5f), beam.Beam(0.07f, "#FFFFFF", 1));
        (controller.glow.Texture, controller.glow.TileLength, controller.glow.Scroll) = (Waves(), 0.45f, 3);
        controller.originSpark = beam.With(new("Lamp") { Layer = beam.Layer });
        controller.originSpark.Air("Glow", 0.6f).Color = Color.Hex("#FFF3C2");
        controller.targetSpark = beam.With(new("Burn") { Layer = beam.Layer });
        controller.targetSpark.Air("Glow", 0.5f).Color = Color.Hex("#FFB12E");
        controller.targetSpark.Sparks(new(Sprites("Ember")) { Loops = true, Rate = 30, Life = (0.2f, 0.4f), Speed = (0.6f, 1.6f), Gravity = new(0, -2), Size = (0.04f, 0.08f), Spread = 200, InWorld = true, SizeOverLife = [1, 0] });
        return beam;
    }

    /// Light that swells and falls on its way to whom it burns.
    private static Texture Waves()
    {
        var pixels = new byte[WaveLength * 4];
        // One full cosine period runs from 255 at pixel 0 down to 75 at pixel 16 and back to about
        // 253 at pixel 31, so repeats join smoothly and no value leaves the byte's range. All four
        // channels of a pixel get the same value.
        for (var i = 0; i < WaveLength; i++) pixels.AsSpan(i * 4, 4).Fill((byte)(165 + 90 * MathF.Cos(MathF.Tau * i / WaveLength)));
        return new(WaveLength, 1, pixels) { Repeats = true };
    }
}

[Template("Prefabs/FX/OrganNote")]
internal static class OrganNoteTemplate
{
    private static SceneObject Build()
    {
        var note = OneShot("OrganNote", 0.9f);
        foreach (var x in (float[])[-0.12f, 0.02f, 0.16f])
        {
            // The delay grows with distance from the middle: 0.01 s at x 0.02, 0.06 s at -0.12 and
            // 0.08 s at 0.16.
            var steam = note.Air("Steam Jet", 0.55f, MathF.Abs(x) * 0.5f, x: x, y: -0.1f);
            // The turn holds because EffectPicture writes its angles only when Spin is not 0.
            steam.Transform.LocalAngles = new(0, 0, 90);
        }
        return note;
    }
}

/// The sound that pushes.
[Template("Prefabs/FX/OrganWave")]
internal static class OrganWaveTemplate
{
    private const float Radius = 0.5f;

    private static SceneObject Build()
    {
        var wave = OneShot("OrganWave", 0.8f);
        foreach (var (delay, opacity) in ((float, float)[])[(0, 1), (0.12f, 0.6f)])
        {
            // Ground puts a picture on the shadow layer, so the ring is lifted to the effects
            // layer afterwards.
            var ring = wave.Ground("Bell Wave", Radius, delay);
            (ring.Color, ring.Figure.SortingLayer) = (Color.White.Faded(opacity), SortingLayer.Effects);
        }
        wave.Air("Flour", 0.9f);
        return wave;
    }
}

/// The organ's boiler goes with a chord.
[Template("Prefabs/FX/LastNote")]
internal static class LastNoteTemplate
{
    private const float Radius = 0.6f;

    private static SceneObject Build()
    {
        var chord = OneShot("LastNote", 1.3f);
        // Radii are 0.6, 0.75 and 0.9, delays 0, 0.12 and 0.24 s, opacities 1, 0.75 and 0.5.
        for (var ring = 0; ring < 3; ring++) chord.Ground("Bell Wave", Radius * (1 + ring * 0.25f), ring * 0.12f).Color = Color.White.Faded(1 - ring * 0.25f);
        chord.Air("Blast", 1.2f, y: 0.1f).Color = Color.Hex("#E8F2FF");
        chord.Air("Splinters", 1.6f, 0.05f, y: 0.2f);
        return chord;
    }
}
