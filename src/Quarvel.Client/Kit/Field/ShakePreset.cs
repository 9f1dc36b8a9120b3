using System.Numerics;

namespace Quarvel.Client.Kit;

/// How the camera shakes.
public sealed record ShakePreset(float duration, Vector3 strength, int vibrato, float randomness = 90, bool fadeOut = true);

public readonly record struct ShakeCameraEvent(ShakePreset shakePreset, bool resetPosition);
