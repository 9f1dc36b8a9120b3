namespace Quarvel.Client.Battle;

/// A card can't be paid yet.
public readonly record struct NotEnoughMana(string text);

/// Says so just above the hand and shakes the lamp: the fight stays in sight.
public sealed class LampWarning : Component
{
    private const float Seconds = 1.5f;

    public Label words = null!;
    public RectTransform lamp = null!;

    private readonly Bag _disposable = new();

    protected override void OnStart() => MessageBus.Subscribe<NotEnoughMana>(Warn).AddTo(_disposable);

    protected override void OnDestroyed() => _disposable.Dispose();

    private void Warn(NotEnoughMana warning)
    {
        words.Text = warning.text;
        Tweens.Kill(words);
        words.Alpha = 1;
        words.FadeTo(0, Seconds).Eased(Ease.InCubic);
        Shake();
    }

    public void Shake()
    {
        Tweens.Kill(lamp);
        lamp.LocalScale = System.Numerics.Vector3.One;
        lamp.PunchScale(new(0.3f), 0.4f, 4, 0.5f);
    }
}
