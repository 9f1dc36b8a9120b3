using Quarvel.Art.Figures;

namespace Quarvel.Client;

/// <summary>Has everybody drawn who can come out of a deck, while the battle is still being greeted.</summary>
public static class BattleFigures
{
    private const int AcrobatTrio = 1039;

    private static readonly string[] Acrobats = ["Acrobat Duo", "Last Acrobat"];

    /// <summary>Lamp, lantern and lens stand on the field and belong to no deck.</summary>
    private static readonly int[] OnTheField = [10000, 10002, 10003];

    public static void PrepareField()
    {
        Resources.LoadInBackground<FigureSheet>(GamePictures.Effects);
        Prepare(OnTheField, isAlly: true);
    }

    /// <summary>One that isn't drawn yet shows as soon as it is.</summary>
    public static void Wear(this FigurePlayer player, string look)
    {
        player.Sheet = null;
        if (Resources.Has<FigureSheet>(look)) player.Sheet = Resources.Load<FigureSheet>(look);
        else Resources.LoadInBackground<FigureSheet>(look).OnDone(sheet => player.Sheet ??= sheet);
    }

    public static void Prepare(IEnumerable<int> cards, bool isAlly)
    {
        foreach (var look in cards.SelectMany(WithCompanions).Distinct().SelectMany(card => Looks(card, isAlly)))
            if (!Resources.Has<FigureSheet>(look)) Resources.LoadInBackground<FigureSheet>(look);
    }

    /// <summary>And whomever it calls, and they call; a hero also has a skill.</summary>
    private static IEnumerable<int> WithCompanions(int card)
    {
        if (card < GameplayGeneralVariables.HERO_SKILL_ID_OFFSET) yield return card + GameplayGeneralVariables.HERO_SKILL_ID_OFFSET;
        for (var next = card; Roster.Names.ContainsKey(next);)
        {
            yield return next;
            var called = (int)GameSingleton.Instance.GameConfigManager.GetSkillSpellValue(next, SkillValueType.CardID, 1);
            if (called == 0 || called == next) yield break;
            next = called;
        }
    }

    private static IEnumerable<string> Looks(int card, bool isAlly)
    {
        yield return GamePictures.Figure(card, isAlly);
        var others = card == AcrobatTrio ? Acrobats : Roster.Members(card).Skip(1);
        foreach (var other in others) yield return GamePictures.Figure(other, isAlly);
    }
}
