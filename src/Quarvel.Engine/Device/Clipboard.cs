namespace Quarvel.Engine;

public static class Clipboard
{
    private static string _own = "";

    /// Without a window the game only copies to itself.
    public static string Text
    {
        get => GameLoop.Draw is null ? _own : Sdl.ClipboardText;
        set
        {
            _own = value;
            if (GameLoop.Draw is not null) Sdl.ClipboardText = value;
        }
    }
}
