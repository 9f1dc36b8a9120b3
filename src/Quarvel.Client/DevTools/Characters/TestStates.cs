/*
 * Switches effects on a single figure on and off by number and keeps those that are shown up to
 * date.
 */
using Quarvel.Client.Battle;

namespace Quarvel.Client.DevTools;

/// All that can be seen on a figure to which something was done, by number.
public sealed class TestStates(CharacterMediator figure)
{
    /// <summary>
    /// The position is the number given to Switch, so a new order here also changes which key shows
    /// what.
    /// </summary>
    private static readonly Func<CharacterMediator, BaseCCLogicView>[] Kinds =
    [
        figure => new StunView(figure),
        figure => On(figure, "Healing"),
        figure => new FreezeEffectView(figure),
        figure => new ShieldEffectView(figure),
        figure => On(figure, "Fx1025"),
        figure => On(figure, "BurnHpEffect"),
        figure => On(figure, "SpeedUpEffect"),
    ];

    /// <summary>
    /// Null means that the effect isn't shown.
    /// </summary>
    private readonly BaseCCLogicView?[] _shown = new BaseCCLogicView?[Count];

    public static int Count => Kinds.Length;

    /// Shows it, or takes it away again.
    public void Switch(int state)
    {
        // Clearing the slot makes the next call build a new view. The number must lie from 0 to
        // Count - 1, as nothing is checked here.
        if (_shown[state] is { } view)
        {
            view.OnHideEffect();
            view.OnDestroy();
            _shown[state] = null;
            return;
        }
        (_shown[state] = Kinds[state](figure)).OnShowEffect();
    }

    public void OnUpdate()
    {
        foreach (var view in _shown) view?.OnUpdate();
    }

    private static BaseCCLogicView On(CharacterMediator figure, string effect) => new(figure.Transform, default, "Prefabs/FX/" + effect);
}
