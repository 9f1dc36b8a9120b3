namespace Quarvel.Simulation;

/// A table of rows that designers edit; the order of its rows counts.
public abstract class ConfigSheet
{
    public string SheetName { get; set; } = "";
    public string WorksheetName { get; set; } = "";

    /// Where its file lies in the data folder.
    internal virtual string Folder => "sheets";

    internal virtual string FileName => GetType().Name;

    internal abstract void ReadRows(string json);
}

public abstract class ConfigSheet<TRow> : ConfigSheet
{
    private TRow[] rows = [];

    public TRow[] dataArray
    {
        get => rows;
        set => rows = value ?? [];
    }

    internal override void ReadRows(string json) => rows = SheetReader.ReadRows<TRow>(json);
}
