using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

public static partial class Ui
{
    /// The brass rail along the upper edge, from which counters hang.
    public static Image Rail(this SceneObject screen)
    {
        var rail = screen.With(SceneObject.Rect("Rail"));
        (rail.RectTransform.AnchorMin, rail.RectTransform.AnchorMax) = (new(0, 1), new(1, 1));
        (rail.RectTransform.SizeDelta, rail.RectTransform.AnchoredPosition) = (new(60, 11), new(0, -15));
        var face = rail.Face("Rail");
        face.BlocksTouches = false;
        return face;
    }

    /// A tag on two strings that counts a currency; its plus invites to buy more.
    public static T Counter<T>(this SceneObject parent, string name, ResourceType type, float x, float y, float width, bool more = true) where T : BaseResourceUi, new()
    {
        const float Height = 54;
        var face = parent.Piece(name, "Hanging", x, y, width, Height);
        var tag = face.Owner.Parent!;
        var counter = tag.Add<T>();
        counter.icon = tag.Icon("Coin", 27, Height / 2, Height * 0.94f);
        counter.icon.Sprite = GameSingleton.Instance.VisualDatabaseManager.GetResourceSprite(type);
        var right = more ? 46 : 14;
        counter.valueText = tag.Text("Value", (54 + width - right) / 2, Height / 2, width - 54 - right, Height, Letters.OnSign with { Size = 27 }, Letters.Ink);
        counter.effect = tag.Add<GUIEffectTransform>();
        counter.effect.punchValue = new(0.1f);
        counter.Fill();
        if (!more) return counter;
        tag.Icon("GUI/Kit/More", width - 24, Height / 2, 54);
        var button = tag.Add<Button>();
        button.Picture = face;
        tag.Add<GameButtonSound>();
        if (counter is GameCurrencyUi currency) currency.clickableAera = button;
        return counter;
    }

    /// The player's house number: level, name, and the way to the next level. It hangs from the rail.
    public static HousePlate House(this SceneObject parent, string name, float x, float y, float width = 216) => parent.Part(name, x, y, width, 64).Add<HousePlate>().Make(width);

    /// Rail, house number, gold, gems and keys along the upper edge, as all pages of the lobby have them.
    public static Header Header(this SceneObject screen)
    {
        var header = screen.With(SceneObject.Rect("Header"));
        header.RectTransform.At(0.5f, 1, 0, 0).Sized(720, Kit.Header.Height);
        return header.Add<Header>().Make();
    }
}
