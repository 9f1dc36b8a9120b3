namespace Quarvel.Client.Kit;

[Template("Prefabs/Popups/ToastPopup")]
internal static class ToastTemplate
{
    private const float Width = 640, Height = 84, IconSize = 62;

    private static SceneObject Build()
    {
        var root = SceneObject.Rect("ToastPopup");
        root.RectTransform.At(0.5f, 1, 0, -250).Sized(Width, Height);
        var toast = root.Add<ToastPopup>();

        toast.fullScreenClose = root.With(SceneObject.Rect("Anywhere"));

        var strip = root.Part("Strip", Width / 2, Height / 2, Width, Height);
        strip.Face("Toast").BlocksTouches = false;
        toast.punchScaleBlock = strip.Add<PunchScaleBlock>();
        var content = strip.With(SceneObject.Rect("Content"));
        content.RectTransform.Stretch(36, 4, 36, 4);
        var row = content.Add<RowLayout>();
        (row.Spacing, row.Gather) = (12, new(0.5f, 0.5f));
        toast.icon = content.Icon("Bell", 0, 0, IconSize);
        var words = content.Part("Text", 0, 0, 100, Height - 12);
        var label = words.Add<Label>();
        (label.Style, label.Color) = (Letters.OnPaper with { Size = 26 }, Letters.Chalk);
        words.Add<LayoutElement>().FlexibleWidth = 1;
        toast.text = label.Block();
        return root;
    }
}
