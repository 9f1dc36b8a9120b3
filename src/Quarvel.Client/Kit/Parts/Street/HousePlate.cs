/*
 * Shows a player's level, name and experience on a plate that is also a button. Make builds the
 * pieces and has to run first. Show writes the values at once, while Grow writes them through Show
 * and then animates what changed. Both keep level and progress, so that the next Grow has
 * something to compare with.
 */
using System.Numerics;

namespace Quarvel.Client.Kit;

/// Blue enamel with the number of the player's house, which is his level.
public sealed class HousePlate : Component
{
    private const int Whole = 1000;
    private const float GrowSeconds = 0.5f;

    private int _level, _progress;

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

    /// <summary>
    /// Progress is a fraction of the level and is cut to whole thousandths: 0.4567 becomes 456.
    /// </summary>
    public void Show(string name, int level, float progress)
    {
        (_level, _progress) = (level, (int)(progress * Whole));
        Level.Set($"{level}");
        Name.Set(name);
        Experience.SetNormal(_progress, Whole, ProgressType.Percent, ProgressBarType.Linear);
    }

    /// What was learned has arrived: the tube fills, and a new number is a reason to jump.
    public void Grow(string name, int level, float progress)
    {
        // Read before Show overwrites both fields.
        var (isNew, before) = (level != _level, _progress);
        Show(name, level, progress);
        if (!isNew && _progress == before) return;
        // A new level fills from 0, not from the old level's progress: from level 4 at 800 to
        // level 5 at 150, the tube runs from 0 to 150.
        Experience.SetProgressUp(isNew ? 0 : before, _progress, Whole, GrowSeconds, ProgressType.Percent);
        Transform.PunchScale(new(isNew ? 0.14f : 0.05f), GrowSeconds, 2).For(this);
    }

    protected override void OnDisabled()
    {
        // A punch that is killed halfway leaves its scale behind, so the scale is reset, or the
        // plate would come back at the wrong size.
        Tweens.Kill(this);
        Transform.LocalScale = Vector3.One;
    }
}
