/*
 * The state of one flying particle, which ParticleEffect ages, moves and draws.
 */
using System.Numerics;

namespace Quarvel.Engine;

internal struct Particle
{
    public Vector2 At, Speed;
    public float Age, Life, Size, Angle, Spin;
    public Sprite Sprite;
}
