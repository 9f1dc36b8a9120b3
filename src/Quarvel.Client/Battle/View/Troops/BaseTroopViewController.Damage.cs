/*
 * Shows the health lost since the last update as a number over the unit's head, if the test option
 * is on.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// Developers see what each blow takes.
public partial class BaseTroopViewController
{
    private float _lastHealth;

    private void ShowTestDamageTakenBlock()
    {
        if (!TestConfig.Instance.ShowTestDamageBlock || entity is not { hasHealth: true } unit || cardConfig is not { } card) return;
        var (lost, cards) = (_lastHealth - unit.health.value, gameSingleton.CardManager);
        // Stored before the check, so that healing also moves the mark from which the next blow is
        // measured.
        _lastHealth = unit.health.value;
        if (lost <= 0) return;
        // Health is a share of the card's Hp: from 0.75 to 0.5 at 800 Hp makes 200 points.
        var points = (int)(lost * (cards.GetCardStats(card.Id, null, cards.GetCardData(card.Id, false)?.Level ?? 1)?.Hp ?? 0));
        var head = Position + new Vector3(0, GetCharacterMediator()?.headPosY ?? 0, 0);
        if (points > 0) Pool.Spawn(gameSingleton.VisualDatabaseManager.GetShowDamageblock())?.Get<ShowDamageBlock>()?.Init(head.AsVector2(), points);
    }
}
