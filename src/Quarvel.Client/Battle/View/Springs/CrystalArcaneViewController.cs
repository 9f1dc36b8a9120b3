namespace Quarvel.Client.Battle;

/// Where the lens stands beside the bridge, and what it is told.
public sealed class CrystalArcaneViewController : Component
{
    public ChargeCannon chargeCannon = null!;

    public void InitDefault() => chargeCannon.InitDefault();
    public void RequestViewNeutral() => chargeCannon.RequestViewNeutral();
    public void RequestViewByTeamID(int teamID) => chargeCannon.RequestViewByTeamID(teamID);
    public void StartCharge(float currentChargeTime, float totalChargeTime) => chargeCannon.StartCharge(currentChargeTime, totalChargeTime);
    public void Shoot() => chargeCannon.Shoot();
}
