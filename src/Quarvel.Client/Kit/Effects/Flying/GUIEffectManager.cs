using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Lets what the player earned fly to where it is counted.
public sealed class GUIEffectManager : Component
{
    public RectTransform parentRectTransform = null!;

    public bool IsBusy => parentRectTransform.Owner.GetAllInChildren<EffectIncreaseItem>().Count > 0;

    public Vector3 GetPos() => Transform.Position;

    /// `duration`: Seconds of an icon's way to its target.
    /// `actionOnFinish`: Comes with each icon that arrives.
    /// `interval`: Seconds from icon to icon.
    public void CastEffectIncrease(ResourceType type, int effectAmount, Vector3 originPosition, Vector3 targetPosition, float duration, Action? actionOnFinish, float interval)
    {
        var template = GameSingleton.Instance.GameConfigManager.VisualDatabase.vFXDatabase.effectIncrease;
        Pool.Spawn(template, parentRectTransform.Owner)?.Get<EffectIncrease>()?.Init(type, effectAmount, originPosition, targetPosition, parentRectTransform, duration, actionOnFinish, interval);
    }
}
