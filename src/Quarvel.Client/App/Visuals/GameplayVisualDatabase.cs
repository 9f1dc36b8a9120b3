/*
 * Two tables for drawing a battle: a template path for each card in the roster, and the places of
 * castle, hero and hit points for each listed mode. A profile holds both sides, and its getters
 * pick one by isAlly.
 */
using System.Numerics;
using Quarvel.Art.Figures;

namespace Quarvel.Client.App;

/// The template that shows a card's unit in battle.
public sealed record GameplayVisualDataItem(int cardId, string gameplayPrefab);

/// Where castle, hero and hit points stand, seen from the castle's place on the field.
public sealed record CastleVisualProfile(
    GameplayMode GamepMode,
    Vector2 allyCastleVisualOffset, Vector2 allyHeroVisualOffset, Vector2 allyHpCastleOffset,
    Vector2 enemyCastleVisualOffset, Vector2 enemyHeroVisualOffset, Vector2 enemyHpCastleOffset)
{
    public Vector2 GetCastleVisualOffset(bool isAlly) => isAlly ? allyCastleVisualOffset : enemyCastleVisualOffset;
    public Vector2 GetHeroVisualOffset(bool isAlly) => isAlly ? allyHeroVisualOffset : enemyHeroVisualOffset;
    public Vector2 GetHpOffset(bool isAlly) => isAlly ? allyHpCastleOffset : enemyHpCastleOffset;
}

public sealed class GameplayVisualDatabase
{
    /// <summary>
    /// The path follows from the id alone: 1000 gives Prefabs/CharacterPrefabs/1000Prefab.
    /// </summary>
    public List<GameplayVisualDataItem> ListTroopVisual = [.. Roster.Names.Keys.Select(id => new GameplayVisualDataItem(id, $"Prefabs/CharacterPrefabs/{id}Prefab"))];

    /// <summary>
    /// Only LongCastle moves the castle itself, by 0.1 in opposite directions for the two sides, so
    /// its hero and hit points have their own numbers too.
    /// </summary>
    public List<CastleVisualProfile> CastleVisualProfiles =
    [
        Castle(GameplayMode.Classic), Castle(GameplayMode.FogOfWar), Castle(GameplayMode.BridgeOfDeath), Castle(GameplayMode.FriendlyBattle),
        new(GameplayMode.LongCastle, new(0, -0.1f), new(0, 0.5f), new(0, -0.5f), new(0, 0.1f), new(0, 0.55f), new(0, -0.45f)),
    ];

    private static CastleVisualProfile Castle(GameplayMode mode) => new(mode, Vector2.Zero, new(0, 0.6f), new(0, -0.45f), Vector2.Zero, new(0, 0.6f), new(0, -0.45f));
}
