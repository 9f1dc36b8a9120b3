using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// The field's fog, and the borders that glow around land.
public sealed class PlaygroundManager : LocalSingleton<PlaygroundManager>
{
    public SceneObject? fogOfWar;

    public LightningBoundary LightningBoundary => Owner.GetOrAdd<LightningBoundary>();

    protected override void OnCreated()
    {
        base.OnCreated();
        TurnFOW(BattleSetup.Now.HasFog);
    }

    public void TurnFOW(bool isOn)
    {
        fogOfWar?.SetActive(isOn);
        if (!isOn) GameplayCamera.Existing?.ShowHidden();
    }
}
