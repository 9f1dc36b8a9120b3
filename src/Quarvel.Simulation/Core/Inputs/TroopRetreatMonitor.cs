/*
 * Tracks the troops of one retreat. OnStartRetreat raises the flag and empties the list, so
 * callers must add the troops after it; OnUpdate then drops each troop whose removeAtFrame has
 * passed and lowers the flag with the last one.
 */
namespace Quarvel.Simulation;

/// Follows one side's retreat until its last unit is home.
public class TroopRetreatMonitor
{
    public bool isRetreating { get; set; }
    public List<BaseGameEntity> retreatingTroops { get; } = [];

    public void OnStartRetreat()
    {
        isRetreating = true;
        retreatingTroops.Clear();
    }

    public void OnCancelRetreat()
    {
        isRetreating = false;
        retreatingTroops.Clear();
    }

    public void OnUpdate(int curFrameId)
    {
        if (!isRetreating)
            return;
        // Runs backwards because RemoveAt shifts the later entries.
        for (var i = retreatingTroops.Count - 1; i >= 0; i--)
        {
            var removeAt = retreatingTroops[i].removeAtFrame;
            // Zero or less means that no removal frame is set. With removeAtFrame 50 the troop
            // stays through frame 50 and leaves in frame 51.
            if (removeAt <= 0 || removeAt >= curFrameId)
                continue;
            retreatingTroops.RemoveAt(i);
            if (retreatingTroops.Count == 0)
                isRetreating = false;
        }
    }
}
