using System.Numerics;

namespace Quarvel.Client;

public enum CharacterPartType { BehitPos, HeadPos, AttackPos, OnGround }

/// <summary>The picture of a unit that fights.</summary>
public interface ITroopView
{
    void OnDeployComplete();

    /// <summary>A hit on it lands.</summary>
    void OnTakeDamage();

    void OnDealDamage();
    void OnRetreatComplete();
    void OnUpdateDataFromSnapshot();
    Vector3 GetCharacterPartPosition(CharacterPartType partType, Vector3 offset = default);
    TroopType GetTroopType();
    CharacterMediator? GetCharacterMediator();
    bool HasCC(EVisualEffect cc, int ccFlags);
    void SetActive(bool isActive);
}
