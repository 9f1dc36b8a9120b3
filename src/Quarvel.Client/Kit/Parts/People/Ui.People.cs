namespace Quarvel.Client.Kit;

public static partial class Ui
{
    /// A face in a brass ring.
    public static Portrait Portrait(this SceneObject parent, string name, float x, float y, float size) => parent.Part(name, x, y, size, size).Add<Portrait>().Make(size);

    /// The flag of a country, if it has one.
    public static void ShowFlag(this Image image, string? country) => image.Show(string.IsNullOrEmpty(country) ? null : Resources.Find<Sprite>("GUI/CountryFlags/" + country));

    /// A cell for a list of players, with rows of PlayerRow.Pitch; all of it can be pressed.
    public static PlayerRow PlayerRow(float width = 620)
    {
        var cell = SceneObject.Rect("Player");
        cell.RectTransform.Sized(width, Kit.PlayerRow.Pitch);
        cell.TouchArea();
        cell.Add<Button>();
        cell.Add<App.GameButtonSound>();
        return cell.Add<PlayerRow>().Make(width);
    }
}
