using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

/// Closes the border of the next arena until the player gets there.
internal sealed class RoadZip : Component
{
    public const float Seconds = 0.7f;

    private const float Border = 960, Tall = 80, SlideRests = 529;

    private RectTransform _closed = null!, _slide = null!;

    public static RoadZip Build(SceneObject column, float y)
    {
        var border = column.Part("Zip", 360, y, Border, Tall);
        var zip = border.Add<RoadZip>();
        var closed = border.Part("Closed", Border, Tall / 2, Border, Tall);
        (zip._closed = closed.RectTransform).Pivot = new(1, 0.5f);
        closed.Add<RectMask>();
        var teeth = closed.Picture("Teeth", "GUI/Kit/Zip", 0, 0).RectTransform;
        (teeth.AnchorMin, teeth.AnchorMax, teeth.AnchoredPosition) = (new(1, 0.5f), new(1, 0.5f), new(-Border / 2, 0));
        zip._slide = border.Picture("Slide", "GUI/Kit/Slide", 0, 0).RectTransform;
        return zip;
    }

    public void Show(bool isClosed)
    {
        Tweens.Kill(this);
        Owner.SetActive(isClosed);
        Set(0, SlideRests);
    }

    /// From left to right.
    public void Open()
    {
        GameSingleton.Instance.SoundToolManager.PlayEffect("wheel");
        Tweens.Value(0, Border + 40, Seconds, open => Set(open, open)).Eased(Ease.InOutSine).For(this).OnComplete(() => Owner.SetActive(false));
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    private void Set(float open, float slide)
    {
        _closed.SizeDelta = new(Math.Max(Border - open, 0), Tall);
        _slide.AnchoredPosition = new(slide, Tall / 2 - 20);
    }
}
