/*
 * Adds gained mana to the local player's total and floats a number with a flame over the place it
 * came from. Show spawns the pooled effect, then calls Init before PlayEffect, which needs the
 * duration; the effect recycles itself after the fade.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Tells how much lamp-fire came in, rises and fades.
public sealed class GainManaEffect : Component
{
    private const float Rise = 0.5f, FadeSeconds = 0.2f;

    public WorldLabel _text = null!;
    public SpriteRenderer flame = null!;

    private float _duration;

    /// In the middle of something that gives mana to the local player.
    public static void Show(int manaValue, Vector3 position)
    {
        if (GameSingleton.Instance.VisualDatabaseManager.GetVFX(VFXId.GainMana) is { } gain && Pool.Spawn(gain.Prefab, null, position)?.Get<GainManaEffect>() is { } effect)
        {
            effect.Init(manaValue, gain.lifeTime);
            effect.PlayEffect();
        }
        // Outside the condition: the total grows even when no effect could be spawned.
        Contexts.sharedInstance.game.monitor.value.totalMana += manaValue;
    }

    public void Init(int value, float duration)
    {
        (_duration, _text.Text) = (duration, $"+ {value}");
        // A pooled effect comes back with the 0.1 alpha its last fade ended on.
        SetAlpha(1);
    }

    public void PlayEffect() => Transform.MoveTo(Transform.Position + new Vector3(0, Rise, 0), _duration).OnComplete(() =>
        Tweens.Value(1f, 0.1f, FadeSeconds, SetAlpha).For(this).OnComplete(() => Pool.Recycle(Owner)));

    protected override void OnDisabled() => Tweens.Kill(Owner);

    private void SetAlpha(float alpha) => _text.Color = flame.Color = Color.White.Faded(alpha);
}
