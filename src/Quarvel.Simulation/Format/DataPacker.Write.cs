/*
 * Packs a battle into the array that DecodeBattleSnapshot reads: a header, two integers for each
 * unit, then the custom values filled in from the end. Each Encode method shifts its block up and
 * adds the next field below, so the field packed first lies on top. The sign bit is kept out of
 * the fields and carries flags instead.
 */
namespace Quarvel.Simulation;

public static partial class DataPacker
{
    /// Resets the units' custom values: each is sent once.
    public static int[] CreateBattleSnapshot(
        List<BaseGameEntity> entities, PlayerResources[] resources, TroopRetreatMonitor[] retreats, DeckData[] decks,
        int frameId, DataType dataType)
    {
        // The exact size matters, since the reader refuses an array with a gap: no custom bits add
        // no integer, a single bit adds one.
        var customBits = 0;
        foreach (var entity in entities)
            customBits += numOfBitCustomValue[(int)entity.customValueType];
        var data = new int[HeaderLength + 2 * entities.Count + (customBits + numOfBitPerInt - 1) / numOfBitPerInt];

        data[0] = EncodeResourceData(resources, retreats, frameId, dataType);
        data[1] = EncodeDeckData(decks[0]);
        data[2] = EncodeDeckData(decks[1]);

        var index = HeaderLength;
        var storage = new CustomValueWriter(data);
        foreach (var entity in entities)
        {
            var type = entity.customValueType;
            data[index++] = Flagged(EncodeIdentity(entity, frameId), (int)type & 1);
            data[index++] = Flagged(EncodeCondition(entity), (int)type & 2);
            // Must come before the reset below, which wipes the value.
            storage.Append(entity.customValue, numOfBitCustomValue[(int)type]);
            entity.SetCustomValue(0, EntityCustomValueType.none);
        }
        return data;
    }

    private static int EncodeResourceData(PlayerResources[] resources, TroopRetreatMonitor[] retreats, int frameId, DataType dataType)
    {
        var block = Clamp(frameId, numOfBitFrameId);
        for (var team = 0; team < 2; team++)
        {
            // Mana is cut to whole points, so 7.9 is sent as 7.
            block = (block << numOfBitMana) + Clamp((int)resources[team].Mana, numOfBitMana);
            block = (block << 1) + (retreats[team].isRetreating ? 1 : 0);
        }
        return (block << numOfBitDataType) + (int)dataType;
    }

    private static int EncodeDeckData(DeckData deck)
    {
        var block = 0;
        // The reader takes a fixed number of slots, so the hand must have an entry for each, empty
        // ones included. Index 0 is sent as an empty slot too.
        foreach (var card in deck.DeckDataGenerator.CardsInHand)
            block = (block << numOfBitCardIndexInHand) + (card is > 0 and < EmptyHandSlot ? card : EmptyHandSlot);
        block = (block << numOfBitHeroCooldown) + deck.GetEncodedCooldownTime(SimulatorTools.cardIndexForHero, DataRangeFoHeroCooldown);
        block = (block << numOfBitHeroCooldown)
            + deck.GetEncodedCooldownTime(SimulatorTools.cardIndexForHeroSkill, DataRangeFoHeroSkillCooldown);
        block = (block << 1) + (deck.IsInitPhase(SimulatorTools.cardIndexForHero) ? 1 : 0);
        return Flagged(block, deck.IsInitPhase(SimulatorTools.cardIndexForHeroSkill) ? 1 : 0);
    }

    /// Who the unit is and what it is after.
    private static int EncodeIdentity(BaseGameEntity entity, int frameId)
    {
        var target = Clamp(entity.EnemyTargetuid, numOfBitUid);
        // Packed first, this part ends up on top, so its width can vary by state without moving
        // the fields below. An attack begun in frame 496 has an age of 4 in frame 500.
        var block = entity.State switch
        {
            CharacterState.Deploy or CharacterState.Enagage => target,
            CharacterState.ApproachingEnemy or CharacterState.Attack =>
                (Clamp(frameId - Math.Max(entity.StartAttackFrame, 0), numOfBitAtkFrame) << numOfBitUid) + target,
            CharacterState.Retreat => EncodeHighResX(entity.Position.X),
            _ => 0,
        };
        block = (block << numOfBitUid) + Clamp(entity.EntityId, numOfBitUid);
        block = (block << numOfBitCardIndex) + Clamp(entity.CardIndex, numOfBitCardIndex);
        // A level below 1 is sent as 1.
        block = (block << numOfBitCardLevel) + Math.Clamp(entity.cardLevel, 1, Mask(numOfBitCardLevel));
        return (block << numOfBitDelayUpdateHp) + EncodeDelayUpdateHp(entity.delayUpdateHpFromStartFrame);
    }

    /// Of some maxima, the whole comes out a hair below one: nobody begins with a scratch.
    private const float HardlyAnything = 0.001f;

    /// Where the unit is and how it fares.
    private static int EncodeCondition(BaseGameEntity entity)
    {
        var block = Quantise(entity.EntityStat.GetHpForSnapShotData() * Mask(numOfBitHp) + HardlyAnything, numOfBitHp);
        block = (block << numOfBitXPos) + EncodeX(entity.Position.X);
        block = (block << numOfBitYPos) + EncodeY(entity.Position.Y);
        // The mask keeps other flags from spilling into the position above.
        block = (block << numOfBitAllCC) + (entity.ccFlags & maskAllCC);
        return (block << numOfBitState) + (int)entity.State;
    }

    /// <summary>
    /// Sends one of four steps: 0.12 becomes 2. The reader's table must list its values in the same
    /// order.
    /// </summary>
    private static int EncodeDelayUpdateHp(float delay) => delay < 0.05f ? 0 : delay < 0.1f ? 1 : delay < 0.15f ? 2 : 3;

    /// <summary>
    /// Any flag but zero makes the block negative, so the caller's 2 works as well as 1.
    /// </summary>
    private static int Flagged(int block, int flag)
    {
        if (flag == 0)
            return block;
        // Zero has no sign: the lowest step of y, which nobody sees, makes room for the flag.
        return -(block == 0 ? 1 << (numOfBitState + numOfBitAllCC) : block);
    }

    /// Packs custom values from the end of the array toward its middle.
    private struct CustomValueWriter(int[] data)
    {
        /// <summary>
        /// The integer being filled, and below it how many of its bits are taken.
        /// </summary>
        private int index = data.Length - 1;
        private int used;

        public void Append(int value, int bits)
        {
            if (bits == 0)
                return;
            value = Clamp(value, bits);
            // The shift is done in a long so that no high bits are lost before the mask cuts off
            // what belongs in the next integer.
            data[index] |= (int)(((long)value << used) & int.MaxValue);
            used += bits;
            if (used < numOfBitPerInt)
                return;
            used -= numOfBitPerInt;
            index--;
            // An 8-bit value with 3 bits of room leaves used at 5, so value >> 3 carries its high
            // 5 bits over. If the value fills the integer exactly, nothing more is written,
            // because the place before may hold a unit's data.
            if (used > 0)
                data[index] = value >> (bits - used);
        }
    }
}
