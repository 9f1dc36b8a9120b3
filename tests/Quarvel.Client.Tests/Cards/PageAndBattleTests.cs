/*
 * Tries each card from the level its rarity starts at up to 13 in a small battle and compares what
 * it measures with the card's page. CardNumbers.Of gives the page as titles and texts, and Trial
 * reports deeds under the same titles, through Cast for spells and Fight for the rest. A deed is
 * compared if the page has its title, and one fitting value is enough. Mismatches are gathered and
 * reported together, so the first does not hide the others.
 */
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

/// Plays every card at every level and compares what happens with the numbers on its page.
public class PageAndBattleTests
{
    private const int Golem = 1011, QuiltOfCourage = 1031, Lighthouse = 1023, LastLevel = 13, Frames = 60;
    private const float Close = 0.03f;

    [Fact]
    public void At_every_level_a_card_does_what_its_page_says()
    {
        using var run = new GameRun();
        var cards = run.Game.CardManager;
        var wrong = new List<string>();
        foreach (var card in cards.GetAllCardID().Select(id => cards.GetCardConfigData(id)!))
            for (var level = run.Game.Data.Config.RarityToLevel(card.RARITY); level <= LastLevel; level++)
            {
                // In a lookup a title may repeat, and a missing one gives an empty sequence
                // instead of an exception.
                var page = CardNumbers.Of(card, cards.GetCardStats(card.Id, null, level)!).ToLookup(number => number.Title, number => number.Value);
                var battle = new Trial(run.Game.Data.Config, card, level);
                // Cast and Fight are iterators, so the battle moves on only as the loop below asks
                // for the next deed.
                var deeds = card.ATTACKTYPE == AttackType.Spell ? battle.Cast(Number("Radius")) : battle.Fight();
                foreach (var (title, values) in deeds)
                    if (page.Contains(title) && !values.Any(value => Says(page[title].First(), value)))
                        wrong.Add($"{card.Name} at level {level}: {title} {page[title].First()}, but {string.Join(" or ", values)}");

                // A spell whose page has no radius is cast with 0.2, and its Radius deed is then
                // passed over because the title is missing.
                float Number(string title) => page[title].Select(text => float.Parse(text, CultureInfo.InvariantCulture)).FirstOrDefault(0.2f);
            }
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    /// <summary>
    /// "1,250" is read as 1250 and fits 1249 to 1251. "120x3" fits a single blow of about 120 or a
    /// total of 360 give or take 3, one for the rounding of each blow.
    /// </summary>
    private static bool Says(string text, float value)
    {
        var numbers = Regex.Matches(text.Replace(",", ""), @"[\d.]+").Select(number => float.Parse(number.Value, CultureInfo.InvariantCulture)).ToArray();
        return Math.Abs(numbers[0] - value) <= 1 || (text.Contains('x') && Math.Abs(numbers[0] * numbers[1] - value) <= numbers[1]);
    }

    private sealed class Trial
    {
        private readonly BattleHost host;
        private readonly CardConfigData card;
        private readonly int level;

        public Trial(BaseServerConfigManager config, CardConfigData card, int level)
        {
            (this.card, this.level) = (card, level);
            DeckData Deck() => new(new CardData(0, 9), [new(1000, 9), new(1001, 9), new(1003, 9), new(1007, 9), new(1005, 9), new(2001, 9)]);
            host = new(new(config, GameplayMode.FriendlyBattle, 0, Deck(), Deck()) { Seed = 1 });
            Tick(5);
        }

        /// One golem stands in the middle, one just within the radius and one just outside.
        public IEnumerable<(string, float[])> Cast(float radius)
        {
            // QuiltOfCourage is tried on golems of its own side, the other spells on the
            // opponent's.
            var side = card.Id == QuiltOfCourage ? 0 : 1;
            var reach = radius + host.Simulator.ConfigManager.GetCardConfigData(Golem)!.Collisionradius;
            // The reach includes the golem's own radius. For a reach of 2.5 the golems stand at 0,
            // 2.47 and -2.53, so the last is 0.03 too far away on the other side.
            BaseGameEntity[] golems = [.. new[] { 0, reach - Close, -reach - Close }.Select(x => Place(Golem, side, x, 0, LastLevel))];
            Tick(2);
            var start = golems[0].EntityStat.hp.workValue;
            var touched = new bool[golems.Length];
            var bound = 0;
            Place(card.Id, 0, 0, 0, level);
            for (var frame = 0; frame < Frames; frame++)
            {
                Tick(1);
                bound += golems[0].IsUnderHardCc() ? 1 : 0;
                // Once touched stays touched, even if the damage is healed or the effect wears off
                // later.
                for (var i = 0; i < golems.Length; i++)
                    touched[i] |= golems[i].EntityStat.HpPercent() < 1 || golems[i].ccFlags != 0;
            }
            yield return ("Damage", [start - golems[0].EntityStat.hp.workValue]);
            yield return ("Freezes for", [bound * BattleConfigs.FRAME_DELTATIME]);
            // If just the first two were touched, the page's own radius is returned and fits;
            // otherwise -1 is, which lies more than 1 from a positive radius.
            if (radius > 0)
                yield return ("Radius", [touched is [true, true, false] ? radius : -1]);
        }

        public IEnumerable<(string, float[])> Fight()
        {
            var blows = new HashSet<float>();
            var fighter = Place(card.Id, 0, 0, 0, level);
            // Blows by others enter as 0, which fits a page figure only if that is 1 or less.
            host.Simulator.eventBus.Subscribe<TroopDealDamageEvent>(e => blows.Add(e.damageData.FromUid == fighter.EntityId ? e.damageData.Value : 0));
            yield return ("Health", [fighter.EntityStat.hp.originalValue]);
            Tick(2);
            Place(Golem, 1, 0, 0.6f, LastLevel);
            Tick(Frames);
            // Its beam is told by the second.
            if (card.Id == Lighthouse)
                yield break;
            // If no blow landed the array is empty, and a page that names damage is then reported
            // as wrong.
            yield return ("Damage", [.. blows]);
            yield return ("Damage all around", [.. blows]);
        }

        private BaseGameEntity Place(int id, int team, float x, float y, int itsLevel)
        {
            var uid = host.Simulator.GetFreeUid(team, 1, true)![0];
            var unit = host.Simulator.SpawnTroop(team, id, uid, new Vector2(x, y), host.Simulator.FrameCount, false, false, false, new CardData(id, itsLevel), true)![0];
            // Set again after the spawn, as the radius check needs the unit at exactly this point.
            unit.Position = new Vector2(x, y);
            // Golems serve as targets and are held in place, unless the golem is itself the card
            // on trial and has to act.
            if (id == Golem && card.Id != Golem)
                unit.EntityStat.moveData.freezeCount = 100;
            return unit;
        }

        private void Tick(int frames)
        {
            for (var i = 0; i < frames; i++)
                host.Tick();
        }
    }
}
