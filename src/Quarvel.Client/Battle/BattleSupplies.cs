using Quarvel.Art.Figures;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// What a battle shows. Workers make it while something covers the field, so that the battle never waits for a picture.
public static class BattleSupplies
{
    private const int AcrobatTrio = 1039;

    /// Who wasn't seen for so many seconds makes room for the battle, and nobody expects him back after it.
    private const float Unseen = 1;

    /// The rows of a hero that call somebody: his skill, on the hall and on the field.
    private static readonly int[] HeroRows = [0, 500, 600, 700];

    private static readonly PerRun<List<Func<bool>>> Orders = new(() => []);

    /// What the battle got, and how to let go of it.
    private static readonly PerRun<Dictionary<string, Action>> Shelf = new(() => []);

    private static List<Func<bool>> Ordered => Orders.Value;
    private static Dictionary<string, Action> Stock => Shelf.Value;

    private static GameSingleton Game => GameSingleton.Instance;

    /// Covers stay until it is false.
    public static bool AreMissing
    {
        get
        {
            Ordered.RemoveAll(isThere => isThere());
            return Ordered.Count > 0 || Uploads.IsBusy;
        }
    }

    /// Everything that is known before the scene comes. A bot chooses its cards later.
    public static void Order()
    {
        var (me, opponent) = (Player.Me, BattleSetup.Now.Opponent);
        var last = Stock.ToArray();
        Stock.Clear();
        OrderDeck();
        Game.MapDatabaseManager.ChooseLongCastleMap();
        Order<Sprite>(Game.MapDatabaseManager.GetGameplayMapPrefab(BattleSetup.Now.Arena, BattleSetup.Now.Mode));
        foreach (var castle in Game.VisualDatabaseManager.GetCastlePaths(BattleSetup.Now.Mode)) Order<Sprite>(castle);
        foreach (var isAlly in new[] { true, false })
            foreach (var thing in new[] { Fixtures.Lamp, Fixtures.Lantern, Fixtures.Lens }) Order<FigureSheet>(GamePictures.Figure(thing, isAlly));

        if (!BattleSetup.Now.IsOffline)
        {
            OrderTroops(me.cardInDesks ?? [], null, isAlly: true);
            OrderTroops(opponent.cardInDesks ?? [], new(opponent.heroID, opponent.heroLevel), isAlly: false);
        }
        MakeRoom();
        foreach (var (path, release) in last)
            if (!Stock.ContainsKey(path)) release();
    }

    /// What is known before there is an opponent.
    public static void OrderOwn()
    {
        OrderDeck();
        MakeRoom();
    }

    private static void OrderDeck()
    {
        var cards = Game.CardManager;
        var deck = cards.GetDeckData(cards.GetCurrentDeckId());
        Order<FigureSheet>(GamePictures.Effects);
        Order<FigureSheet>(GamePictures.Emotes);
        foreach (var print in Prints.Battle) Order<Sprite>(print);
        foreach (var card in deck.cardDatas)
            if (cards.GetCardConfigData(card.cardId, false) is { } row) Order<Sprite>($"GUI/Hud/card_{row.Id}_{row.RARITY}");
        OrderTroops(deck.cardDatas, deck.heroData, isAlly: true);
    }

    public static void OrderTroops(IEnumerable<CardData> deck, CardData? hero, bool isAlly)
    {
        // Heroes greet each other before the battle.
        if (hero is not null) Order<FigureSheet>(GamePictures.Stage(hero.cardId, isAlly));
        var cards = deck.Select(card => card.cardId).Concat(hero is null ? [] : HeroRows.Select(row => hero.cardId + row));
        foreach (var look in cards.SelectMany(WithCompanions).Distinct().SelectMany(card => Looks(card, isAlly))) Order<FigureSheet>(look);
    }

    public static Loading<T> Order<T>(string path) where T : class
    {
        var loading = Resources.LoadInBackground<T>(path);
        if (!loading.IsDone) Ordered.Add(() => loading.IsDone || !loading.IsValid);
        Stock[path] = loading.Release;
        return loading;
    }

    /// Only once all is ordered: what came while an opponent was looked for would have to be painted again.
    private static void MakeRoom() => Resources.Rest(path => !Stock.ContainsKey(path), Unseen);

    /// And whomever it calls, and whom those call.
    private static IEnumerable<int> WithCompanions(int card)
    {
        for (var seen = new HashSet<int>(); seen.Add(card);)
        {
            yield return card;
            if (Game.GameConfigManager.GetSkillSpellValues(card)?.GetValueOrDefault(SkillValueType.CardID) is { } called) card = (int)called.Skillvaluefirstlv;
        }
    }

    /// What home showed, and the greeting: the battle needs the room more than they do.
    public static bool IsForLater(string path) => !Stock.ContainsKey(path) || path.StartsWith("Figures/Stage/", StringComparison.Ordinal);

    /// What nobody needs once the result covers the field.
    public static bool IsOfField(string path) => !IsForLater(path) && !path.StartsWith("GUI/", StringComparison.Ordinal) && path != GamePictures.Emotes;

    private static IEnumerable<string> Looks(int card, bool isAlly)
    {
        if (!Roster.Names.ContainsKey(card)) return [];
        var others = card == AcrobatTrio ? ["Acrobat Duo", "Last Acrobat"] : Roster.Members(card).Skip(1);
        return [GamePictures.Figure(card, isAlly), .. others.Select(other => GamePictures.Figure(other, isAlly))];
    }
}
