/*
 * Adds the card manager and the card popups as extension members to GameSingleton and
 * PopupManager, so callers reach them as if those classes declared them. Each popup method spawns
 * from its template and then fills the popup with data.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// What this room adds to the hubs that everybody uses.
public static class CardsExtras
{
    extension(GameSingleton game)
    {
        // Inside this namespace the name means Quarvel.Client.Cards.CardManager, not the class of
        // that name in Quarvel.Client.
        public CardManager CardManager => Run.Get<CardManager>();
    }

    extension(PopupManager popups)
    {
        // If Spawn gives no popup, the call ends quietly; the other methods do the same.
        public void ShowCardInfo(CardInfoPopupData data) => PopupManager.Spawn<CardInfoPopup>(PopupManager.Templates.cardInfoPopup)?.CustomInit(data);

        public void ShowSkillInfoPopup(int skillIndex, int cardId, Vector3 position) =>
            PopupManager.Spawn<SkillInforPopup>(PopupManager.Templates.skillInforPopup)?.Init(skillIndex, cardId, position);

        public void ShowAdditionInfoPopup(CardConfigData cardConfigData, CardStats cardStatData, bool isSummonType, Vector3 position) =>
            PopupManager.Spawn<AdditionCardInforPopup>(PopupManager.Templates.additionCardInforPopup)?.Init(cardConfigData, cardStatData, isSummonType, position);

        public void ShowTroopCounterPopup(int cardId, Vector3 pos) => PopupManager.Spawn<CounterPopup>(PopupManager.Templates.troopCounterPopup)?.Init(cardId, pos);
        public void ShowUpgradeCardPopup(int cardId) => PopupManager.Spawn<UpgradeCardPopup>(PopupManager.Templates.upgradeCardPopup)?.Init(cardId);

        // Hands the popup back already filled, or null when none was spawned.
        public ChangeCardPopup? ShowChangeCardPopup(ChangeCardPopupData data)
        {
            var popup = PopupManager.Spawn<ChangeCardPopup>(PopupManager.Templates.changeCardPopup);
            popup?.CustomInit(data);
            return popup;
        }
    }
}
