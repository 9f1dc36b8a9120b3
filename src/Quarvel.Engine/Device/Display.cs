using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Quarvel.Engine;

/// The window: runs the game's frames, draws them and reads the player's fingers, mouse and keys.
public sealed class Display : Game
{
    /// Width to height that the game is made for; beyond them black bars fill the window.
    private const float Narrowest = 0.46f, Widest = 0.75f;

    private static bool _hasOpened;

    private readonly GraphicsDeviceManager _graphics;
    private readonly Stopwatch _clock = new();
    private ScreenPainter _painter = null!;
    private Hands _hands = null!;
    private bool _paused, _isOpen;
    private Box? _caret;
    private double _last;

    static Display() => Sdl.Prepare();

    /// `size`: Without one the window suits the screen.
    public Display(string title, (int Width, int Height)? size = null)
    {
        // Otherwise it would play on where nobody sees it.
        if (!Sdl.HasScreen) throw new PlatformNotSupportedException(Trouble);
        var (width, height) = size ?? FittingSize();
        _graphics = new(this)
        {
            PreferredBackBufferWidth = width, PreferredBackBufferHeight = height,
            PreferredDepthStencilFormat = DepthFormat.None,
            GraphicsProfile = GraphicsProfile.HiDef,
        };
        IsMouseVisible = true;
        IsFixedTimeStep = false;
        InactiveSleepTime = TimeSpan.Zero;
        Window.Title = title;
        Window.AllowUserResizing = true;
    }

    /// Why there is no window, in a sentence for the player; null from when there was one.
    public static string? Trouble => _hasOpened ? null : Sdl.HasScreen
        ? "This computer can't draw the game, which needs OpenGL 3: a new driver for the graphics card may help."
        : "There is no display here on which the game could open its window.";

    /// In a box of the system that needs no window of the game's own. Returns when it was read.
    public static void ShowMessage(string title, string text) => Sdl.ShowMessage(title, text);

    /// The window takes it on as soon as it is drawn.
    public Task<Texture>? Icon { get; set; }

    protected override void LoadContent()
    {
        _painter = new(GraphicsDevice);
        var (adapter, mode) = (GraphicsDevice.Adapter, GraphicsDevice.Adapter.CurrentDisplayMode);
        (Device.Graphics, Device.Screen) = (adapter.Description, (mode.Width, mode.Height));
        Device.Resize = Resize;
        _hands = new(ToGame);
        Window.TextInput += (_, letter) => Keys.FeedText(letter.Character);
        TextInput.Editing += Write;
        Sdl.Write(false);
        GameLoop.Draw = DrawGame;
        Speaker.Open();
        _clock.Start();
    }

    protected override void Draw(GameTime time)
    {
        if (!_isOpen)
        {
            // The new window has its size only after something was shown in it.
            GraphicsDevice.Clear(Microsoft.Xna.Framework.Color.Black);
            _isOpen = _hasOpened = true;
            return;
        }
        Rest();
        var paused = Sdl.IsMinimised(Window.Handle);
        if (paused != _paused)
        {
            GameLoop.Pause(_paused = paused);
            Speaker.Silence(paused);
        }
        if (Icon is { IsCompletedSuccessfully: true })
        {
            Sdl.SetIcon(Window.Handle, Icon.Result);
            Icon = null;
        }
        _hands.Feed();
        Camera.Aspect = (float)Area.Width / Area.Height;
        var now = _clock.Elapsed.TotalSeconds;
        var passed = now - _last;
        _last = now;
        GameLoop.Frame((float)passed);
        Device.WorkTime = _clock.Elapsed.TotalSeconds - now;
        if (Device.IsQuitting) Exit();
    }

    protected override void OnExiting(object sender, ExitingEventArgs args)
    {
        GameLoop.Quit();
        GameLoop.Draw = null;
        TextInput.Editing -= Write;
        base.OnExiting(sender, args);
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing) _painter?.Dispose();
        base.Dispose(disposing);
    }

    private void Resize(int width, int height)
    {
        (_graphics.PreferredBackBufferWidth, _graphics.PreferredBackBufferHeight) = (width, height);
        _graphics.ApplyChanges();
    }

    private static (int Width, int Height) FittingSize()
    {
        var room = GraphicsAdapter.DefaultAdapter.CurrentDisplayMode.Height;
        var height = Math.Clamp(960, room * 6 / 10, room * 9 / 10);
        return (height * 9 / 16, height);
    }

    /// The part of the window that shows the game.
    private Rectangle Area
    {
        get
        {
            var (width, height) = (GraphicsDevice.PresentationParameters.BackBufferWidth, GraphicsDevice.PresentationParameters.BackBufferHeight);
            var shown = (Width: Math.Min(width, (int)(height * Widest)), Height: Math.Min(height, (int)(width / Narrowest)));
            return new((width - shown.Width) / 2, (height - shown.Height) / 2, Math.Max(1, shown.Width), Math.Max(1, shown.Height));
        }
    }

    private System.Numerics.Vector2 ToGame(System.Numerics.Vector2 inWindow)
    {
        var (area, screen) = (Area, GraphicsDevice.PresentationParameters);
        return new((inWindow.X * screen.BackBufferWidth - area.X) / area.Width, 1 - (inWindow.Y * screen.BackBufferHeight - area.Y) / area.Height);
    }

    /// `caret`: In the game's picture, from (0, 0) to (1, 1); null when the writing is over.
    private void Write(Box? caret)
    {
        if (caret is { } at && caret != _caret)
        {
            var (area, window, screen) = (Area, Window.ClientBounds, GraphicsDevice.PresentationParameters);
            var (wide, high) = ((float)window.Width / screen.BackBufferWidth, (float)window.Height / screen.BackBufferHeight);
            Sdl.PlaceCandidates((int)((area.X + at.Min.X * area.Width) * wide), (int)((area.Y + (1 - at.Max.Y) * area.Height) * high),
                (int)(at.Width * area.Width * wide) + 1, (int)(at.Height * area.Height * high) + 1);
        }
        if (_caret is null != caret is null) Sdl.Write(caret is not null);
        _caret = caret;
    }

    private void DrawGame()
    {
        if (_paused) return;
        _painter.Begin(Area);
        DrawOrder.Draw(_painter);
        _painter.End();
        Screenshot.Take(GraphicsDevice, Area);
    }

    /// Where the screen's own rhythm doesn't hold the game back, the frame rate does. The spare millisecond keeps the two from beating.
    private void Rest()
    {
        var rate = _paused ? 10 : Device.FrameRate;
        var left = _last + 1.0 / rate - 0.001 - _clock.Elapsed.TotalSeconds;
        if (left > 0) Thread.Sleep(TimeSpan.FromSeconds(left));
    }
}
