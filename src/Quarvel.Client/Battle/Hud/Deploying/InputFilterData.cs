using System.Numerics;

namespace Quarvel.Client.Battle;

/// What the player is about to do, from the touch of a card to the finished input.
public sealed class InputFilterData
{
    public UserInputType InputType;

    // The card; −1 for none, since 0 is a hero
    public int slotIDSelecting = -1;
    public int troopIdSelecting = -1;
    public int[]? troopUid;
    public TroopType troopType;
    public float troopViewRange;
    public float troopBuildableRange;
    public float troopCollisionRadius;
    public CardConfigData? cardData;

    // The finger, and where the card would land
    public Vector2 currentKeyPosition;
    public Vector2 validatedPosition;
    public Vector2 keyUpPosition;
    public CardPreview? cardPreview;
    public int teamId;

    public override string ToString() =>
        $">>Input filter data>>>>> inputType {InputType} slotIdSelected {slotIDSelecting} troopIdSelected {troopIdSelecting} uid {troopUid?.FirstOrDefault()} teamId {teamId}";
}
