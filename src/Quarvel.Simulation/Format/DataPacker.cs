namespace Quarvel.Simulation;

/// The battle's wire format: snapshots to the players, inputs from them, each an array of integers.
/// An integer carries 31 bits; the sign of a block is one flag more.
public static partial class DataPacker
{
    public const int numOfBitPerInt = 31;
    public const int numOfCardInHand = 4;

    /// Units of one side: their ids must fit eight bits together with those of the map's objects.
    public const int troopCountThreshold = (1 << (numOfBitUid - 1)) - 12;

    public const int DataRangeFoHeroCooldown = 7;
    public const int DataRangeFoHeroSkillCooldown = 7;
    public const int maskAllCC = 31;

    private const int numOfBitFrameId = 11;
    private const int numOfBitDataType = 4;
    private const int numOfBitInputType = 3;
    private const int numOfBitState = 3;
    private const int numOfBitHp = 8;
    private const int numOfBitUid = 8;
    private const int numOfBitCardIndex = 7;
    private const int numOfBitTroopId = 12;
    private const int numOfBitCardLevel = 4;
    private const int numOfBitAtkFrame = 2;
    private const int numOfBitMana = 4;
    private const int numOfBitXPos = 7;
    private const int numOfBitHighResXPos = 10;
    private const int numOfBitYPos = 8;
    private const int numOfBitAllCC = 5;
    private const int numOfBitCardIndexInHand = 4;
    private const int numOfBitDelayUpdateHp = 2;
    private const int numOfBitHeroCooldown = 3;

    private const int HeaderLength = 3;
    private const int EmptyHandSlot = 15;

    private static readonly int[] numOfBitCustomValue = [0, 1, 4, 8];
    private static readonly float[] delayUpdateHpCodeToValue = [0.05f, 0.1f, 0.15f, 0.18f];

    public static DataType GetTypeOfData(int firstInteger) => (DataType)(firstInteger & Mask(numOfBitDataType));

    private static int Mask(int bits) => (1 << bits) - 1;

    private static int Clamp(int value, int bits) => Math.Clamp(value, 0, Mask(bits));

    private static int EncodeX(float x) =>
        Quantise(MathF.Round((x + BattleConfigs.OFFSET_X) * BattleConfigs.reverseWidth * Mask(numOfBitXPos)), numOfBitXPos);

    private static int EncodeY(float y) =>
        Quantise(MathF.Round((y + BattleConfigs.OFFSET_Y) * BattleConfigs.reverseHeight * Mask(numOfBitYPos)), numOfBitYPos);

    private static int EncodeHighResX(float x) =>
        Quantise(MathF.Floor((x + BattleConfigs.OFFSET_X) * BattleConfigs.reverseWidth * Mask(numOfBitHighResXPos)), numOfBitHighResXPos);

    private static float DecodeX(int code, int bits) => code * (1f / Mask(bits)) * BattleConfigs.OFFSET_X * 2 - BattleConfigs.OFFSET_X;

    private static float DecodeY(int code) => code * (1f / Mask(numOfBitYPos)) * BattleConfigs.OFFSET_Y * 2 - BattleConfigs.OFFSET_Y;

    /// Clamped before the conversion, so that a wild number cannot spill into the next field.
    private static int Quantise(float value, int bits) => (int)Math.Clamp(value, 0, Mask(bits));

    /// Fields are read from the low end, in the reverse order of writing.
    private static int Take(ref int block, int bits)
    {
        var value = block & Mask(bits);
        block >>= bits;
        return value;
    }
}
