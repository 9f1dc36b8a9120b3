using System.Text.Json;

namespace Quarvel.Client.App;

public static class JsonHelper
{
    public static List<T> getJsonArray<T>(string json) => JsonSerializer.Deserialize<List<T>>(json) ?? [];
}
