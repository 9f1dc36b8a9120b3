namespace Quarvel.Client.Kit;

internal static class ReconnectTemplate
{
    public static SceneObject Build()
    {
        var root = SceneObject.Rect("ReconnectPopup");
        root.RectTransform.Stretch();
        root.Add<Image>().Color = Color.Black.Faded(0.78f);
        var reconnect = root.Add<ReconnectPopup>();
        reconnect.fakeLoadingObj = root.Spinner();

        const float Width = 600, Height = 334;
        var board = reconnect.board = root.With(SceneObject.Rect("Board"));
        board.RectTransform.Sized(Width, Height);
        board.Face("Panel");
        board.Add<PopinEffectOnEnable>();
        board.Guest("Pigeon");
        board.Ribbon(Width - 76).Get<Label>()!.Says("TITLE_CONNECTION_LOST_0");
        board.Text("Text", Width / 2, 200, Width - 92, 140, Letters.OnPaper with { Size = 30 }, Letters.Ink).Says("TITLE_CONNECTION_LOST_1");
        board.Sign("RetryButton", Meaning.Confirm, Width / 2, 76, 300, Ui.MediumSign, "TITLE_RETRY_LOGIN").Clicked += reconnect.OnClick_FunctionButton;
        root.SetActive(false);
        return root;
    }
}
