namespace Quarvel.Client.DevTools;

/// Where types of the game's own could be written for the line as they are. All of them travel as records, so nothing is written here.
public static class CustomStream
{
    public static byte[]? SerializeCardConfig(object row) => null;
    public static object? DeserializeCardConfig(byte[] bytes) => null;
    public static byte[]? SerializeCards(object cards) => null;
    public static object? DeserializeCards(byte[] bytes) => null;
    public static byte[]? SerializeDesk(object deck) => null;
    public static object? DeserializeDesk(byte[] bytes) => null;
}
