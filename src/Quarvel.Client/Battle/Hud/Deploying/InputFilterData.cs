using System.Numerics;

namespace Quarvel.Client.Battle;

public enum InputStatus { MouseFree, MouseDown, MouseHold, MouseUp }

/// What the player is about to do, from the touch of a card to the finished input.
public sealed class InputFilterData
{
    public InputStatus status;
    public bool haveSnapshot = true;
    public UserInputType InputType;

    // The card; −1 for none, since 0 is a hero
    public int slotIDSelecting = -1;
    public int troopIdSelecting = -1;
    public int[]? troopUid;
    public TroopType troopType;
    public float troopAttackRange;
    public float troopViewRange;
    public float troopBuildableRange;
    public float troopCollisionRadius;
    public CardConfigData? cardData;

    // The finger, and where the card would land
    public bool isPositionInBattlefield;
    public bool isPositionInBattlefieldMargin;
    public Vector2 currentKeyPosition;
    public Vector2 validatedPosition;
    public Vector2 keyUpPosition;
    public float timeHoldTouch;
    public CardPreview? cardPreview;
    public int teamId;

    public override string ToString() =>
        $">>Input filter data>>>>> inputType {InputType} slotIdSelected {slotIDSelecting} troopIdSelected {troopIdSelecting} uid {troopUid?.FirstOrDefault()} teamId {teamId}";
}
