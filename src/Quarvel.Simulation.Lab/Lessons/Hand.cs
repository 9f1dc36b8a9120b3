using System.Numerics;

namespace Quarvel.Simulation.Lab;

/// Plays the blue side's cards.
public abstract class Hand(BattleSimulator battle)
{
    private const float Step = 0.25f, Farthest = 6;

    protected BattleSimulator Battle { get; } = battle;

    protected float Mana => Battle.GetPlayerResourceses()[0].Mana;
    protected DeckData Deck => Battle.deckData[0];

    public abstract void Tick(float time);

    protected CardConfigData? CardIn(int slot)
    {
        var index = Deck.DeckDataGenerator.GetCardIndex(slot);
        return index > 0 && Deck.CardIndexInHandToCardId.TryGetValue(index, out var card) ? Battle.ConfigManager.GetCardConfigData(card) : null;
    }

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
        if (CardIn(slot) is not { } card || card.Manacost > Mana || (slot == InputRules.HeroSlot && (Deck.IsCooldown(SimulatorTools.cardIndexForHero) || !Battle.GetCastle(0).isHeroStandOnCastle)))
        {
            if (time - _wantedSince > Patience) _wanted = null;
            return;
        }
        var isSpell = card.TROOPTYPE is TroopType.Spell or TroopType.HeroSkill;
        Play(slot, new(random.NextSingle() * 5 - 2.5f, isSpell ? random.NextSingle() * 4.5f - 1 : random.NextSingle() * 2.3f - 3));
        _wanted = null;
        _next = time + shortest + random.NextSingle() * (longest - shortest);
    }
}
