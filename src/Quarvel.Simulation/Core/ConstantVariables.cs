using System.Numerics;

namespace Quarvel.Simulation;

/// How a unit arrives; the simulation and the battle view share the timing.
public static class ConstantVariables
{
    public const float additionDeployDuration = 0.4f;
    public const float deployFallToGroundDuration = 0.2f;
    public const float deployPunchScaleDuration = 0.2f;

    public static readonly Vector3 deployOffsetFromGround = new(0, 0.3f, 0);
    public static readonly Vector3 deployPunchScale = new(0.2f, -0.2f, 0);
}
