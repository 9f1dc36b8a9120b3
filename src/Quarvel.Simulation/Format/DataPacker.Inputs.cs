/*
 * Packs player orders and lists of card indexes into integers and unpacks them again. An order's
 * first integer holds the type in its lowest bits, with the team on top; a deployment puts unit
 * and troop ids between them and adds a second integer with frame, x and y. Decoding takes fields
 * from the low end, so the two directions must change together.
 */
using System.Numerics;

namespace Quarvel.Simulation;

public static partial class DataPacker
{
    private const int numOfBitCardInDeckIndex = 3;
    private const int numOfCardIn1int = numOfBitPerInt / numOfBitCardInDeckIndex;

    /// Positions are those of the player's scene. Nothing for an input whose numbers don't fit, such as a missing unit id.
    public static int[]? CreateInputData(UserInput input)
    {
        var head = (int)input.InputType;
        if (input.InputType is not (UserInputType.SpawnTroop or UserInputType.DeployCardInHand))
            return [head + (input.TeamId << numOfBitInputType)];
        // Ids that don't fit are refused, not clamped, because a clamped id would name another
        // unit.
        if (input is not DeployTroop deploy || !Fits(deploy.UId, numOfBitUid) || !Fits(deploy.TroopId, numOfBitTroopId))
            return null;

        // Adding works like joining bits here, as the checked ids can't run over into the next
        // field.
        head += deploy.UId << numOfBitInputType;
        head += deploy.TroopId << (numOfBitInputType + numOfBitUid);
        head += deploy.TeamId << (numOfBitInputType + numOfBitUid + numOfBitTroopId);
        // Takes the scene's offset away; decoding a snapshot adds it back.
        var position = deploy.Position - BattleConfigs.LocalCenter;
        var place = (Clamp(deploy.frameId, numOfBitFrameId) << numOfBitXPos) + EncodeX(position.X);
        return [head, (place << numOfBitYPos) + EncodeY(position.Y)];
    }

    /// In simulation coordinates. Nothing for an array that is no input.
    public static UserInput? DecocdeInputData(int[] data)
    {
        // Packed orders leave the sign bit unused, so a negative integer is refused.
        if (data.Length == 0 || data[0] < 0)
            return null;
        var rest = data[0];
        var type = (UserInputType)Take(ref rest, numOfBitInputType);
        switch (type)
        {
            case UserInputType.Retreat or UserInputType.CancelRetreat or UserInputType.Surrender:
                // What is left above the type is the team, and anything over 1 means stray bits.
                return rest <= 1 ? new UserInput(type, rest) : null;
            case UserInputType.SpawnTroop or UserInputType.DeployCardInHand:
                if (data.Length < 2 || data[1] < 0)
                    return null;
                var uid = Take(ref rest, numOfBitUid);
                var troopId = Take(ref rest, numOfBitTroopId);
                if (rest > 1)
                    return null;
                var place = data[1];
                // Packed last, y lies lowest and comes off first. After x only the frame number is
                // left in place.
                var y = DecodeY(Take(ref place, numOfBitYPos));
                var x = DecodeX(Take(ref place, numOfBitXPos), numOfBitXPos);
                var position = new Vector2(x, y);
                // Each player sends positions as seen from the own side, so those of team 1 are
                // mirrored through the map.
                return new DeployTroop(
                    type, rest, troopId, uid, rest == 1 ? BattleConfigs.MapCenterPoint - position : position, place);
            default:
                return null;
        }
    }

    public static int[] EncodeCardIndexList(List<int> cards)
    {
        // Rounds up: 11 cards need (11 + 9) / 10 = 2 integers, and an empty list needs none.
        var data = new int[(cards.Count + numOfCardIn1int - 1) / numOfCardIn1int];
        // The twelfth card, i = 11, goes into integer 1, shifted by 1 * 3 bits.
        for (var i = 0; i < cards.Count; i++)
            data[i / numOfCardIn1int] |= Clamp(cards[i], numOfBitCardInDeckIndex) << (i % numOfCardIn1int * numOfBitCardInDeckIndex);
        return data;
    }

    /// Ten entries for each integer, so the end may be padded with zeros.
    public static List<int> DecodeCardIndexList(int[] data)
    {
        var cards = new List<int>(data.Length * numOfCardIn1int);
        foreach (var packed in data)
            for (var i = 0; i < numOfCardIn1int; i++)
                cards.Add((packed >> (i * numOfBitCardInDeckIndex)) & Mask(numOfBitCardInDeckIndex));
        return cards;
    }

    /// <summary>
    /// The upper limit is included: three bits hold 0 to 7.
    /// </summary>
    private static bool Fits(int value, int bits) => value >= 0 && value <= Mask(bits);
}
