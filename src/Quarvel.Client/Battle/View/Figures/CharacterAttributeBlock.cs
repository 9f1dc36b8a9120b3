using System.Numerics;

namespace Quarvel.Client.Battle;

public enum EAttackType { NormalAttack, StandOnCastleAttack }

public enum CharacterAttributeType { EffectBlock, ProjectileBlock, GameObjectHolderBlock, BehitFxBlock, SoundBlock, ChildGameobjectBlock, AimingTargetBlock, GunRecoilBlock }

public enum CharacterTriggerType
{
    None,

    /// The card's own picture plays it.
    CustomByViewController,
    StartAttackState,
    Die,
    Spawn,
    HeroOnCastle_StartAttack,
}

public enum CharacterProjectileTrajectoryType
{
    Straight,
    Parabol,

    /// The card's own picture lets it fly.
    CustomTrajectory,
    Troop1033,
    Troop1038,
}

/// Something that a figure shows at a certain moment: an effect, a missile, the mark of its blow.
public sealed record CharacterAttributeBlock
{
    /// A bit for each `EAttackType`.
    public int attackTypeFlag { get; init; } = 0b11;

    public CharacterAttributeType characterAttributeType { get; init; }

    /// The template's path.
    public string objectPath { get; init; } = "";

    public CharacterTriggerType timeTriggerType { get; init; }
    public float delay { get; init; }
    public CharacterPartType characterPart { get; init; }
    public Vector3 offset { get; init; }
    public CharacterProjectileTrajectoryType projectileTrajectoryType { get; init; }

    /// Of missiles: their speed, when nobody says how long they fly.
    public float value { get; init; }

    /// Of missiles: the height of their arc.
    public float value2 { get; init; }

    /// Of missiles: the seconds for which they stay where they landed.
    public float value3 { get; init; }

    public bool IsOf(EAttackType attack) => (attackTypeFlag >> (int)attack & 1) != 0;
}
