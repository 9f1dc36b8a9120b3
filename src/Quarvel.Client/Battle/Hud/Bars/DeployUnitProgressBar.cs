namespace Quarvel.Client.Battle;

/// A ring around the feet of whoever was played; it closes when they are there.
public sealed class DeployUnitProgressBar : DeployClock
{
    /// `reach`: How far from its middle they stand.
    public void Init(bool isAlly, Color fillColor, float duration, bool isAlwaysShow, int troopUID, float reach)
    {
        gauge.LowColor = fillColor;
        gauge.HighColor = Color.Lerp(fillColor, Color.White, 0.5f);
        Transform.LocalScale = new(reach);
        Begin(troopUID, duration);
        Owner.SetLayer(isAlly || isAlwaysShow ? GameplayGeneralVariables.GAMEOBJECT_REVEAL_LAYER : GameplayGeneralVariables.GAMEOBJECT_HIDDEN_LAYER);
    }
}
