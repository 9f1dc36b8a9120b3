using System.Numerics;

namespace Quarvel.Client.Battle;

public enum CharacterPartType { BehitPos, HeadPos, AttackPos, OnGround }

/// The picture of a unit that takes part in the fight.
public interface ITroopView
{
    /// A hit on it lands.
    void OnTakeDamage() { }

    void OnUpdateDataFromSnapshot() { }

    /// `offset`: From the one who asks; large bodies are hit where that one stands.
    Vector3 GetCharacterPartPosition(CharacterPartType partType, Vector3 offset = default);

    TroopType GetTroopType();
    CharacterMediator? GetCharacterMediator();
    bool HasCC(EVisualEffect cc, int ccFlags) => false;
}
