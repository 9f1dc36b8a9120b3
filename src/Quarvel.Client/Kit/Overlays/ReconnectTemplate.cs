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

        const float Width = 580, Height = 400;
        var board = reconnect.board = root.With(SceneObject.Rect("Board"));
        board.RectTransform.Sized(Width, Height);
        board.Face("Panel");
        board.Add<PopinEffectOnEnable>();
        board.Ribbon(Width - 60).Get<Label>()!.Says("TITLE_CONNECTION_LOST_0");
        board.Text("Text", Width / 2, 240, Width - 90, 130, Letters.OnPaper, Letters.Ink).Says("TITLE_CONNECTION_LOST_1");
        board.Sign("RetryButton", Meaning.Confirm, Width / 2, 88, 320, Ui.MediumSign, "TITLE_RETRY_LOGIN").Clicked += reconnect.OnClick_FunctionButton;
        root.SetActive(false);
        return root;
    }
}
