/*
 * Derives touch, hold and release from the pointer; Update must work out the release before it
 * overwrites the stored hold.
 */
namespace Quarvel.Client.Battle;

public sealed class EngineInputService(InputContext input) : IInputService
{
    private readonly int[] troopCount = new int[2];
    private bool _isReleased;

    public bool IsTouch => Pointer.IsDown;
    public bool IsReleased() => _isReleased;
    public bool IsTouchDown() => Pointer.WasPressed;
    public bool IsTouchHold() => input.isMouseHolding;

    public void Update(float dt)
    {
        if (GameArea.IsPointerOverGUI()) return;
        var isDown = Pointer.IsDown;
        _isReleased = !isDown && input.isMouseHolding;
        input.isMouseHolding = isDown;
    }

    public void DispatchInputEvent(InputFilterData inputFilterData) => MessageBus.Publish(inputFilterData);
    /// <summary>
    /// The team shows in the parity: team 0 gets 2, 4, 6 and team 1 gets 3, 5, 7.
    /// </summary>
    public int GetUid(int teamId) => teamId + 2 * ++troopCount[teamId];
}
