using System.Collections;
using Quarvel.Client.Kit;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Battle;

/// While a battle runs, the pictures of home rest; they are back before the player is, and so is what welcomes him there.
public sealed class SleepOfHome : Component
{
    /// Who wasn't seen for so long won't be missed.
    private const float Unseen = 8;

    private readonly Bag _bag = new();
    private readonly List<Texture> _resting = [];

    protected override void OnStart()
    {
        MessageBus.Subscribe<OnGameStateChanged>(_ => Wake()).AddTo(_bag);
        Run(FallAsleep());
    }

    protected override void OnDestroyed() => Wake();

    private IEnumerator FallAsleep()
    {
        while (true)
        {
            _resting.AddRange(Resources.Rest(BattleSupplies.IsForLater));
            yield return Wait.Seconds(Unseen);
        }
    }

    private void Wake()
    {
        _bag.Dispose();
        StopRoutines();
        Resources.Wake(_resting);
        _resting.Clear();
        PopupManager.Instance.OrderOfferPopups();
    }
}
