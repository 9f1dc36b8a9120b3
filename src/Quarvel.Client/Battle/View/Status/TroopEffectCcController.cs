/*
 * Creates, shows and hides the effect views of one unit and tells which movement they force on it.
 * Views are made on first showing and kept when hidden, while a second set records which are on.
 * Fog and visibility are remembered here as well, so that an effect shown later starts out like
 * the rest.
 */
namespace Quarvel.Client.Battle;

/// Keeps one view for each thing that can be done to a unit.
public sealed class TroopEffectCcController(CharacterMediator characterMediator, bool isRevealed)
{
    private readonly Dictionary<EVisualEffect, BaseCCLogicView> dicEffectObject = [];
    /// <summary>
    /// Each entry has a view in the dictionary, which is why HideEffect and GetHardCcId can look it
    /// up without a check. Showings aren't counted: after two of the same kind, one hide ends it.
    /// </summary>
    private readonly HashSet<EVisualEffect> _shown = [];
    private bool currentVisibleState = true, _isRevealed = isRevealed;

    public void ShowHardCCEffect(EVisualEffect effectType)
    {
        if (!dicEffectObject.TryGetValue(effectType, out var view))
        {
            // Kinds without a view are dropped before they reach the set.
            if (Create(effectType) is not { } created) return;
            dicEffectObject[effectType] = view = created;
        }
        _shown.Add(effectType);
        view.OnShowEffect();
        // Layer and visibility come after OnShowEffect, which spawns the object and switches it
        // on; for an invisible unit the next line switches it off again.
        view.SetReveleState(_isRevealed);
        view.SetVisible(currentVisibleState);
    }

    public void HideEffect(EVisualEffect effectType)
    {
        // Remove gives false for an effect that isn't on, so a needless hide does nothing.
        if (_shown.Remove(effectType)) dicEffectObject[effectType].OnHideEffect();
    }

    public void SetRevealState(bool isRevealed)
    {
        _isRevealed = isRevealed;
        foreach (var view in dicEffectObject.Values) view.SetReveleState(isRevealed);
    }

    public void SetVisible(bool isVisible)
    {
        currentVisibleState = isVisible;
        // Hidden views ignore this, so making the unit visible doesn't bring back an effect that
        // has ended.
        foreach (var view in dicEffectObject.Values) view.SetVisible(isVisible);
    }

    public void OnUpdate()
    {
        foreach (var view in dicEffectObject.Values) view.OnUpdate();
    }

    /// What the unit must do; None while it is free.
    public TroopState GetHardCcId() => _shown.Select(effect => dicEffectObject[effect].HardCcState).FirstOrDefault(state => state != TroopState.None, TroopState.None);

    /// Frozen ones don't even reel.
    public float GetAnimationSpeed() => _shown.Contains(EVisualEffect.Freeze) ? 0 : 1;

    public void Clear()
    {
        // Objects go back to the pool before the views are forgotten. The controller can be used
        // again afterwards, with new views but the same fog and visibility.
        foreach (var view in dicEffectObject.Values) view.OnDestroy();
        dicEffectObject.Clear();
        _shown.Clear();
    }

    /// <summary>
    /// Healing needs no class of its own: the base view shows the prefab and forces no movement.
    /// </summary>
    private BaseCCLogicView? Create(EVisualEffect effectType) => effectType switch
    {
        EVisualEffect.Stun => new StunView(characterMediator),
        EVisualEffect.HpRegen => new BaseCCLogicView(characterMediator.Transform, default, "Prefabs/FX/Healing"),
        EVisualEffect.Freeze => new FreezeEffectView(characterMediator),
        EVisualEffect.ShieldUp => new ShieldEffectView(characterMediator),
        _ => null,
    };
}
