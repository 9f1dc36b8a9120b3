using System.Text;

namespace Quarvel.Engine;

/// The keys that the game knows, and the mouse's other button.
public enum Key { Escape, Left, Right, Up, Down, Space, Enter, Backspace, Delete, Home, End, PageUp, PageDown, Shift, Control, A, B, C, D, S, V, X, Z, MouseRight }

/// The keyboard. The host feeds it before each frame.
public static class Keys
{
    private static readonly int Count = Enum.GetValues<Key>().Length;
    private static readonly PerRun<Keyboard> Own = new(() => new());

    private static bool[] Fed => Own.Value.Fed;
    private static bool[] Now => Own.Value.Now;
    private static bool[] Before => Own.Value.Before;
    private static bool[] Used => Own.Value.Used;
    private static float[] Held => Own.Value.Held;
    private static StringBuilder FedText => Own.Value.FedText;

    public static bool IsDown(Key key) => Now[(int)key];
    public static bool WasPressed(Key key) => Now[(int)key] && !Before[(int)key];
    public static bool WasReleased(Key key) => !Now[(int)key] && Before[(int)key];

    /// At the press and then again and again while it is held, as in writing.
    public static bool Beats(Key key)
    {
        var (held, step) = (Held[(int)key], Time.UnscaledDelta);
        return WasPressed(key) || (IsDown(key) && held > 0.4f && (int)(held * 25) != (int)((held - step) * 25));
    }

    /// Any of them is down, or something is being written.
    internal static bool AreUsed => Typed != "" || AreComposing || Now.Contains(true);

    /// Nobody else hears of this press.
    public static void Use(Key key) => Used[(int)key] = true;

    /// The player asks to go back a step.
    public static bool Back => WasReleased(Key.Escape);

    /// What was written in this frame.
    public static string Typed => Own.Value.Typed;

    public static void Feed(Key key, bool down) => Fed[(int)key] = down;

    public static void FeedText(char letter)
    {
        if (!char.IsControl(letter)) FedText.Append(letter);
    }

    /// What an input method is still putting together, to be shown at the caret.
    public static string Composition => Own.Value.Composition;

    /// The keys belong to the input method, the stroke that ends its work too.
    public static bool AreComposing { get => Own.Value.AreComposing; private set => Own.Value.AreComposing = value; }

    public static void FeedComposition(string text) => Own.Value.FedComposition = text;

    internal static void Run()
    {
        var own = Own.Value;
        AreComposing = own.Composition != "" || own.FedComposition != "";
        own.Composition = own.FedComposition;
        for (var i = 0; i < Count; i++)
        {
            Before[i] = Now[i] && !Used[i];
            Now[i] = Fed[i] && !Used[i];
            Used[i] &= Fed[i];
            Held[i] = Now[i] && Before[i] ? Held[i] + Time.UnscaledDelta : 0;
        }
        Own.Value.Typed = FedText.Length == 0 ? "" : FedText.ToString();
        FedText.Clear();
    }

    private sealed class Keyboard
    {
        public readonly bool[] Fed = new bool[Count], Now = new bool[Count], Before = new bool[Count], Used = new bool[Count];
        public readonly float[] Held = new float[Count];
        public readonly StringBuilder FedText = new();
        public string Typed = "", Composition = "", FedComposition = "";
        public bool AreComposing;
    }
}
