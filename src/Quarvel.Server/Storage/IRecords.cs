namespace Quarvel.Server;

/// Where records lie: a file or a database.
internal interface IRecords : IDisposable
{
    /// Null when there is none.
    Task<StoredRecord?> Read(string id);

    /// Writes all or fails with all. A change whose record has moved on since it was read is refused: its place in the answer is false. No id comes twice.
    Task<bool[]> Write(IReadOnlyList<StoredRecord> changes);

    /// The next ones after that id, in an order of the store's own; none at the end.
    Task<IReadOnlyList<StoredRecord>> ReadAfter(string id);

    /// False when it has moved on since it was read. Whoever still has it in mind writes it anew.
    Task<bool> Remove(StoredRecord record);
}

/// `Version` counts the writes of a record.
internal readonly record struct StoredRecord(string Id, long Version, byte[] Data);
