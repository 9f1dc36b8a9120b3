namespace Quarvel.Client;

/// <summary>Says what the player is waiting for.</summary>
public sealed class ProgressPopup : BasePopup
{
    public SetTextBlock? displayMessText;

    private float countdown;
    private string fallbackMess = "";

    public void Init(float maxLoadingDuration, string displayMess, string fallbackMess)
    {
        Init(BasePopupType.Overlay);
        (countdown, this.fallbackMess) = (maxLoadingDuration, fallbackMess);
        displayMessText?.Set(displayMess);
        OpenPopup(true, 200, false, true);
    }

    public override void OnBackPressed() { }

    protected override void OnUpdate()
    {
        countdown -= Time.Delta;
        if (countdown >= 0 || !IsOpen) return;
        PopupManager.Instance.ShowSimpleMessPopup(fallbackMess == "" ? Ui.Local("TITLE_INTERNET_NOT_STABLE") : fallbackMess);
        ClosePopup();
    }
}

[Template("Prefabs/Popups/ProgressPopup")]
internal static class ProgressTemplate
{
    private static SceneObject Build()
    {
        var screen = Ui.FullScreen<ProgressPopup>(out var progress);
        screen.Spinner();
        var words = screen.With(SceneObject.Rect("Text"));
        words.RectTransform.Sized(640, 120).AnchoredPosition = new(0, -140);
        var label = words.Add<Label>();
        (label.Style, label.Color) = (Letters.OverPictures with { Size = 30 }, Letters.Chalk);
        progress.displayMessText = label.Block();
        return screen;
    }
}
