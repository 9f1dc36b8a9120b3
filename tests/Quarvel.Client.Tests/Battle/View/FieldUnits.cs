/*
 * Builds a unit directly in the game context, without a simulator, for tests that set its state by
 * hand.
 */
using System.Numerics;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

/// Units as the server's snapshots bring them onto the field.
internal static class FieldUnits
{
    public static GameEntity Spawn(this GameContext game, int card, int uid, int team, Vector3 place)
    {
        var unit = game.CreateEntity();
        unit.AddEntityUID(uid);
        unit.AddEntityData(new() { cardId = card, teamId = team, cardLevel = 3 });
        // The unit starts at level 3, with health 1, deploying and not visible; tests change these
        // components afterwards to stage their case.
        unit.AddTransform(place, Vector3.One, false);
        unit.AddHealth(1);
        unit.AddCharacterState(CharacterState.Deploy);
        unit.AddMoveDirection(Vector2.UnitY);
        unit.AddCharacterSide(CharacterSide.Side);
        unit.AddVisible(false);
        unit.AddAsset(AssetType.Troop, card);
        return unit;
    }
}
