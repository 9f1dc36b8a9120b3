namespace Quarvel.Simulation;

public class NormalStatData(float value)
{
    /// The base, or the maximum of what can run down.
    public float originalValue = value;
    public float workValue = value;

    public void SetValue(float value) => originalValue = workValue = value;

    public void InterpolateValue(float maxValue, float startValue, int startLvl, int maxLvl, int currentLvl) =>
        SetValue(Math.Min(startValue + (maxValue - startValue) / (maxLvl - startLvl) * Math.Max(0, currentLvl - startLvl), maxValue));
}

/// A value that buffs raise and lower by shares, so that each can be taken back.
public class StatWithProportionData(float value) : NormalStatData(value)
{
    public float BuffProportion { get; set; } = 1;

    public float GetCurrentValue() => originalValue * BuffProportion;
}
