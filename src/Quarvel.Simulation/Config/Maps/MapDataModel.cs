using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quarvel.Simulation;

/// A map as the server sends it; maps are counted from 1.
public sealed class MapDataModel
{
    public int mapId { get; set; }

    [JsonConverter(typeof(GridConverter))]
    public int[,] data { get; set; } = new int[0, 0];

    /// A grid that no battle could be played on comes out empty.
    private sealed class GridConverter : JsonConverter<int[,]>
    {
        public override int[,] Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            using var grid = JsonDocument.ParseValue(ref reader);
            return RawMap.Read(grid.RootElement.GetRawText()) ?? new int[0, 0];
        }

        public override void Write(Utf8JsonWriter writer, int[,] grid, JsonSerializerOptions options) =>
            writer.WriteRawValue(RawMap.ToJson(grid));
    }
}
