/*
 * Brings a list up to the number of data by making scene objects from a template and handing over
 * their T component. Both public methods work out the shortfall and leave the rest to Make.
 */
using System.Numerics;

namespace Quarvel.Client.App;

public static class GameobjectExtensions
{
    /// Makes as many more of the template as there are data without an item.
    public static void AddMissingItemToList<T>(ref List<T> srcList, int dataItemCount, Func<SceneObject> template, RectTransform container, Vector3 scale) where T : Component =>
        srcList.AddRange(Make<T>(dataItemCount - srcList.Count, template, container, scale));

    public static void AddMissingItemToList<T>(int uiCount, int dataItemCount, Func<SceneObject> template, RectTransform container, out List<T> listItem, Vector3 scale) where T : Component =>
        listItem = [.. Make<T>(dataItemCount - uiCount, template, container, scale)];

    /// <summary>
    /// Runs while the caller's list takes the items; a count of 0 or less makes none.
    /// </summary>
    private static IEnumerable<T> Make<T>(int count, Func<SceneObject> template, RectTransform container, Vector3 scale) where T : Component
    {
        for (; count > 0; count--)
        {
            var item = template().Enter(container.Owner);
            item.RectTransform.SetParentAndResetTransform(container);
            // Has to follow the reset, which sets the scale to 1.
            item.Transform.LocalScale = scale;
            yield return item.Get<T>() ?? throw new InvalidOperationException($"{item.Name} has no {typeof(T).Name}.");
        }
    }
}
