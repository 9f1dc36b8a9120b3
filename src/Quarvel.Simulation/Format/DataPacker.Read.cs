/*
 * Rebuilds a battle from an array of integers. After the header, units take two integers each from
 * the front, while their custom values are read from the back; the array is valid only if both
 * meet exactly. The Decode methods take fields from the low bits, in the reverse of the order in
 * which their Encode partners pack them, so a change to one needs the same change in the other.
 */
using System.Numerics;

namespace Quarvel.Simulation;

public static partial class DataPacker
{
    /// The battle as the player of a team sees it, own side at the bottom. Nothing for an array that is no snapshot.
    public static SnapShotData? DecodeBattleSnapshot(int[] data, int localTeamId)
    {
        if (data.Length < HeaderLength || data[0] < 0)
            return null;
        var snapshot = new SnapShotData();
        DecodeResourceData(data[0], snapshot);
        DecodeDeckData(data[1], snapshot, 0, snapshot.cardIndexesInHand_team0);
        DecodeDeckData(data[2], snapshot, 1, snapshot.cardIndexesInHand_team1);

        var storage = new CustomValueReader(data);
        var index = HeaderLength;
        // The limit moves down as custom values are read. Take a header of 3 and a length of 6:
        // one unit with a custom value brings index to 5 and the limit to 5, so the loop ends and
        // the array is accepted.
        while (index + 1 < data.Length - storage.Length)
        {
            var entity = DecodeTroopData(data[index], data[index + 1], snapshot.FrameId, out var type);
            index += 2;
            if (type != EntityCustomValueType.none)
            {
                // Fails when the values would run into units that have been read already.
                if (!storage.TryRead(numOfBitCustomValue[(int)type], index, out var value))
                    return null;
                entity.SetCustomValue(value, type);
            }
            // Of two units with one id the first stays. Its custom value is read before this
            // check, so the reader keeps its place for the next unit.
            if (!snapshot.DicUIdToEntity.TryAdd(entity.EntityId, entity))
                continue;
            // The mirror works in simulation coordinates, so it comes before the shift into the
            // scene.
            if (localTeamId == 1)
                entity.Position = BattleConfigs.MapCenterPoint - entity.Position;
            entity.Position += BattleConfigs.LocalCenter;
            snapshot.Entities.Add(entity);
        }
        return index == data.Length - storage.Length ? snapshot : null;
    }

    private static void DecodeResourceData(int block, SnapShotData snapshot)
    {
        Take(ref block, numOfBitDataType);
        // Team 1 was packed last and so comes off first.
        for (var team = 1; team >= 0; team--)
        {
            snapshot.isRetreating[team] = Take(ref block, 1) > 0;
            snapshot.PlayerResources[team].Mana = Take(ref block, numOfBitMana);
        }
        snapshot.FrameId = block;
    }

    private static void DecodeDeckData(int block, SnapShotData snapshot, int team, List<int> hand)
    {
        var hero = team * 2;
        var skill = hero + 1;
        // The sign carries this flag and must be read before Unsigned removes it.
        snapshot.initCooldownData[skill] = block < 0;
        block = Unsigned(block);
        snapshot.initCooldownData[hero] = Take(ref block, 1) > 0;
        snapshot.cooldownData[skill] = Take(ref block, numOfBitHeroCooldown);
        snapshot.cooldownData[hero] = Take(ref block, numOfBitHeroCooldown);
        for (var slot = 0; slot < numOfCardInHand; slot++)
        {
            var card = Take(ref block, numOfBitCardIndexInHand);
            // The last card comes off first; inserting at the front restores the hand's order.
            hand.Insert(0, card == EmptyHandSlot ? -1 : card);
        }
    }

    private static BaseGameEntity DecodeTroopData(int identity, int condition, int frameId, out EntityCustomValueType type)
    {
        // The two signs are the two bits of the type: only condition negative gives 2, both
        // negative give 3.
        type = (EntityCustomValueType)((identity < 0 ? 1 : 0) + (condition < 0 ? 2 : 0));
        identity = Unsigned(identity);
        condition = Unsigned(condition);

        var entity = new BaseGameEntity
        {
            CurrentState = (CharacterState)Take(ref condition, numOfBitState),
            ccFlags = Take(ref condition, numOfBitAllCC),
        };
        var y = DecodeY(Take(ref condition, numOfBitYPos));
        var x = DecodeX(Take(ref condition, numOfBitXPos), numOfBitXPos);
        entity.SetHp(Take(ref condition, numOfBitHp) * (1f / Mask(numOfBitHp)));
        // The hit points are already a share from 0 to 1, so a maximum of one lets HpPercent
        // return them unchanged.
        entity.EntityStat.reverseMaxHp = 1;

        entity.delayUpdateHpFromStartFrame = delayUpdateHpCodeToValue[Take(ref identity, numOfBitDelayUpdateHp)];
        entity.cardLevel = Take(ref identity, numOfBitCardLevel);
        // The client finds the card's id in its own sheet.
        entity.CardId = entity.CardIndex = Take(ref identity, numOfBitCardIndex);
        entity.EntityId = Take(ref identity, numOfBitUid);
        // The lowest bit of an id is its team, so odd ids belong to team 1.
        entity.TeamId = entity.EntityId & 1;

        // The top bits of identity mean something else in each state, which is why the state is
        // read first.
        switch (entity.CurrentState)
        {
            case CharacterState.Deploy or CharacterState.Enagage:
                entity.EnemyTargetuid = Take(ref identity, numOfBitUid);
                break;
            case CharacterState.ApproachingEnemy or CharacterState.Attack:
                entity.EnemyTargetuid = Take(ref identity, numOfBitUid);
                var age = Take(ref identity, numOfBitAtkFrame);
                // In frame 500 an age of 4 gives 496. The largest age stands for "that or older",
                // so no exact frame can be given.
                entity.StartAttackFrame = age < Mask(numOfBitAtkFrame) ? frameId - age : -1;
                break;
            case CharacterState.Retreat:
                // A retreating unit has no target to send, and the room holds a finer x that
                // replaces the first.
                x = DecodeX(Take(ref identity, numOfBitHighResXPos), numOfBitHighResXPos);
                break;
        }
        entity.Position = new Vector2(x, y);
        return entity;
    }

    /// Math.Abs fails for the smallest integer, which any sender can put in.
    private static int Unsigned(int block) => (block < 0 ? -block : block) & int.MaxValue;

    /// <summary>
    /// Counterpart of CustomValueWriter. It counts bits in itself, so use one variable throughout:
    /// a copy would go on counting separately.
    /// </summary>
    private struct CustomValueReader(int[] data)
    {
        private int bitsRead;

        /// Integers that the values read so far take up.
        public readonly int Length => (bitsRead + numOfBitPerInt - 1) / numOfBitPerInt;

        public bool TryRead(int bits, int firstFreeIndex, out int value)
        {
            var start = data.Length - 1 - bitsRead / numOfBitPerInt;
            var used = bitsRead % numOfBitPerInt;
            bitsRead += bits;
            value = 0;
            // Length counts the new bits already, so this check also covers the second integer
            // that a split value needs.
            if (data.Length - Length < firstFreeIndex)
                return false;
            value = (data[start] & int.MaxValue) >> used;
            // With 3 bits left, a value of 8 bits has its low 3 here and its high 5 in the integer
            // before. The mask then cuts off bits of the next value.
            if (used + bits > numOfBitPerInt)
                value |= data[start - 1] << (numOfBitPerInt - used);
            value &= Mask(bits);
            return true;
        }
    }
}
