/*
 * Groups formation rows by formation id, so that a unit's offset is found by formation and place.
 * InitData has to run before GetOffsetData can find anything. A place is the position of a row
 * among those of its formation, counted from 0 in sheet order.
 */
using System.Numerics;

namespace Quarvel.Simulation;

public sealed class SpawnFormationHelper
{
    private readonly Dictionary<int, List<Vector2>> formId_indexOffsetData = [];

    public void InitData(SpawnFormationConfigData[] rows)
    {
        // Without this, a second load would append its offsets behind the old ones.
        formId_indexOffsetData.Clear();
        foreach (var row in rows)
        {
            if (!formId_indexOffsetData.TryGetValue(row.Formationid, out var offsets))
                formId_indexOffsetData[row.Formationid] = offsets = [];
            // The row's own Index is not read: moving rows in the sheet moves the places.
            offsets.Add(new(row.Offsetx, row.Offsety));
        }
    }

    /// The point itself for a formation or a place in it that the sheet lacks.
    public Vector2 GetOffsetData(int formationId, int position) =>
        formId_indexOffsetData.TryGetValue(formationId, out var offsets) && position >= 0 && position < offsets.Count
            ? offsets[position]
            : Vector2.Zero;
}
