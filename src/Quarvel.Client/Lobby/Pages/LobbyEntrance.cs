using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Lobby;

/// The lobby comes when its place and its hero are painted; the scene before it stays until then.
internal static class LobbyEntrance
{
    private const float Patience = 10;

    /// What stands at home whoever lives there. It is built here, and only enters the lobby.
    private static readonly string[] Home = ["Prefabs/Lobby/BattleTab", "Prefabs/Popups/BattleTab/PlayerInfor", "Prefabs/Popups/BattleTab/Function Bar", "Prefabs/Popups/BattleTab/Signpost"];

    public static string Sight => "GUI/LobbyBackground/Arena" + Player.Me.Arena;

    /// Who stands there. It may be asked before the sheets are read, which name everybody's first deck.
    public static int Hero => GameSingleton.Instance.CardManager is var cards && cards.GetCardDeckData(cards.GetCurrentDeckId(), false) is { } deck ? deck.HeroId : 0;

    /// Nobody is sold anything before his first battle.
    public static bool HasOffers => GameSingleton.Instance.TutorialManager.TutorialOver && Player.Me.GetMatchCount() > 0;

    public static IEnumerator Prepare()
    {
        var (sight, hero, asked) = (Resources.LoadInBackground<Sprite>(Sight), Resources.LoadInBackground<FigureSheet>(GamePictures.Stage(Hero)), Time.UnscaledNow);
        if (HasOffers) PopupManager.Instance.OrderOfferPopups();
        var isStart = Scenes.Running.Name == nameof(SceneName.FirstScene);
        var signs = Home.SelectMany(part => Pool.Warm(part, 1)).SelectMany(part => part.Children).SelectMany(part => part.GetAllInChildren<Image>()).ToArray();
        while (!(signs.Count(sign => !sign.IsPainted) == 0 && sight.IsDone && hero.IsDone) && Time.UnscaledNow - asked < Patience)
        {
            // The street is alive by itself.
            if (!isStart) WaitingFlames.Tend();
            yield return null;
        }
        // What the last battle left lying about would stay for the evening.
        if (Scenes.Running.Name == nameof(SceneName.Gameplay)) FreedMemory.GiveBack();
    }
}
