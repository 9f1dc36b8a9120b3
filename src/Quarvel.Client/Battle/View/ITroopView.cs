using System.Numerics;

namespace Quarvel.Client.Battle;

public enum CharacterPartType { BehitPos, HeadPos, AttackPos, OnGround }

/// <summary>The picture of a unit that takes part in the fight.</summary>
public interface ITroopView
{
    /// <summary>A hit on it lands.</summary>
    void OnTakeDamage() { }

    void OnUpdateDataFromSnapshot() { }

    /// <param name="offset">From the one who asks; large bodies are hit where that one stands.</param>
    Vector3 GetCharacterPartPosition(CharacterPartType partType, Vector3 offset = default);

    TroopType GetTroopType();
    CharacterMediator? GetCharacterMediator();
    bool HasCC(EVisualEffect cc, int ccFlags) => false;
}
