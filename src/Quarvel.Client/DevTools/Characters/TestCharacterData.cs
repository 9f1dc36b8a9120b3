/*
 * Keeps what TestCharacterSceneManager needs to know about one figure between frames: its effects,
 * its target and the time since its attack.
 */
using Quarvel.Client.Battle;

namespace Quarvel.Client.DevTools;

/// A figure that is tried out.
public sealed class TestCharacterData(CharacterMediator mediator, ConstantsConfigData constants)
{
    public readonly CharacterMediator mediator = mediator;
    public readonly TestStates states = new(mediator);
    /// <summary>
    /// A figure also counts as a ranger if only one of its children has the projectile block.
    /// Worked out once, so later changes to the blocks don't show.
    /// </summary>
    public readonly bool isRanger = HasMissile(mediator) || mediator.childCharacterMediators.Exists(HasMissile);
    public readonly float sqAtkRange = mediator.testingAtkRange * mediator.testingAtkRange;

    /// Since its last attack began; it begins idle.
    public float atkCooldownCount = 10000;

    public CharacterMediator? targetEnemyMediator;

    public bool IsRanger() => isRanger;

    /// <summary>
    /// Every level but CustomSpeed is used as an index, so the table needs an entry for each.
    /// </summary>
    public float MoveSpeed => mediator.testingMoveSpdLevel == CharacterTestMovingSpeedLevel.CustomSpeed ? mediator.testingMoveSpd : constants.Movespeedvalues[(int)mediator.testingMoveSpdLevel];

    private static bool HasMissile(CharacterMediator figure) => figure.characterAttributeBlocks.Exists(block => block.characterAttributeType == CharacterAttributeType.ProjectileBlock);
}
