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
    private const float Patience = 3;

    public static string Sight => "GUI/LobbyBackground/Arena" + Player.Me.Arena;

    /// Who stands there. It may be asked before the sheets are read, which name everybody's first deck.
    public static int Hero => GameSingleton.Instance.CardManager is var cards && cards.GetCardDeckData(cards.GetCurrentDeckId(), false) is { } deck ? deck.HeroId : 0;

    /// Nobody is sold anything before his first battle.
    public static bool HasOffers => GameSingleton.Instance.TutorialManager.TutorialOver && Player.Me.GetMatchCount() > 0;

    public static IEnumerator Prepare()
    {
        var (sight, hero, asked) = (Resources.LoadInBackground<Sprite>(Sight), Resources.LoadInBackground<FigureSheet>(GamePictures.Stage(Hero)), Time.UnscaledNow);
        if (HasOffers) PopupManager.Instance.OrderOfferPopups();
        while (!(sight.IsDone && hero.IsDone) && Time.UnscaledNow - asked < Patience) yield return null;
        // What the last battle left lying about would stay for the evening.
        if (Scenes.Running.Name == nameof(SceneName.Gameplay)) FreedMemory.GiveBack();
    }
}
