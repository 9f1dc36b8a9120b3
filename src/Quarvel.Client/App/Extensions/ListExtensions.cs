/*
 * Shows a list of TFrom as a list of TTo without copying it. CastedList passes its calls on to the
 * list it wraps, so a change through either is seen in both, and To and From cast the items on
 * their way out and in.
 */
using System.Collections;

namespace Quarvel.Client.App;

public static class ListExtensions
{
    /// The same list, seen as one of another type.
    public static IList<TTo> CastList<TTo, TFrom>(this IList<TFrom> list) => new CastedList<TTo, TFrom>(list);
}

public sealed class CastedList<TTo, TFrom>(IList<TFrom> list) : IList<TTo>
{
    public int Count => list.Count;
    public bool IsReadOnly => list.IsReadOnly;

    public TTo this[int index]
    {
        get => To(list[index]);
        set => list[index] = From(value);
    }

    public void Add(TTo item) => list.Add(From(item));
    public void Insert(int index, TTo item) => list.Insert(index, From(item));
    public bool Remove(TTo item) => list.Remove(From(item));
    public void RemoveAt(int index) => list.RemoveAt(index);
    public void Clear() => list.Clear();
    /// <summary>
    /// An item that isn't a TFrom throws here instead of giving false.
    /// </summary>
    public bool Contains(TTo item) => list.Contains(From(item));
    public int IndexOf(TTo item) => list.IndexOf(From(item));

    public void CopyTo(TTo[] array, int arrayIndex)
    {
        foreach (var item in this) array[arrayIndex++] = item;
    }

    public IEnumerator<TTo> GetEnumerator() => list.Select(To).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// The step through object lets two unrelated types compile. It converts no numbers: an int
    /// read as a long throws InvalidCastException.
    /// </summary>
    private static TTo To(TFrom item) => (TTo)(object?)item!;
    private static TFrom From(TTo item) => (TFrom)(object?)item!;
}
