using System.Numerics;

namespace Quarvel.Engine;

/// <summary>Where particles are born and which way they leave.</summary>
public enum ParticleShape
{
    /// <summary>From the middle, towards <see cref="ParticleRecipe.Direction"/>, up to half the spread to each side.</summary>
    Cone,

    /// <summary>Anywhere in an ellipse, outwards.</summary>
    Disc,

    /// <summary>On the ellipse's edge, outwards.</summary>
    Ring,

    /// <summary>Anywhere in a box, in the cone's directions.</summary>
    Box,
}

/// <summary>How an effect looks. Lengths are world units, times seconds, angles degrees.</summary>
public sealed record ParticleRecipe(params Sprite[] Sprites)
{
    /// <summary>How long it emits; a looping effect begins again.</summary>
    public float Duration { get; init; } = 1;

    public bool Loops { get; init; }
    public float Delay { get; init; }

    /// <summary>Particles a second.</summary>
    public float Rate { get; init; }

    public (float Time, int Count)[] Bursts { get; init; } = [];

    public Span Life { get; init; } = 1;
    public Span Speed { get; init; } = 1;
    public Span Size { get; init; } = 0.2f;

    /// <summary>Height to width of each particle.</summary>
    public float Stretch { get; init; } = 1;

    public Span Angle { get; init; } = 0;
    public Span Spin { get; init; } = 0;
    public Vector2 Gravity { get; init; }

    /// <summary>Share of its speed that a particle loses in a second.</summary>
    public float Drag { get; init; }

    public ParticleShape Shape { get; init; }

    /// <summary>Half the width and height of the shape.</summary>
    public Vector2 Radius { get; init; }

    public float Direction { get; init; } = 90;
    public float Spread { get; init; } = 30;

    /// <summary>Factors at even steps of a particle's life.</summary>
    public float[] SizeOverLife { get; init; } = [1];

    public Color[] ColorOverLife { get; init; } = [Color.White, Color.White, Color.Clear];

    /// <summary>Particles stay where they are when the effect moves on.</summary>
    public bool InWorld { get; init; }

    /// <summary>Their upper side points where they fly.</summary>
    public bool FacesFlight { get; init; }

    public Blend Blend { get; init; }
}
