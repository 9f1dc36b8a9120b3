/*
 * Base for pooled popups: Open prepares a reused one by emptying its bag, and ClosePopup empties
 * it again and hands the owner back.
 */
namespace Quarvel.Client;

/// <summary>Lies over the battle for a while.</summary>
public abstract class HudPopup : Component
{
    /// <summary>Ends with each showing.</summary>
    protected readonly Bag _disposable = new();

    public static T? Spawn<T>(string template) where T : HudPopup => Pool.Spawn(template, GameplayUIRoot.Instance.PopupLayer)?.Get<T>();

    protected void Open()
    {
        // What an earlier showing left is dropped first, so add subscriptions only after Open.
        _disposable.Clear();
        Owner.SetLayer(HudParts.HudLayer);
        Owner.MoveToFront();
    }

    public virtual void ClosePopup()
    {
        _disposable.Clear();
        Pool.Recycle(Owner);
    }

    protected override void OnDestroyed() => _disposable.Dispose();
}
