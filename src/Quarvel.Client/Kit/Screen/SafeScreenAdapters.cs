using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Keeps something clear of the notch.
public abstract class SafeScreenAdapter : Component
{
    private IDisposable? _setting;

    public abstract void TryOptimizeHeaderTranform();

    protected override void OnCreated()
    {
        _setting = MessageBus.Subscribe<OnNotchSettingChanged>(OnNotchSettingChanged);
        TryOptimizeHeaderTranform();
    }

    protected override void OnDestroyed() => _setting?.Dispose();

    protected static void Put(RectTransform? header, Vector3 origin)
    {
        if (header is not null) header.AnchoredPosition3D = origin - new Vector3(0, GameScreen.GetNotchSize(), 0);
    }

    /// Only the upper edge moves.
    protected static void Cut(RectTransform? scrollView, Vector2 margin)
    {
        if (scrollView is not null) scrollView.OffsetMax = -margin - new Vector2(0, GameScreen.GetNotchSize());
    }

    private void OnNotchSettingChanged(OnNotchSettingChanged data)
    {
        LogMessage.Log("test notch setting change. process optimize");
        TryOptimizeHeaderTranform();
    }
}

public sealed class SafeScreenHeaderAdapter : SafeScreenAdapter
{
    public RectTransform? header;
    public Vector3 headerOriginLocalPosition;

    public override void TryOptimizeHeaderTranform() => Put(header, headerOriginLocalPosition);
}

public sealed class SafeScreenScrollviewAdapter : SafeScreenAdapter
{
    public RectTransform? scrollViewRect;

    /// The room at the right and above without a notch.
    public Vector2 originTopMargin;

    public override void TryOptimizeHeaderTranform() => Cut(scrollViewRect, originTopMargin);
}
