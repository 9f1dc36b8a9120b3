namespace Quarvel.Engine;

/// <summary>A row of a list. The same object shows other rows after it scrolled away.</summary>
public class ListCell : Component
{
    public int DataIndex { get; internal set; }

    /// <summary>Shows its data again, because they may have changed.</summary>
    public virtual void RefreshCellView() { }
}
