namespace Quarvel.Client.Kit;

/// Where nothing has come for half a second, flames chase each other: the game is alive, only its pictures are late.
public sealed class WaitingFlames : Component
{
    private const float Unnoticed = 0.5f;

    private SceneObject _spinner = null!;
    private Image _flames = null!;
    private bool _isAwaited;
    private float _waited;

    /// To be called in each frame in which the player waits for something to see.
    public static void Tend() => LifetimeElement.Existing?.Flames._isAwaited = true;

    public static bool AreTended => LifetimeElement.Existing?.Flames._waited > 0;

    internal static WaitingFlames Build(SceneObject above)
    {
        var place = above.With(SceneObject.Rect("WaitingFlames"));
        var waiting = place.Add<WaitingFlames>();
        waiting._spinner = place.Spinner();
        waiting._flames = waiting._spinner.GetInChildren<Image>()!;
        waiting._spinner.SetActive(false);
        return waiting;
    }

    protected override void OnLateUpdate()
    {
        _waited = _isAwaited ? _waited + Time.UnscaledDelta : 0;
        _isAwaited = false;
        // Who asks for them in time has them when everything else is late.
        var isSeen = _flames.IsPainted && _waited > Unnoticed;
        if (isSeen == _spinner.ActiveSelf) return;
        _spinner.SetActive(isSeen);
        Owner.MoveToFront();
    }
}
