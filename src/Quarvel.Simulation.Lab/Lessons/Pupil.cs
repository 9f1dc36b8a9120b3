using System.Numerics;

namespace Quarvel.Simulation.Lab;

/// Answers as the steps of the second battle show it; then somebody else plays on.
public sealed class Pupil(BattleSimulator battle, Random random, Hand afterwards) : Hand(battle)
{
    private static readonly (Trait Enemy, float Offset, float Range, int[] Disturbing, Func<CardConfigData, bool> Fits, bool IsLast)[] Steps =
    [
        (Trait.Splash, -0.5f, 6, [], IsDuellist, false),
        (Trait.Swarm, -2.8f, 6, [1007, 1036], card => card is { TRAIT: Trait.Splash, ATTACKTYPE: AttackType.Ranged }, false),
        (Trait.Single, -1.5f, 6, [1016, 2001], card => card.TRAIT == Trait.Swarm, false),
        (Trait.Splash, -3, 6, [1000], IsDuellist, false),
        (Trait.Splash, -3, 10, [], card => card.ATTACKTYPE == AttackType.Ranged, true),
    ];

    private readonly List<(int Step, int Answer, Trait Enemy, bool HasMet)> _fights = [];
    private float _since, _free;

    /// For how long each step had to wait for its enemy and its card.
    public List<float> Waits { get; } = [];

    /// Which answers beat what they were sent against. The last one only helps.
    public Dictionary<int, bool> Beaten { get; } = [];

    public bool IsDone => Waits.Count == Steps.Length;

    public override void Tick(float time)
    {
        Judge();
        if (IsDone)
        {
            afterwards.Tick(time);
            return;
        }
        if (time < _free) return;
        var step = Steps[Waits.Count];
        if (FindEnemy(step.Enemy, step.Range) is not { } enemy || Battle.EntityDataList.Exists(unit => unit.TeamId == 0 && step.Disturbing.Contains(unit.CardId))) return;
        var slots = Enumerable.Range(0, DataPacker.numOfCardInHand).Where(slot => CardIn(slot) is { TROOPTYPE: not (TroopType.Hero or TroopType.HeroSkill) } card && step.Fits(card)).ToList();
        if (slots.Count == 0 || CardIn(step.IsLast ? slots[^1] : slots[0])!.Manacost > Mana) return;
        var slot = step.IsLast ? slots[^1] : slots[0];
        _fights.Add((Waits.Count, CardIn(slot)!.Id, step.Enemy, false));
        Play(slot, new(-Math.Abs(enemy.X), enemy.Y + step.Offset));
        Waits.Add(time - _since);
        // The card lands, and the next sentence is read while time stands still.
        _since = _free = time + 0.8f + random.NextSingle() * 2;
    }

    private static bool IsDuellist(CardConfigData card) => card is { TRAIT: Trait.Single, ATTACKTYPE: AttackType.Melee };

    /// An answer has won when it still stands where nobody of theirs does.
    private void Judge()
    {
        for (var i = _fights.Count - 1; i >= 0; i--)
        {
            var (step, answer, trait, hasMet) = _fights[i];
            var mine = Battle.EntityDataList.Exists(unit => unit.TeamId == 0 && unit.CardId == answer);
            var theirs = Battle.EntityDataList.Exists(unit => unit.TeamId == 1 && unit.TroopType == TroopType.Troop && Battle.ConfigManager.GetCardConfigData(unit.CardId)?.TRAIT == trait);
            if (mine && theirs) _fights[i] = (step, answer, trait, true);
            else if (hasMet || !theirs)
            {
                Beaten[step] = hasMet && mine;
                _fights.RemoveAt(i);
            }
        }
    }

    private Vector2? FindEnemy(Trait trait, float range) => Battle.EntityDataList
        .Find(unit => unit.TeamId == 1 && unit.TroopType is TroopType.Troop or TroopType.Hero && Battle.ConfigManager.GetCardConfigData(unit.CardId)?.TRAIT == trait
            && Vector2.Distance(unit.Position, Battle.GetCastlePosition(0)) < range)?.Position;
}
