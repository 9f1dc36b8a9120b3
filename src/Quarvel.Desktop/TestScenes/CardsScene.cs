using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Desktop.TestScenes;

/// The card page without its lobby and all that can be opened from it. A player owns a bit of everything, and whoever asks for an upgrade gets it.
[TestScene("cards")]
internal sealed class CardsScene : Component
{
    private static CardManager Cards => GameSingleton.Instance.CardManager;

    protected override void OnCreated()
    {
        LobbyStandIn.Open(Build);
        // The real server knows nothing of this player.
        TCPServer.Existing?.Owner.Destroy();
        // The wait of 0.3 seconds keeps the answer from arriving inside the very Publish call that
        // asked for it.
        MessageBus.Subscribe<RequestUpgradeCardData>(wish => Timers.AfterSeconds(0.3f, () => Upgrade(wish.cardId)));
    }

    private static void Build()
    {
        (Player.Me.gold, Player.Me.gem, Player.Me.arenaData) = (12480, 365, new() { currentArena = 3 });
        MessageBus.Publish(new CardDataPack([.. Cards.GetAllCardID().Where(IsOwned).Select(Own)]));
        MessageBus.Publish(new CardDeskDataPack([new(0, [1007, 1041, 1025, 1000, 1023, 1030], 0), new(1, [1007, 1000, 1001, 2001, 1005, 1042], 1), new(2, [1003, 1004, 1014, 1016, 1029, 1036], 1)]));

        var root = TestScreen.Canvas();
        var wall = root.Backdrop("GUI/Kit/Pegboard");
        root.Rail();
        var purse = root.With(SceneObject.Rect("Header"));
        purse.RectTransform.At(0.5f, 1).Sized(720, 130);
        var gold = purse.Counter<GoldValueUi>("Purse", ResourceType.Gold, 334, 66, 190);
        var gems = purse.Counter<GemValueUi>("Jewels", ResourceType.Gem, 534, 66, 170);
        var drawers = root.Drawers(("Shop", "Shop", "TITLE_OK"), ("Cards", "Cards", "TITLE_TROOPS"), ("Home", "Home", "TITLE_HEROES"), ("Russian", "Language", "TITLE_LANGUAGE"));
        drawers[1].IsOn = true;
        drawers[2].Changed += isOn =>
        {
            if (isOn) PopupManager.Spawn<PickHeroPopup>("Prefabs/Popups/PickHero/PickHeroPopup")?.Init(BasePopupType.Overlay);
        };
        drawers[3].Changed += _ => GameSingleton.Instance.ReadWriteDataSetting.SetLanguageSetting((int)LANGUAGE_KEY.RU);
        root.Enter();
        gold.RefreshUi();
        gems.RefreshUi();
        var page = Pool.Spawn(PopupManager.Templates.tabCardManagerV2, root)!.Get<BaseTab>()!;
        // Spawned last, the page would lie over everything. Right behind the backdrop in order, it
        // stays beneath the header and the drawers.
        page.Owner.SiblingIndex = wall.Owner.SiblingIndex + 1;
        page.Init();
        page.Show();
    }

    /// A few are missing, of every kind.
    private static bool IsOwned(int card) => card is 0 or 1 || (Cards.GetCardConfigData(card)!.Unlockatarena < 4 && card % 5 != 3 && card > 100) || card is 1003 or 1023 or 1041 or 1025 or 1030;

    private static CardDatabaseItem Own(int card)
    {
        var row = Cards.GetCardConfigData(card)!;
        // The remainder adds 0 to 5 levels to what the rarity gives, and 13 is the ceiling. Card
        // 1007 gets 5 more, since 1007 % 6 = 5.
        var level = Math.Min(13, GameSingleton.Instance.GameConfigManager.RarityToLevel(row.RARITY) + card % 6);
        // Gives 0 to 12 eighths of the copies needed, so that some cards have enough for an
        // upgrade and others don't. For 1007 it is 5035 % 13 = 4 eighths, which is half.
        return new(card, level, CardManager.GetCopiesNeeded(level, row.RARITY) * (card * 5 % 13) / 8, true);
    }

    private static void Upgrade(int card)
    {
        var owned = Cards.GetCardData(card, true)!;
        var rarity = Cards.GetCardConfigData(card)!.RARITY;
        var next = GameSingleton.Instance.GameConfigManager.GetNextLvRequirementAndReward(owned.Level, rarity)!;
        Player.Me.gold -= next.goldRequire;
        // Carries the new totals, not the differences: the level reached and the copies left over.
        MessageBus.Publish(new ServerResponseUpgradeCardData(new((short)card, (byte)(owned.Level + 1), (ushort)(owned.CurrentDupCard - next.duplicationRequire))));
        // Comes after the gold has been lowered, so that a listener who reads the purse finds the
        // new sum.
        MessageBus.Publish(new OnPlayerCurrencyValueChanged(CurrencyType.Gold));
    }
}
