using Quarvel.Desktop;
using Quarvel.Desktop.TestScenes;
using Quarvel.Engine;

Options options;
try
{
    options = Options.Read(args);
}
catch (FormatException wrong)
{
    Console.Error.WriteLine($"{wrong.Message}\n{Options.Help}");
    return 2;
}

SpritesScene.Register();
DrawingScene.Register();
TextScene.Register();
Scenes.Load(options.Scene ?? "sprites");

using var display = new Display("Quarvel", options.Width, options.Height);
display.Run();
return 0;
