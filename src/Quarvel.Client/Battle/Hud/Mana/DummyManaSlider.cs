namespace Quarvel.Client.Battle;

/// A plain bar behind the flames that shows the same.
public sealed class DummyManaSlider : Component
{
    public RectTransform dummySlider = null!;
    public float dummySliderMaxWidth, dummySliderHeight;

    private int currentValue, currentMaxValue = 10;

    public void Show(int value, int maxValue) => (currentValue, currentMaxValue) = (value, maxValue);

    protected override void OnUpdate() =>
        dummySlider.SizeDelta = new(currentMaxValue > 0 ? Math.Min(1, currentValue / (float)currentMaxValue) * dummySliderMaxWidth : 0, dummySliderHeight);
}
