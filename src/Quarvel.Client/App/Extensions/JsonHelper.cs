/*
 * Reads a list from JSON, empty where the reader gives null.
 */
namespace Quarvel.Client.App;

public static class JsonHelper
{
    public static List<T> getJsonArray<T>(string json) => RecordJson.Read<List<T>>(json) ?? [];
}
