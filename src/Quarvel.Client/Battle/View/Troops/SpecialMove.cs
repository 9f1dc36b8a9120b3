namespace Quarvel.Client.Battle;

/// Tells when a hero used his ability: the snapshot says it for a moment, and it must show only once.
public sealed class HeroAbility
{
    private const int Used = 1;
    private const float Lock = 0.9f;

    private float _locked;

    public void Begin() => _locked = 0;

    public bool IsUsedNow(GameEntity? hero, float dt)
    {
        if (_locked > 0)
        {
            _locked -= dt;
            return false;
        }
        // What a unit says while it still arrives is meant for its card, not for us.
        if (hero is not { hasEntityData: true } || hero.characterState.value == CharacterState.Deploy || hero.entityData.value.customValue != Used) return false;
        _locked = Lock - dt;
        return true;
    }
}
