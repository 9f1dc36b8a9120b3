namespace Quarvel.Client.Battle;

/// Tells when a unit makes its special move: snapshots say it for a moment, and it must show only once.
/// `rest`: Seconds before which it can't come again.
public sealed class SpecialMove(float rest)
{
    private const int Made = 1;

    private float _left;

    public void Begin() => _left = 0;

    public bool IsMadeNow(GameEntity? unit, float dt)
    {
        if (_left > 0)
        {
            _left -= dt;
            return false;
        }
        // The last snapshot of a battle stays.
        if (Contexts.sharedInstance.game.gameState.value > GameState.Playing) return false;
        // What a unit says while it still arrives is meant for its card, not for us.
        if (unit is not { hasEntityData: true } || unit.characterState.value == CharacterState.Deploy || unit.entityData.value.customValue != Made) return false;
        _left = rest - dt;
        return true;
    }
}
