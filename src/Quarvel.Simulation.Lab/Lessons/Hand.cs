using System.Numerics;

namespace Quarvel.Simulation.Lab;

/// Plays the blue side's cards.
public abstract class Hand(BattleSimulator battle)
{
    private const float Step = 0.25f, Farthest = 6;

    protected BattleSimulator Battle { get; } = battle;

    protected float Mana => Battle.GetPlayerResourceses()[0].Mana;
    protected DeckData Deck => Battle.deckData[0];

    /// Null for who plays as a bot does.
    public static Hand? Of(Learner learner, BattleSimulator battle, Random random) => learner switch
    {
        Learner.Beginner => new Beginner(battle, random, 3, 8),
        Learner.Slow => new Beginner(battle, random, 9, 20),
        Learner.Hasty => new Hasty(battle, random),
        Learner.Defender => new Defender(battle),
        _ => null,
    };

    public abstract void Tick(float time);

    protected CardConfigData? CardIn(int slot)
    {
        var index = Deck.DeckDataGenerator.GetCardIndex(slot);
        return index > 0 && Deck.CardIndexInHandToCardId.TryGetValue(index, out var card) ? Battle.ConfigManager.GetCardConfigData(card) : null;
    }

    protected bool CanPlay(int slot) => CardIn(slot) is { } card && card.Manacost <= Mana
        && (slot != InputRules.HeroSlot || (!Deck.IsCooldown(SimulatorTools.cardIndexForHero) && Battle.GetCastle(0).isHeroStandOnCastle));

    /// Where it may land next to that place, as the game puts it.
    protected void Play(int slot, Vector2 place)
    {
        if (Battle.GetFreeUid(0, 1, false) is not [var uid] || CardIn(slot) is not { } card) return;
        for (var far = 0f; far < Farthest; far += Step)
            for (var turn = 0; turn < 16; turn++)
            {
                var near = place + far * new Vector2(MathF.Cos(turn * MathF.PI / 8), MathF.Sin(turn * MathF.PI / 8));
                if (!Territory.Allows(Battle, 0, card.Id, near)) continue;
                Battle.OnGetUserInput(new DeployTroop(UserInputType.DeployCardInHand, 0, slot, uid, near, Battle.FrameCount));
                return;
            }
    }
}

/// Plays whatever he can pay, before his hall on the side where he is attacked.
public sealed class Defender(BattleSimulator battle) : Hand(battle)
{
    private const float Pause = 4.8f;
    private static readonly Vector2 Place = new(0.85f, -1.7f);

    private float _next = Pause;
    private int _turn;

    public override void Tick(float time)
    {
        if (time < _next) return;
        _next = time + Pause;
        _turn++;
        var slots = Enumerable.Range(0, DataPacker.numOfCardInHand).Select(slot => (slot + _turn) % DataPacker.numOfCardInHand).Prepend(InputRules.HeroSlot);
        foreach (var slot in slots)
            if (CanPlay(slot))
            {
                Play(slot, IsAttackedLeft() ? Place with { X = -Place.X } : Place);
                return;
            }
    }

    private bool IsAttackedLeft() =>
        Battle.EntityDataList.Where(unit => unit is { TeamId: 1, TroopType: TroopType.Troop or TroopType.Hero, Position.Y: < 0 }).MinBy(unit => unit.Position.Y) is { } enemy
            ? enemy.Position.X < 0
            : _turn % 2 == 0;
}

/// Drops any card that he can pay as close to a bridge as he may, and mostly to the same one.
public sealed class Hasty(BattleSimulator battle, Random random) : Hand(battle)
{
    private const float OtherBridge = 0.2f;

    private readonly Vector2[] _bridges = [.. battle.EntityDataList.OfType<CrystalArcaneEntity>().Select(lens => lens.Position)];
    private readonly int _favourite = random.Next(2);

    private float _next = 1 + random.NextSingle();

    public override void Tick(float time)
    {
        if (time < _next) return;
        _next = time + 1 + random.NextSingle();
        var slots = Enumerable.Range(0, DataPacker.numOfCardInHand).Append(InputRules.HeroSlot).Where(CanPlay).ToList();
        if (slots.Count == 0) return;
        Play(slots[random.Next(slots.Count)], _bridges[random.NextSingle() < OtherBridge ? 1 - _favourite : _favourite]);
    }
}

/// Wants one card, waits until it can be paid, and drops it anywhere.
public sealed class Beginner(BattleSimulator battle, Random random, float shortest, float longest) : Hand(battle)
{
    private const float Patience = 4;

    private float _next = 1 + random.NextSingle() * longest, _wantedSince;
    private int? _wanted;

    public override void Tick(float time)
    {
        if (time < _next) return;
        if (_wanted is not { } slot)
        {
            slot = random.Next(6) == 0 ? InputRules.HeroSlot : random.Next(DataPacker.numOfCardInHand);
            (_wanted, _wantedSince) = (slot, time);
        }
        if (!CanPlay(slot))
        {
            if (time - _wantedSince > Patience) _wanted = null;
            return;
        }
        var isSpell = CardIn(slot)!.TROOPTYPE is TroopType.Spell or TroopType.HeroSkill;
        Play(slot, new(random.NextSingle() * 5 - 2.5f, isSpell ? random.NextSingle() * 4.5f - 1 : random.NextSingle() * 2.3f - 3));
        _wanted = null;
        _next = time + shortest + random.NextSingle() * (longest - shortest);
    }
}
