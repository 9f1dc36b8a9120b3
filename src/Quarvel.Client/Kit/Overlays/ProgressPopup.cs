namespace Quarvel.Client.Kit;

/// Says what the player is waiting for.
public sealed class ProgressPopup : BasePopup
{
    public SetTextBlock? displayMessText;

    /// The cloth with the words; without words there is none.
    public SceneObject board = null!;

    private float countdown;
    private string fallbackMess = "";

    public void Init(float maxLoadingDuration, string displayMess, string fallbackMess)
    {
        Init(BasePopupType.Overlay);
        (countdown, this.fallbackMess) = (maxLoadingDuration, fallbackMess);
        displayMessText?.Set(displayMess);
        board.SetActive(displayMess != "");
        OpenPopup(addDarkBgCover: false);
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
        var sign = screen.LateSign();
        sign.Spinner();
        var board = progress.board = sign.With(SceneObject.Rect("Board"));
        board.RectTransform.Sized(640, 84).AnchoredPosition = new(0, -130);
        board.Face("Toast");
        progress.displayMessText = board.Text("Text", 320, 42, 560, 72, Letters.OnPaper, Letters.Chalk).Block();
        return screen;
    }
}
