namespace Quarvel.Client.Kit;

/// <summary>A plain bar, as wide as its value.</summary>
public sealed class GUIBar : Component
{
    public float barMaxWidth;
    public float barHeight;
    public RectTransform? healthBarRect;

    /// <param name="currentValue">From 0 to 1.</param>
    public void Init(float currentValue)
    {
        if (healthBarRect is not null) healthBarRect.Size = new(barMaxWidth * currentValue, barHeight);
    }
}
