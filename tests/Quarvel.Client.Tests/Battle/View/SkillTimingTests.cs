/*
 * Compares what the simulator does to units with what the client shows of it, over the same clock.
 * One test notes when each golem loses health and when its picture flashes; another follows a bear
 * that is moved by a magician. The last takes spell previews from the view service before casting
 * the same spell. All of them spawn through the base class and observe once per frame in Pass.
 */
using System.Numerics;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

/// What a player sees of a spell is what it does: the same people flinch whom it hurts, and at that moment.
public sealed class SkillTimingTests() : FieldBattle(GameplayMode.BridgeOfDeath)
{
    private const int Golem = 1011, SnowGlobe = 1026;

    /// Frozen ones shine a little all the time; a blow is brighter.
    private const float FrostShine = 0.4f;

    /// <summary>
    /// Three places lie close to the middle and two far out at the sides, so that a spell aimed at
    /// the first can hit some golems and miss others.
    /// </summary>
    private static readonly Vector2[] Places = [new(0, 0.2f), new(0.5f, 0.4f), new(-0.5f, 0), new(2.2f, 0.3f), new(-2.4f, 0.4f)];

    [Theory]
    [InlineData(500)]
    [InlineData(503)]
    [InlineData(1004)]
    [InlineData(1020)]
    [InlineData(1025)]
    [InlineData(1042)]
    [InlineData(2002)]
    public void Those_who_are_hurt_flinch_when_it_happens(int spell)
    {
        var golems = Places.Select(place => Spawn(1, Golem, place)).ToList();
        Pass(1, () => { });
        // Whoever walked out of the ring at the last moment would make the test a matter of luck.
        Spawn(0, SnowGlobe, Places[0]);
        Pass(1.2f, () => { });
        var (hurt, flinched) = (new Dictionary<int, float>(), new Dictionary<int, float>());
        // Aims at where the first golem stands now, as it may have walked since it was spawned.
        Spawn(0, spell, battle.GetEntity(golems[0])!.Position);
        Pass(3.5f, () =>
        {
            foreach (var uid in golems)
            {
                var golem = Contexts.sharedInstance.game.GetEntityWithEntityUID(uid)!;
                // TryAdd keeps the first moment for each golem, so later damage and later flashes
                // do not move the recorded times.
                if (golem.health.value < 0.99f) hurt.TryAdd(uid, clock);
                if (golem.troopView.instance.GetCharacterMediator()!.animationService!.Figure.Flash > FrostShine) flinched.TryAdd(uid, clock);
            }
        });

        // At least one golem must be hurt and at least one spared; otherwise equal sets of hurt
        // and flinching golems would prove little.
        Assert.InRange(hurt.Count, 1, golems.Count - 1);
        Assert.Equal(hurt.Keys.Order(), flinched.Keys.Order());
        // The keys were just shown to be equal, so the lookup cannot fail. A golem hurt at 3.0 may
        // flash between 2.8 and 3.2, earlier or later.
        Assert.All(hurt, golem => Assert.InRange(flinched[golem.Key] - golem.Value, -0.2f, 0.2f));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void Whom_the_magician_sends_away_is_seen_again_only_where_he_lands()
    {
        const int Magician = 1033, Bear = 1014;
        const float OneStep = 0.05f;
        Pass(1, () => { });
        Spawn(0, Magician, new(0, -1));
        var uid = Spawn(1, Bear, new(0, 0.9f));
        var (wasAway, widest, last) = (false, 0f, (Vector3?)null);
        Pass(9, () =>
        {
            if (Contexts.sharedInstance.game.GetEntityWithEntityUID(uid) is not { hasView: true } bear) return;
            var isThere = bear.view.instance.Active;
            wasAway |= !isThere;
            // A step is measured only between two sightings with no absence between them. Going
            // away sets last to null, so the jump to the landing place is not counted, while a
            // move made in full view is.
            if (isThere && last is { } place) widest = Math.Max(widest, Vector3.Distance(place, bear.transform.position));
            last = isThere ? bear.transform.position : null;
        });
        // The bear must have vanished at some point, or a magician who did nothing would pass as
        // well.
        Assert.True(wasAway);
        Assert.InRange(widest, 0, OneStep);
    }

    /// Ghosts wear the same pictures, out of the same pool.
    [Theory]
    [InlineData(1020)]
    [InlineData(SnowGlobe)]
    public void A_spell_can_be_seen_before_each_cast_and_does_nothing_yet(int spell)
    {
        // The second round asks for a preview after a ghost was recycled and a real cast has run
        // its course, so a picture left disabled or an effect left attached by either would be
        // noticed.
        for (var cast = 0; cast < 2; cast++)
        {
            var ghost = Contexts.sharedInstance.meta.viewService.instance.CreateTroopView(spell, null, default)!;
            Assert.All(ghost.renderers, part => Assert.True(part.Enabled));
            Assert.Empty(ghost.Owner.GetAllInChildren<EffectPicture>());
            Pool.Recycle(ghost.Owner);
            Spawn(0, spell, Places[0]);
            Pass(8, () => { });
        }
    }
}
