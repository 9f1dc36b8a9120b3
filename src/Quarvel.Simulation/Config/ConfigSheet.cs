namespace Quarvel.Simulation;

/// A table of rows that designers edit; its order of rows counts.
public abstract class ConfigSheet
{
    public string SheetName { get; set; } = "";
    public string WorksheetName { get; set; } = "";

    internal abstract Array Rows { get; }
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

    internal override Array Rows => rows;
    internal override void ReadRows(string json) => rows = SheetReader.ReadRows<TRow>(json);
}
