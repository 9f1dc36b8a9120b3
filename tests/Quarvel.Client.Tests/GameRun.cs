using Quarvel.Engine;

namespace Quarvel.Client.Tests;

/// The real game without a window, from its first frame on.
public sealed class GameRun : IDisposable
{
    public List<string> Log { get; } = [];
    public List<string> Errors { get; } = [];

    public GameRun(bool start = true)
    {
        QuarvelGame.Reset();
        Engine.Log.Written += Hear;
        DeviceLanguage.Current = DeviceLanguage.Of("en-US");
        if (!start) return;
        QuarvelGame.Start(new());
        Frames(3);
    }

    public GameSingleton Game => GameSingleton.Instance;
    public GameConfigManager Config => Game.GameConfigManager;

    public void Frames(int count)
    {
        for (; count > 0; count--) GameLoop.Frame(1 / 60f);
    }

    public void Seconds(float seconds) => Frames((int)MathF.Ceiling(seconds * 60));

    /// Until the workers have made all sounds.
    public void LoadAll()
    {
        for (var tries = 0; tries < 1000 && !Log.Exists(line => line.EndsWith("All sound loaded")); tries++)
        {
            Frames(1);
            Thread.Sleep(1);
        }
    }

    /// A battle's scene comes when workers have made what it shows.
    public void Load(SceneName scene)
    {
        MessageBus.Publish(new LoadSceneEvent(scene));
        Frames(1);
        for (var tries = 0; tries < 5000 && Scenes.Running.Name != scene.ToString(); tries++)
        {
            Thread.Sleep(1);
            Frames(1);
        }
    }

    /// All messages of a type, as they come.
    public static List<T> Listen<T>()
    {
        var heard = new List<T>();
        MessageBus.Subscribe<T>(heard.Add);
        return heard;
    }

    public void Dispose()
    {
        Engine.Log.Written -= Hear;
        QuarvelGame.Reset();
        Resources.Register<AudioClip>("SFX/Sound/", _ => null);
    }

    private void Hear(string text, bool isError)
    {
        Log.Add(text);
        if (isError) Errors.Add(text);
    }
}
