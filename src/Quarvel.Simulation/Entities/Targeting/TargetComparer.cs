/*
 * Sorts units by their squared distance from one source, which gives the same order as the
 * distance itself. Distances are worked out at each comparison, so nothing may move during a sort.
 */
namespace Quarvel.Simulation;

public enum SortingStyles
{
    /// <summary>
    /// Calls all units equal, which List.Sort may still reorder.
    /// </summary>
    None = 0,
    Nearest = 1,
    Farthest = 2,
}

/// Orders units by their distance from one of them.
public class TargetComparer(BaseGameEntity source, SortingStyles style) : IComparer<BaseGameEntity>
{
    public int Compare(BaseGameEntity? x, BaseGameEntity? y)
    {
        var order = source.SquareDistanceSelfToOtherEntity(x!).CompareTo(source.SquareDistanceSelfToOtherEntity(y!));
        return style switch
        {
            SortingStyles.None => 0,
            SortingStyles.Nearest => order,
            SortingStyles.Farthest => -order,
            _ => throw new ArgumentOutOfRangeException(nameof(style)),
        };
    }
}
