using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Lobby;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;
using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;

namespace Quarvel.Desktop.TestScenes;

/// Packs of all kinds, opened without a server.
[TestScene("packs")]
internal sealed class PacksScene : Component
{
    protected override void OnCreated()
    {
        FirstLoadingScene.WakeAll();
        Timers.AfterFrames(2, Build);
    }

    private static void Build()
    {
        CacheTool.myData = new("Morvane", 1962) { countryCode = "fr", gold = 12692, gem = 369 };
        CacheTool.myData.arenaData!.Init(3);
        var root = SceneObject.Rect("Canvas");
        root.Add<Canvas>().Camera = SceneObject.Create("Camera").Add<Camera>();
        root.Backdrop("GUI/LobbyBackground/Arena7");
        var screen = root.With(SceneObject.Rect("Screen"));
        screen.RectTransform.Sized(720, 1280);
        Add("Trunk", () => Open(CardPackType.MagicalPack, 0, [Gold(212), new(CardType.Gem, 4), Card(1007, 18), Card(2001, 15), Card(1014, 7), Card(1026, 1), Card(1033, 1)], [Card(1035, 4)]));
        Add("Satchel", () => Open(CardPackType.LeatherPack, 0, [Gold(40), Card(1002, 3), Card(1003, 2)]));
        Add("Late", () => Open(CardPackType.GiantPack, 9, [Gold(900), Card(1001, 40), Card(1002, 30), Card(1003, 20)]));
        root.Enter();

        void Add(string name, Action press)
        {
            var sign = screen.Sign(name, Meaning.Neutral, 190 + screen.Children.Count % 2 * 340, 700 - screen.Children.Count / 2 * 100, 320);
            sign.Caption().Set(name);
            sign.Clicked += press;
        }
    }

    private static CardFromCardPackData Gold(int quantity) => new(CardType.Gold, quantity);
    private static CardFromCardPackData Card(int card, int quantity) => new(CardType.CardUnit, quantity, card);

    private static void Open(CardPackType type, float seconds, List<CardFromCardPackData> cards, List<CardFromCardPackData>? bonus = null)
    {
        PopupManager.Instance.ShowCardPackPopup(type, () => { });
        var uid = GameSingleton.Instance.CurrentTimePackUID!;
        Timers.AfterSeconds(seconds + 1.6f, () => MessageBus.Publish(new PackDataResponseFromServer(new(type) { cardDatas = cards, bonusCardData = bonus }, uid)));
    }
}
