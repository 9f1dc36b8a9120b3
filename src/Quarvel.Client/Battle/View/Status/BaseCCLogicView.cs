using System.Numerics;

namespace Quarvel.Client.Battle;

/// Shows one thing that was done to a unit.
/// `prefab`: The effect that hangs on the unit; null for none.
public class BaseCCLogicView(Transform parent, Vector3 positionOnParent, string? prefab)
{
    /// What the unit does meanwhile, if it can't help it.
    public virtual TroopState HardCcState => TroopState.None;

    protected SceneObject? ViewObject { get; private set; }
    protected bool IsShown { get; private set; }

    public virtual void OnShowEffect()
    {
        IsShown = true;
        if (prefab is not null) ViewObject ??= Pool.Spawn(prefab, parent.Owner, positionOnParent);
        ViewObject?.SetActive(true);
    }

    public virtual void OnHideEffect()
    {
        IsShown = false;
        ViewObject?.SetActive(false);
    }

    public void OnDestroy()
    {
        Pool.Recycle(ViewObject);
        ViewObject = null;
    }

    /// Follows the figure above and below the fog.
    public void SetReveleState(bool revealed)
    {
        ViewObject?.SetLayer(revealed ? GameplayGeneralVariables.GAMEOBJECT_REVEAL_LAYER : GameplayGeneralVariables.GAMEOBJECT_HIDDEN_LAYER);
    }

    public void SetVisible(bool isVisible)
    {
        if (IsShown) ViewObject?.SetActive(isVisible);
    }

    public virtual void OnUpdate() { }
}
