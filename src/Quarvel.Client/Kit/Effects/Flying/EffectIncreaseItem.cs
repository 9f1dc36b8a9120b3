/*
 * Moves one pooled icon in two legs, a short jump to a random point near its source and then the
 * flight to its target. InitWithWorldPosition works in world positions and Init in anchored ones;
 * both lead through Fly to OnMoveToPos2Completed, which reports the arrival, plays the sound and
 * returns the icon to the pool.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// An icon that jumps out of its source and flies to its counter.
public sealed class EffectIncreaseItem : Component
{
    /// <summary>
    /// Comes on top of the caller's duration: with 0.7 seconds of flight the icon lands after about
    /// 1 second.
    /// </summary>
    private const float JumpSeconds = 0.3f;

    /// No two coins ring alike; in octaves.
    private const float Jingle = 0.08f;

    public Image image = null!;
    public PoolingSupportBlock poolingSupportBlock = null!;

    private Vector3 targetPos1, targetPos2;
    private Action? onEffectFinish;
    private ResourceType _resourceType;

    public void InitWithWorldPosition(ResourceType type, Vector2 originPosition, Vector2 targetPosition, float duration, Action? actionOnFinish)
    {
        (_resourceType, onEffectFinish) = (type, actionOnFinish);
        image.Sprite = GameSingleton.Instance.VisualDatabaseManager.GetResourceSprite(type);
        image.SetNativeSize();
        Transform.Position = new(originPosition, 0);
        Transform.LocalScale = Vector3.One;
        (targetPos1, targetPos2) = (new(originPosition + Scatter(), 0), new(targetPosition, 0));
        Fly(Transform.MoveTo(targetPos1, JumpSeconds), () => Transform.MoveTo(targetPos2, duration));
    }

    /// The same on the parent's canvas.
    public void Init(ResourceType type, Vector2 originPosition, Vector2 targetPosition, Action? actionOnFinish)
    {
        (_resourceType, onEffectFinish) = (type, actionOnFinish);
        image.Sprite = GameSingleton.Instance.VisualDatabaseManager.GetResourceSprite(type);
        image.SetNativeSize();
        RectTransform.AnchoredPosition3D = new(originPosition, 0);
        // Anchored positions need a wider scatter, up to 100 units; both times are fixed here.
        Fly(RectTransform.MoveAnchoredTo(originPosition + Scatter() * 100, 0.5f), () => RectTransform.MoveAnchoredTo(targetPosition, 1));
    }

    public void OnMoveToPos2Completed()
    {
        onEffectFinish?.Invoke();
        PlaySoundEffect(_resourceType);
        // Comes last, since the pool may hand the icon out again afterwards.
        poolingSupportBlock.DoReturnPool();
    }

    public void PlaySoundEffect(ResourceType type)
    {
        var sound = type switch
        {
            ResourceType.Gold or ResourceType.Gem or ResourceType.Key => SoundId.UI_CoinFlying,
            ResourceType.EXPIcon => SoundId.UI_ExpFlying,
            _ => SoundId.None,
        };
        // Types without a sound of their own land silently.
        if (sound != SoundId.None) GameSingleton.Instance.SoundToolManager.PlaySound(sound)?.Vary(Jingle);
    }

    /// <summary>
    /// Both legs are named after this component, so this stops whichever is running, and an icon
    /// disabled on its way does not report an arrival.
    /// </summary>
    protected override void OnDisabled() => Tweens.Kill(this);

    /// <summary>
    /// The flight comes as a function so that its tween is created only when the jump is over; made
    /// earlier, both would pull at the icon together.
    /// </summary>
    private void Fly(Tween jump, Func<Tween> flight) =>
        jump.Eased(Ease.OutCubic).Named(this).OnComplete(() => flight().Eased(Ease.InCubic).Named(this).OnComplete(OnMoveToPos2Completed));

    /// Any point of the circle around it.
    private static Vector2 Scatter()
    {
        var (sin, cos) = MathF.SinCos(Random.Shared.NextSingle() * MathF.Tau);
        // The root spreads the points evenly over the disc. A random 0.25 gives radius 0.5, which
        // encloses just a quarter of the area; without the root, points would crowd at the centre.
        return new Vector2(cos, sin) * MathF.Sqrt(Random.Shared.NextSingle());
    }
}
