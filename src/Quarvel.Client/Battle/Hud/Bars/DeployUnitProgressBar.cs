namespace Quarvel.Client;

/// <summary>Fills up where a card was played until its units are there.</summary>
public sealed class DeployUnitProgressBar : Component
{
    public GaugeRenderer gauge = null!;

    private float fillTime, timeTracking;

    public int troopUID { get; private set; }
    public bool IsActive { get; private set; }

    public void Init(bool isAlly, Color fillColor, float duration, bool isAlwaysShow, int troopUID)
    {
        gauge.LowColor = gauge.HighColor = fillColor;
        gauge.Amount = 0;
        (timeTracking, fillTime, IsActive, this.troopUID) = (0, duration, true, troopUID);
        Owner.SetLayer(isAlly || isAlwaysShow ? GameplayGeneralVariables.GAMEOBJECT_REVEAL_LAYER : GameplayGeneralVariables.GAMEOBJECT_HIDDEN_LAYER);
    }

    protected override void OnUpdate()
    {
        if (!IsActive) return;
        if (timeTracking > fillTime)
        {
            Clear();
            return;
        }
        gauge.Amount = fillTime > 0 ? timeTracking / fillTime : 1;
        timeTracking += Time.Delta;
    }

    public void Clear()
    {
        if (!IsActive) return;
        IsActive = false;
        Pool.Recycle(Owner);
    }
}
