using System.Numerics;

namespace Quarvel.Client.Kit;

/// A banner that slides in, waits to be read, and slides out on the other side.
public sealed class NotifyPopup : BasePopup
{
    public RectTransform content = null!;
    public Vector2 startPos0, showPos0, endPos0;
    public SetTextBlock? setTextBlock, alarmTextBlock;
    public SceneObject calmFace = null!, alarmFace = null!;
    public float delayTime = 1.2f;
    public float timeToShow = 0.4f;

    private Action? actionOnShowUp;

    public void CustomInit(NotifyPopupData data, Action? action)
    {
        Init(BasePopupType.Overlay);
        (data.isAlarm ? alarmTextBlock : setTextBlock)?.Set(data.content);
        calmFace.SetActive(!data.isAlarm);
        alarmFace.SetActive(data.isAlarm);
        OpenPopup(addDarkBgCover: false);
        actionOnShowUp = action;
        Tweens.Kill(content);
        content.AnchoredPosition = startPos0;
        Slide(showPos0, () =>
        {
            actionOnShowUp?.Invoke();
            CallAfter(delayTime, () => Slide(endPos0, ClosePopup));
        });
    }

    internal override void EndShowing()
    {
        base.EndShowing();
        Tweens.Kill(content);
        actionOnShowUp = null;
    }

    private void Slide(Vector2 to, Action then) => content.MoveAnchoredTo(to, timeToShow).Eased(Ease.OutCubic).OnComplete(then);
}

[Template("Prefabs/Popups/NotifyPopup")]
internal static class NotifyTemplate
{
    private const float Width = 620, Height = 110, Outside = 800;

    private static SceneObject Build()
    {
        var screen = Ui.FullScreen<NotifyPopup>(out var notify);
        var banner = screen.With(SceneObject.Rect("Banner"));
        banner.RectTransform.Sized(Width, Height);
        notify.content = banner.RectTransform;
        var calm = notify.calmFace = banner.Part("Calm", Width / 2, Height / 2, Width, Height);
        calm.Face($"Button_Main_Free_{Height}").BlocksTouches = false;
        var alarm = notify.alarmFace = banner.Picture("Alarm", "GUI/Hud/BannerLose", Width / 2, Height / 2, new(Width * 1.1f, 165)).Owner;
        notify.alarmTextBlock = alarm.Text("Text", Width * 0.55f, 88, Width - 60, 100, Letters.OnSign with { Size = 58, SmallestSize = 28, Wraps = false }).Block();
        notify.setTextBlock = calm.Text("Text", Width / 2, Height / 2 + 5, Width - 90, Height - 24, Letters.OnPaper with { Size = 36 }, Letters.Ink).Block();
        (notify.startPos0, notify.showPos0, notify.endPos0) = (new(-Outside, 190), new(0, 190), new(Outside, 190));
        return screen;
    }
}
