/*
 * Travels by ref through the modifiers, which can change Value but not the sender or time.
 */
namespace Quarvel.Simulation;

/// One hit.
public struct DamageData(int fromUid, float damage, float elapsedTimeFromStartOfFrame)
{
    public readonly int FromUid = fromUid;
    public float Value = damage;
    public readonly float elapsedTimeFromStartOfFrame = elapsedTimeFromStartOfFrame;
}
