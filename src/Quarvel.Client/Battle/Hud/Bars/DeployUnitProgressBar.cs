namespace Quarvel.Client.Battle;

/// Stands where a card was played until its units are there.
public sealed class DeployUnitProgressBar : DeployClock
{
    public void Init(bool isAlly, Color fillColor, float duration, bool isAlwaysShow, int troopUID)
    {
        gauge.LowColor = gauge.HighColor = fillColor;
        Begin(troopUID, duration);
        Owner.SetLayer(isAlly || isAlwaysShow ? GameplayGeneralVariables.GAMEOBJECT_REVEAL_LAYER : GameplayGeneralVariables.GAMEOBJECT_HIDDEN_LAYER);
    }
}
