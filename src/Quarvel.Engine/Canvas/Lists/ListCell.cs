namespace Quarvel.Engine;

/// A row of a list. The same object shows other rows after it scrolled away.
public class ListCell : Component
{
    public int DataIndex { get; internal set; }

    /// What built it.
    internal Func<SceneObject?>? Template { get; set; }

    /// Shows its data again, because they may have changed.
    public virtual void RefreshCellView() { }
}
