namespace Quarvel.Client.Kit;

/// A plain bar, as wide as its value.
public sealed class GUIBar : Component
{
    public float barMaxWidth;
    public float barHeight;
    public RectTransform? healthBarRect;

    /// `currentValue`: From 0 to 1.
    public void Init(float currentValue)
    {
        if (healthBarRect is not null) healthBarRect.Size = new(barMaxWidth * currentValue, barHeight);
    }
}
