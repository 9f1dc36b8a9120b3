namespace Quarvel.Client.App;

/// When a card is heard; the name is part of its sounds' paths.
public enum TroopSoundId
{
    None,
    Deploy,
    Attack,
    HitTarget,
    SpecialAction,
}
