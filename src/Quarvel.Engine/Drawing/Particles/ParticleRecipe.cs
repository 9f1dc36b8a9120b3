using System.Numerics;

namespace Quarvel.Engine;

/// Where particles are born and which way they leave.
public enum ParticleShape
{
    /// From the middle, towards `ParticleRecipe.Direction`, up to half the spread to each side.
    Cone,

    /// Anywhere in an ellipse, outwards.
    Disc,

    /// On the ellipse's edge, outwards.
    Ring,

    /// Anywhere in a box, in the cone's directions.
    Box,
}

/// How an effect looks. Lengths are world units, times seconds, angles degrees.
public sealed record ParticleRecipe(params Sprite[] Sprites)
{
    /// How long it emits; a looping effect begins again.
    public float Duration { get; init; } = 1;

    public bool Loops { get; init; }
    public float Delay { get; init; }

    /// Particles a second.
    public float Rate { get; init; }

    public (float Time, int Count)[] Bursts { get; init; } = [];

    public Span Life { get; init; } = 1;
    public Span Speed { get; init; } = 1;
    public Span Size { get; init; } = 0.2f;

    /// Height to width of each particle.
    public float Stretch { get; init; } = 1;

    public Span Angle { get; init; } = 0;
    public Span Spin { get; init; } = 0;
    public Vector2 Gravity { get; init; }

    /// Share of its speed that a particle loses in a second.
    public float Drag { get; init; }

    public ParticleShape Shape { get; init; }

    /// Half the width and height of the shape.
    public Vector2 Radius { get; init; }

    public float Direction { get; init; } = 90;
    public float Spread { get; init; } = 30;

    /// Factors at even steps of a particle's life.
    public float[] SizeOverLife { get; init; } = [1];

    public Color[] ColorOverLife { get; init; } = [Color.White, Color.White, Color.Clear];

    /// Particles stay where they are when the effect moves on.
    public bool InWorld { get; init; }

    /// Their upper side points where they fly.
    public bool FacesFlight { get; init; }

    public Blend Blend { get; init; }
}
