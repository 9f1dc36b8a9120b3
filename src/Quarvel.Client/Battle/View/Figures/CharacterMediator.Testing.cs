/*
 * Keeps the figure's starting values for tests: a level and a number for its speed, and the timing
 * and range of its attack.
 */
namespace Quarvel.Client.Battle;

public enum CharacterTestMovingSpeedLevel { CustomSpeed, Slow, Medium, Fast, VeryFast }

/// How the figure behaves in the character test scene.
public sealed partial class CharacterMediator
{
    public CharacterTestMovingSpeedLevel testingMoveSpdLevel = CharacterTestMovingSpeedLevel.VeryFast;
    public float testingMoveSpd = 2;
    public float testingActionMoment = 0.1f, testingAttackTime = 1, testingDelayBtwAtk = 1.2f;
    public float testingAtkRange = 0.5f;
}
