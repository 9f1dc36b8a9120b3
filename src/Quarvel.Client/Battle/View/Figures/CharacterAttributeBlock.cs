using System.Numerics;

namespace Quarvel.Client.Battle;

public enum EAttackType { NormalAttack, StandOnCastleAttack }

public enum CharacterAttributeType { EffectBlock, ProjectileBlock, GameObjectHolderBlock, BehitFxBlock, SoundBlock, ChildGameobjectBlock, AimingTargetBlock, GunRecoilBlock }

public enum CharacterTriggerType
{
    None,

    /// <summary>The card's own picture plays it.</summary>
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

    /// <summary>The card's own picture lets it fly.</summary>
    CustomTrajectory,
    Troop1033,
    Troop1038,
}

/// <summary>Something that a figure shows at a certain moment: an effect, a missile, the mark of its blow.</summary>
public sealed record CharacterAttributeBlock
{
    /// <summary>A bit for each <see cref="EAttackType"/>.</summary>
    public int attackTypeFlag { get; init; } = 0b11;

    public CharacterAttributeType characterAttributeType { get; init; }

    /// <summary>The template's path.</summary>
    public string objectPath { get; init; } = "";

    public CharacterTriggerType timeTriggerType { get; init; }
    public float delay { get; init; }
    public CharacterPartType characterPart { get; init; }
    public Vector3 offset { get; init; }
    public CharacterProjectileTrajectoryType projectileTrajectoryType { get; init; }

    /// <summary>Of missiles: their speed, when nobody says how long they fly.</summary>
    public float value { get; init; }

    /// <summary>Of missiles: the height of their arc.</summary>
    public float value2 { get; init; }

    /// <summary>Of missiles: the seconds for which they stay where they landed.</summary>
    public float value3 { get; init; }

    public bool IsOf(EAttackType attack) => (attackTypeFlag >> (int)attack & 1) != 0;
}
