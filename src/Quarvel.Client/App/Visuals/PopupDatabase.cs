/*
 * Maps each popup, lobby page and screen fade to the path of its template. It holds only text:
 * nothing is loaded or checked here, so a wrong path shows itself only when somebody uses it. The
 * fields belong to an instance and can be written, so a change reaches only those who read the
 * same instance afterwards.
 */
namespace Quarvel.Client.App;

/// The templates of popups and lobby pages, by their resource paths.
public sealed class PopupDatabase
{
    /// <summary>
    /// Field and template names often differ, so look up the path rather than guess it:
    /// shopManagerTab leads to ShopUiManager, messagePopup to CommonMessagePopup, troopCounterPopup
    /// to CounterPopup. Folders are not uniform either: changeCardPopup lies directly under
    /// Prefabs, those for a battle mostly under Popups/Gameplay, the pages under Lobby.
    /// cardManagerTab and tabCardManagerV2 are two different templates, as are cardpackInforPopup
    /// and cardPackInfoPopupV2. When a template moves or is renamed, its path here must follow, for
    /// the compiler does not compare them.
    /// </summary>
    public string
        registerPopup = "Prefabs/Popups/RegisterPopup", loadingPopup = "Prefabs/Popups/LoadingPopup", cardInfoPopup = "Prefabs/Popups/CardInfoPopup",
        changeCardPopup = "Prefabs/ChangeCard", toastPopup = "Prefabs/Popups/ToastPopup", settingPopup = "Prefabs/Popups/SettingPopup",
        preparePopup = "Prefabs/Popups/Gameplay/PrepareBattlefieldPopup", searchPopup = "Prefabs/Popups/Gameplay/SearchPopup",
        gameIntroducePopup = "Prefabs/Popups/Gameplay/GameIntroducePopup", endGamePopup = "Prefabs/Popups/Gameplay/EndGamePopup",
        notifyPopup = "Prefabs/Popups/NotifyPopup", cardPackPopup = "Prefabs/Popups/OpenCardPackPopup", cardpackInforPopup = "Prefabs/Popups/CardpackInforPopup",
        messagePopup = "Prefabs/Popups/CommonMessagePopup", troopCounterPopup = "Prefabs/Popups/CounterPopup", upgradeCardPopup = "Prefabs/Popups/UpgradeCardPopup",
        additionCardInforPopup = "Prefabs/Popups/AdditionCardInforPopup", skillInforPopup = "Prefabs/Popups/SkillInforPopup", userLevelPopup = "Prefabs/Popups/UserLevelPopup",
        progressPopup = "Prefabs/Popups/ProgressPopup", simplePopupWithMessage = "Prefabs/Popups/SimplePopupWithMessage", changeNamePopup = "Prefabs/Popups/ChangeNamePopup",
        notEnoughResourcesPopup = "Prefabs/Popups/NotEnoughResourcesPopup", buyResourceItemPopup = "Prefabs/Popups/BuyResourceItemPopup",
        buyItemCardpackPopup = "Prefabs/Popups/BuyItemCardpackPopup", buyCardTroopItemPopup = "Prefabs/Popups/BuyCardTroopItemPopup",
        cardTroopBuySuccessPopup = "Prefabs/Popups/CardTroopBuySuccessPopup", changeLanguagePopup = "Prefabs/Popups/ChangeLanguagePopup",
        confirmPopup = "Prefabs/Popups/ConfirmPopup", changeArenaPopup = "Prefabs/Popups/ChangeArenaPopup", maintenancePopup = "Prefabs/Popups/MaintenancePopup",
        changeRegionPopup = "Prefabs/Popups/ChangeRegionPopup", luckySpinPopup = "Prefabs/Popups/LuckySpinPopup", luckySpinRewardPopup = "Prefabs/Popups/LuckySpinRewardPopup",
        roadmapPopup = "Prefabs/Popups/RoadmapPopup", outOfKeyPopup = "Prefabs/Popups/OutOfKeyPopup", keyInfoPopup = "Prefabs/Popups/KeyInfoPopup",
        cardPackInfoPopupV2 = "Prefabs/Popups/CardPackInfoPopupV2", menuPopup = "Prefabs/Popups/MenuPopup", questPanel = "Prefabs/Popups/QuestPanel",
        mailboxPopup = "Prefabs/Popups/MailboxPopup", screenFadeOut = "Prefabs/Popups/ScreenFadeOut", screenFadeIn = "Prefabs/Popups/ScreenFadeIn",
        shopManagerTab = "Prefabs/Lobby/ShopUiManager", battleTab = "Prefabs/Lobby/BattleTab", cardManagerTab = "Prefabs/Lobby/CardManagerTab",
        tabCardManagerV2 = "Prefabs/Lobby/TabCardManagerV2", socialTab = "Prefabs/Lobby/SocialTab", RateGamePopup = "Prefabs/Popups/RateGamePopup",
        FeedbackPopup = "Prefabs/Popups/FeedbackPopup", ConfirmEmailPopup = "Prefabs/Popups/ConfirmEmailPopup", offerPopup = "Prefabs/Popups/OfferPopup";
}
