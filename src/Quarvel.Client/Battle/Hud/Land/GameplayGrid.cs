/*
 * Shows a grid while a card is held, in the LongCastle mode only; otherwise OnStart returns before
 * it subscribes or builds anything. A touched card shows the grid at once, and giving up the
 * choice hides it a second later through the routine in task.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// Rows over the own land, where a castle spans the field; they show while a card is chosen.
public sealed class GameplayGrid : Component
{
    private const float gridItemHeight = 0.34f, duration = 1;

    public SceneObject grid = null!;
    public float minLocalPosition;

    private readonly Bag _disposable = new();
    private Routine? task;

    protected override void OnStart()
    {
        if (BattleSetup.Now.Mode != GameplayMode.LongCastle) return;
        MessageBus.Subscribe<CardSenderData>(OnEventReceiver).AddTo(_disposable);
        MessageBus.Subscribe<ChooseCardData>(OnChooseCardData).AddTo(_disposable);
        SetupGridItems();
        grid.SetActive(false);
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    public void SetupGridItems()
    {
        // A range of 3.4 gives 10 rows of 0.34; without a config the range is 0 and no row is
        // made.
        var range = GameSingleton.Instance.CardManager.GetCardConfigData(Fixtures.Hall)?.Buildablerange ?? 0;
        for (var i = 0; i < MathF.Round(range / gridItemHeight); i++)
            Pool.Spawn("Prefabs/Gameplay/GridRow", grid, new(0, minLocalPosition + gridItemHeight * i, 0));
    }

    public void OnEventReceiver(CardSenderData card)
    {
        // A hide still pending from the last card would otherwise take the grid away under this
        // one.
        task?.Stop();
        grid.SetActive(true);
    }

    public void OnChooseCardData(ChooseCardData chosen)
    {
        if (chosen.isSelected) return;
        task?.Stop();
        task = CallAfter(duration, () => grid.SetActive(false));
    }
}
