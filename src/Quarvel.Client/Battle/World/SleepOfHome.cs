using System.Collections;
using Quarvel.Client.Kit;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Battle;

/// While a battle runs, the pictures of home rest. When its result covers the field, they take turns: home is back before the player is, and so is what welcomes him there.
public sealed class SleepOfHome : Component
{
    /// Who wasn't seen for so long won't be missed.
    private const float Unseen = 8;

    /// The result has come, and the field is out of sight.
    private const float Covered = 0.5f;

    private readonly List<string> _resting = [];

    protected override void OnStart() => Run(Sleep());

    protected override void OnDestroyed() => Wake();

    private IEnumerator Sleep()
    {
        while (GameLoop.Find<EndGamePopup>() is null)
        {
            _resting.AddRange(Resources.Rest(BattleSupplies.IsForLater, Unseen));
            yield return Wait.Seconds(1);
        }
        yield return Wait.Seconds(2 * Covered);
        // Or all of it would be painted anew for the one frame between the last page and home.
        if (GameplayCacheData.Now.gameState > GameState.Playing) GameplayCamera.Existing?.Close();
        Resources.Rest(BattleSupplies.IsOfField, Covered);
        Wake();
        PopupManager.Instance.OrderOfferPopups();
    }

    /// Heroes and figures come with whoever shows them.
    private void Wake()
    {
        Resources.Wake(_resting.Where(path => path.StartsWith("GUI/", StringComparison.Ordinal)));
        _resting.Clear();
    }
}
