using System.Numerics;
using Quarvel.Rules;

namespace Quarvel.Simulation.Lab;

/// Two cards meet on an open field, a Baker Guard before each, and no hall shoots.
public sealed class Duel : ILog, DataTransfer
{
    private const int Level = 9, Odo = 2, BakerGuard = 1007;
    private const int Arrival = 2 * BattleConfigs.SERVER_FPS, Longest = 30 * BattleConfigs.SERVER_FPS, SpellLength = 7 * BattleConfigs.SERVER_FPS;
    private const float Road = 1.6f;

    private static readonly BaseServerConfigManager Config = new SheetConfigManager();

    private readonly BattleSimulator battle;

    private Duel(int seed)
    {
        battle = new BattleSimulator(Config, this, this, GameplayMode.Classic, false, 0, Deck(), Deck(), BattleMaps.Of(GameplayMode.Classic), seed);
        // Heroes come from their roofs, once they stand there.
        Tick(Arrival);
    }

    public bool IsDebugOn => false;

    /// What the exchange brings the first card, in lamp-fire: the other's loss less its own.
    public static float Play(CardConfigData card, CardConfigData other, int seed) =>
        card.TROOPTYPE == TroopType.Spell ? new Duel(seed).Cast(card, other)
        : other.TROOPTYPE == TroopType.Spell ? -new Duel(seed).Cast(other, card)
        : new Duel(seed).Fight(card, other);

    private float Fight(CardConfigData card, CardConfigData other)
    {
        var (own, theirs) = (Send(0, card.Id, new(Road, -2.9f)), Send(1, other.Id, new(Road, -0.9f)));
        Send(0, BakerGuard, new(Road + 0.3f, -2.4f));
        Send(1, BakerGuard, new(Road - 0.3f, -1.4f));
        Tick(Arrival);
        for (var frame = Arrival; frame < Longest && HasUnits(0) && HasUnits(1); frame++) Tick(1);
        return Lost(theirs, other) * other.Manacost - Lost(own, card) * card.Manacost;
    }

    /// It falls on somebody who walks.
    private float Cast(CardConfigData spell, CardConfigData victim)
    {
        var units = Send(1, victim.Id, new(Road, -0.9f));
        Tick(Arrival);
        Send(0, spell.Id, units.Aggregate(Vector2.Zero, (sum, unit) => sum + unit.Position) / units.Count);
        Tick(SpellLength);
        return Lost(units, victim) * victim.Manacost - spell.Manacost;
    }

    private void Tick(int frames)
    {
        for (var frame = 0; frame < frames; frame++) battle.Update();
    }

    private List<BaseGameEntity> Send(int team, int card, Vector2 place) =>
        [.. battle.SpawnTroop(team, card, battle.GetFreeUid(team, 1, false)![0], place, battle.FrameCount, false, false, true, new CardData(card, Level)) ?? throw new InvalidOperationException($"Card {card} finds no place.")];

    private bool HasUnits(int team) => battle.EntityDataList.Exists(unit => unit.TeamId == team && unit.TroopType is (TroopType.Hero or TroopType.Troop or TroopType.Tower));

    /// Buildings wear out by themselves: that is nobody's merit.
    private float Lost(List<BaseGameEntity> units, CardConfigData card)
    {
        var left = units.Average(unit => unit.IsAlive() ? unit.EntityStat.hp.workValue / unit.EntityStat.hp.originalValue : 0);
        if (card.TROOPTYPE != TroopType.Tower || left <= 0) return 1 - left;
        var life = Config.GetSkillSpellValue(card.Id, SkillValueType.LifeTime, Level);
        var worn = life > 0 ? (battle.FrameCount - Arrival) * BattleConfigs.FRAME_DELTATIME / life : 0;
        return Math.Max(0, 1 - left - worn);
    }

    private static DeckData Deck() => new(new CardData(Odo, Level), [.. new[] { 1000, 1001, 1003, 1007, 1005, 2001 }.Select(card => new CardData(card, Level))]);

    public void SendData(int[] data) { }
    public void SendDataGameover(int[] data) { }
    public void OnEndGame() { }
    public void SendChat(int idChat, int teamId) { }
    public void OnReciveData(int[] data) { }
    public void LogDebug(string text) { }
    public void LogError(string text) => throw new InvalidOperationException(text);
    public void LogFormat(string format, params object[] args) { }
}
