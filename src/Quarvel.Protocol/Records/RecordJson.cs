using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Quarvel.Simulation;

namespace Quarvel.Protocol;

/// The one form of all records between client and server: exact member names, enums as numbers, no missing texts.
public static class RecordJson
{
    private const int PieceLength = 8000;

    private static readonly JsonSerializerOptions Format = new()
    {
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { SheetReader.KeepDefaultsForNull } },
    };

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, Format);

    /// Null only for the text "null"; throws a JsonException at damaged ones.
    public static T? Read<T>(string json) => JsonSerializer.Deserialize<T>(json, Format);

    /// Long lists travel in pieces.
    public static string[] WritePieces<T>(T record) => [.. Write(record).Chunk(PieceLength).Select(piece => new string(piece))];
}
