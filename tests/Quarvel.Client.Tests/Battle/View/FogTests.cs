/*
 * Checks that units in the fog stay hidden together with their effects, and that units in the
 * light are shown. The constructor loads a foggy field and puts one engaged baker of team 0 near
 * the middle, which gives the light. Tests spawn enemies of team 1 at Near or Far and run frames
 * so that views and layers catch up. What counts as seen is decided by the layer of the scene
 * object, compared with Seen.
 */
using System.Numerics;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

/// What the fog hides gives itself away with nothing, and hides nobody else.
public sealed class FogTests : IDisposable
{
    private const int Baker = 1007, Brona = 0, Aurel = 5, Glassblower = 1030, Seen = GameplayGeneralVariables.GAMEOBJECT_REVEAL_LAYER;

    /// <summary>
    /// The baker stands at Y -0.5, so Near is 1 away from him and Far 5.5, which is out of his
    /// light.
    /// </summary>
    private static readonly Vector3 Near = new(0, 0.5f, 0), Far = new(0, 5, 0);

    private readonly GameRun run = new();
    private readonly GameContext game = Contexts.sharedInstance.game;

    public FogTests()
    {
        Scenes.Register("Field", () =>
        {
            SceneObject.Create("World").Add<BattleWorldController>();
            SceneObject.Create("Effects").Add<EffectCasterSystem>();
        });
        // Aurel's light would tell of all that is dear.
        BattleSetup.Coming = new() { Map = 0, HasFog = true, Opponent = new() { heroID = Aurel } };
        Scenes.Load("Field");
        run.Frames(2);
        // This unit has uid 4, which the striking test below uses as the enemy's target.
        game.Spawn(Baker, 4, 0, new(0, -0.5f, 0)).characterState.value = CharacterState.Enagage;
        run.Frames(2);
    }

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_figure_that_was_lost_in_the_fog_comes_back_in_the_light()
    {
        var enemy = game.Spawn(Baker, 5, 1, Far);
        run.Frames(2);
        Assert.NotEqual(Seen, enemy.troopView.instance.GetCharacterMediator()!.GetRendererLayerID());
        enemy.isDestroyed = true;
        run.Frames(2);
        // The new view is asked for after the hidden enemy has gone. Should it reuse that figure,
        // a layer left over from the fog would show up here.
        var ghost = Contexts.sharedInstance.meta.viewService.instance.CreateTroopView(Baker, null, default);
        Assert.Equal(Seen, ghost!.GetRendererLayerID());
    }

    [Fact]
    public void What_was_done_to_somebody_comes_out_of_the_fog_with_him()
    {
        var enemy = game.Spawn(Baker, 5, 1, Far);
        run.Frames(2);
        var troop = (BaseTroopViewController)enemy.troopView.instance;
        // ccFlag is a set of bits, one per EVisualEffect, so the effect's number is turned into a
        // bit by shifting.
        enemy.entityData.value.ccFlag = 1 << (int)EVisualEffect.HpRegen;
        troop.OnUpdateDataFromSnapshot();
        Assert.DoesNotContain(Seen, Layers());

        enemy.transform.position = Near;
        run.Frames(2);
        // Comparing with a list of exactly one layer means that the figure and the effect put on
        // it in the fog must both have moved into the light.
        Assert.Equal([Seen], Layers());

        // Pictures on inactive objects are left out, and the query is run afresh on each call, so
        // it gives the layers of that moment.
        IEnumerable<int> Layers() => troop.Owner.GetAllInChildren<Renderer>().Where(picture => picture.Owner.Active).Select(picture => picture.Owner.Layer).Distinct();
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void Heroes_arrive_in_splendour_only_where_they_are_seen(int hero)
    {
        var before = ListShining();
        var hidden = game.Spawn(hero, 7, 1, Far);
        run.Frames(2);
        Assert.Empty(ListShining().Except(before));
        hidden.isDestroyed = true;
        // The hidden hero gets time to disappear before the second baseline is taken, so that
        // nothing of his is mistaken for the visible hero's arrival.
        run.Seconds(4);

        before = ListShining();
        game.Spawn(hero, 9, 1, Near);
        run.Frames(2);
        Assert.NotEmpty(ListShining().Except(before));
    }

    [Fact]
    public void Nothing_in_the_light_tells_who_comes_in_the_fog()
    {
        run.Seconds(1);
        var uid = 100;
        List<string> betrayed = [];
        // Brona means to be heard of.
        foreach (var card in run.Config.CardConfig.Where(card => card is { Id: not Brona, TROOPTYPE: TroopType.Troop or TroopType.Hero or TroopType.Tower } or { Id: 504 or 505 }))
        {
            // Whatever is already in the light is remembered for each card, so only pictures that
            // appear after its spawn count against it.
            var before = Renderer.Running.Where(IsSeen).ToHashSet();
            var unit = game.Spawn(card.Id, uid += 2, 1, Far);
            // Each card is watched for up to 24 glances of 8 frames, 192 frames in all. It becomes
            // engaged at the fifth glance, after 40 frames, so arrival and walking are both
            // covered. The first telling picture ends the watch for that card.
            for (var glance = 0; glance < 24; glance++)
            {
                run.Frames(8);
                if (glance == 4) unit.characterState.value = CharacterState.Enagage;
                if (unit.hasTroopView) unit.troopView.instance.OnUpdateDataFromSnapshot();
                if (Renderer.Running.Where(IsSeen).Except(before).FirstOrDefault() is not { } telling) continue;
                betrayed.Add($"{card.Name}: {telling.Owner}");
                break;
            }
            unit.isDestroyed = true;
            // Late effects of this card must die down first, or they would be blamed on the next
            // one. Names are collected rather than asserted at once, so a single run lists all
            // offenders.
            run.Seconds(5);
        }
        Assert.Empty(betrayed);

        static bool IsSeen(Renderer picture) => picture.Owner.Layer == Seen;
    }

    [Theory]
    [InlineData(1001)]
    [InlineData(1023)]
    [InlineData(Glassblower)]
    public void Who_strikes_out_of_the_fog_is_seen(int card)
    {
        var enemy = game.Spawn(card, 5, 1, Far);
        run.Frames(2);
        enemy.characterState.value = CharacterState.Attack;
        (enemy.entityData.value.enemyId, enemy.entityData.value.customValue) = (4, 1);
        enemy.troopView.instance.OnUpdateDataFromSnapshot();
        // The attack state alone does not reveal the unit; that comes with the blow, which is
        // triggered by hand below for cards other than the glassblower.
        Assert.False(enemy.visible.value);
        // The glassblower throws when he is told to.
        if (card != Glassblower) ((BaseTroopViewController)enemy.troopView.instance).OnActionMoment();
        // Becoming visible may take some frames, so up to 100 are allowed, and the loop stops at
        // the first frame in which it has happened.
        for (var frames = 0; frames < 100 && !enemy.visible.value; frames++) run.Frames(1);
        Assert.True(enemy.visible.value);
    }

    /// Effects in the light that belong to nobody's figure.
    private static List<SceneObject> ListShining() =>
        [.. Scenes.Running.GetRoots().Where(root => root is { Active: true, Layer: Seen } && root.GetInChildren<EffectPicture>() is not null)];
}
