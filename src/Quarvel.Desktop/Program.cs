using Quarvel.Art.Interface;
using Quarvel.Client;
using Quarvel.Client.App;
using Quarvel.Client.DevTools;
using Quarvel.Client.Tutorial;
using Quarvel.Desktop;
using Quarvel.Desktop.TestScenes;
using Quarvel.Engine;

if (args is [ServerProgram.Option]) return ServerProgram.Run();

Options options;
try
{
    options = Options.Read(args);
    DataFolder.Open(options.Data);
}
catch (FormatException wrong)
{
    return GiveUp($"{wrong.Message}\n{Options.Help}");
}
catch (IOException failure)
{
    return GiveUp(failure.Message);
}

FreedMemory.Settle();
// Pictures keep a worker for each core busy; the network and the server inside need others at once.
ThreadPool.SetMinThreads(2 * Environment.ProcessorCount, 2 * Environment.ProcessorCount);
Opening.Show();
var testScenes = TestScenes.Register(typeof(Options).Assembly);
ScriptCommands.Add("deploy", SkillsScene.Deploy);
ScriptCommands.Add("measure", FrameMeter.Measure);
// Finished sounds and pictures are the same for every player of this machine.
var cache = Path.Combine(DataFolder.Default, "cache");
var needsServer = options is { Server: null, Scene: null or DummyLobbyTemplate.Scene or ServicesScene.Name };
using var server = needsServer && options.Script is not null ? new ServerInside(options.Developer) : null;
if (needsServer && server is null) SharedServer.Keep();
var steps = new ServerSteps(server);
ScriptCommands.Add("pass", steps.Pass);
ScriptCommands.Add("leave", steps.Leave);
ScriptCommands.Add("unplug", steps.Fail);
QuarvelGame.Start(new GameOptions(
    ServerInside: options.Server is null,
    ServerAddress: (options.ChoosesServer ? null : options.Server) ?? server?.Address.ToString() ?? "127.0.0.1",
    LooksForServer: !options.ChoosesServer,
    SoundFolder: Path.Combine(cache, "sounds"),
    PictureFolder: Path.Combine(cache, "pictures")));
// A script says itself when it wants to learn.
TutorialViewController.skipTut = options is not { Script: null, Scene: null };
if (options.Developer)
{
    GameConfigDatabase.Instance.GameConfigDatabaseRef.platformData.devBranch = true;
    _ = ErrorStrip.Instance;
    _ = TestConfigMono.Instance;
}
if (options.Scene is { } scene)
{
    if (!Scenes.Has(scene)) return GiveUp($"There is no scene {scene}. Test scenes: {string.Join(", ", testScenes)}");
    Scenes.Load(scene);
}

try
{
    using var display = new Display("Quarvel", options.Size) { Icon = Task.Run(() => Logo.Icon(64).ToSprite().Texture) };
    var script = options.Script is { } file ? ScriptPlayer.PlayFile(file, whenOver: Device.Quit) : null;
    display.Run();
    return script switch
    {
        null or { IsOver: true, Failure: null } => 0,
        { HeardError: true } => 3,
        _ => 1,
    };
}
catch (Exception failure) when (Display.Trouble is { } why)
{
    // It may be the game's own fault.
    if (failure is not PlatformNotSupportedException) Log.Info(failure.ToString());
    return GiveUp(why);
}

// Whoever started the game by a double click has no terminal to read in, and nobody reads what a script does.
int GiveUp(string why)
{
    Console.Error.WriteLine(why);
    if (Console.IsErrorRedirected && !args.Contains("--script")) Display.ShowMessage("Quarvel", why);
    return 2;
}
