using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quarvel.Engine;

/// Two-dimensional arrays as a list of rows.
public sealed class GridConverter<T> : JsonConverter<T[,]>
{
    public override T[,] Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var rows = JsonSerializer.Deserialize<T[]?[]>(ref reader, options)!;
        var grid = new T[rows.Length, rows is [{ } first, ..] ? first.Length : 0];
        for (var y = 0; y < rows.Length; y++)
        {
            if (rows[y] is not { } row || row.Length != grid.GetLength(1)) throw new JsonException($"Row {y} is not as long as the first.");
            for (var x = 0; x < row.Length; x++) grid[y, x] = row[x];
        }
        return grid;
    }

    public override void Write(Utf8JsonWriter writer, T[,] grid, JsonSerializerOptions options)
    {
        writer.WriteStartArray();
        for (var y = 0; y < grid.GetLength(0); y++)
        {
            writer.WriteStartArray();
            for (var x = 0; x < grid.GetLength(1); x++) JsonSerializer.Serialize(writer, grid[y, x], options);
            writer.WriteEndArray();
        }
        writer.WriteEndArray();
    }
}
