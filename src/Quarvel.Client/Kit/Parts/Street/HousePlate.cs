namespace Quarvel.Client.Kit;

/// Blue enamel with the number of the player's house, which is his level.
public sealed class HousePlate : Component
{
    public SetTextBlock Level { get; private set; } = null!;
    public SetTextBlock Name { get; private set; } = null!;
    public CustomProgressBar Experience { get; private set; } = null!;
    public Button Button { get; private set; } = null!;

    internal HousePlate Make(float width)
    {
        var plate = Owner.Face("House");
        Button = Owner.Add<Button>();
        Button.Picture = plate;
        Owner.Add<GameButtonFXPunch>();
        Owner.Add<App.GameButtonSound>();
        Level = Owner.Text("Level", 34, 33, 48, 56, Letters.OnSign with { Size = 34 }).Block();
        Name = Owner.Text("Name", (73 + width - 14) / 2, 39, width - 87, 32, Letters.OnSign with { Size = 22, Align = TextAlign.Left }).AsWritten().Block();
        Experience = Owner.Tube("Experience", (73 + width - 16) / 2, 17, width - 89, 10);
        Experience.SetNormal(0, 1, ProgressType.Percent, ProgressBarType.Linear);
        return this;
    }

    public void Show(string name, int level, float progress)
    {
        Level.Set($"{level}");
        Name.Set(name);
        Experience.SetNormal((int)(progress * 1000), 1000, ProgressType.Percent, ProgressBarType.Linear);
    }
}
