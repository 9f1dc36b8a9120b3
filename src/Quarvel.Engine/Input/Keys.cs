using System.Text;

namespace Quarvel.Engine;

/// <summary>The keys that the game knows, and the mouse's other button.</summary>
public enum Key { Escape, Left, Right, Up, Down, Space, Enter, Backspace, Delete, Home, End, Shift, Control, A, B, C, D, S, V, X, Z, MouseRight }

/// <summary>The keyboard. The host feeds it before each frame.</summary>
public static class Keys
{
    private static readonly int Count = Enum.GetValues<Key>().Length;
    private static readonly bool[] Fed = new bool[Count], Now = new bool[Count], Before = new bool[Count];
    private static readonly StringBuilder FedText = new();

    public static bool IsDown(Key key) => Now[(int)key];
    public static bool WasPressed(Key key) => Now[(int)key] && !Before[(int)key];
    public static bool WasReleased(Key key) => !Now[(int)key] && Before[(int)key];

    /// <summary>The player asks to go back a step.</summary>
    public static bool Back => WasReleased(Key.Escape);

    /// <summary>What was written in this frame.</summary>
    public static string Typed { get; private set; } = "";

    public static void Feed(Key key, bool down) => Fed[(int)key] = down;

    public static void FeedText(char letter)
    {
        if (!char.IsControl(letter)) FedText.Append(letter);
    }

    internal static void Run()
    {
        Now.CopyTo(Before, 0);
        Fed.CopyTo(Now, 0);
        Typed = FedText.Length == 0 ? "" : FedText.ToString();
        FedText.Clear();
    }

    internal static void Reset()
    {
        Array.Clear(Fed);
        Array.Clear(Now);
        Array.Clear(Before);
        Typed = "";
        FedText.Clear();
    }
}
