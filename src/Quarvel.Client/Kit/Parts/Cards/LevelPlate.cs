using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

public sealed class LevelPlate : Component
{
    private Image _plate = null!;

    public SetTextBlock Text { get; private set; } = null!;
    public bool IsHighest { get; private set; }

    internal LevelPlate Make(float size)
    {
        _plate = Owner.Face("Level_Cream");
        _plate.BlocksTouches = false;
        Text = Owner.Text("Text", 33 * size, 15 * size, 58 * size, 28 * size, Letters.OnSign with { Size = 20 * size }, Letters.Ink).Block();
        return this;
    }

    public void Show(int level, bool isHero = false)
    {
        IsHighest = level >= GameSingleton.Instance.GameConfigManager.ConstantsConfig.Unitmaxlevel;
        _plate.Sprite = Resources.Load<Sprite>("GUI/Kit/Level_" + (IsHighest ? "Gold" : isHero ? "Night" : "Cream"));
        Text.Set(IsHighest ? Ui.Local("TITLE_LevelMax") : Ui.Local("TITLE_LEVEL_SHORT", level));
        Text.Set(isHero && !IsHighest ? Letters.Chalk : Letters.Ink);
    }
}
