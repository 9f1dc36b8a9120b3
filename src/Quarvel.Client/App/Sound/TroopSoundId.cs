namespace Quarvel.Client.App;

/// <summary>When a card is heard; the name is part of its sounds' paths.</summary>
public enum TroopSoundId
{
    None,
    Deploy,
    Attack,
    HitTarget,
    SpecialAction,
}
