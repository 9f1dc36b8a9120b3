using System.Numerics;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

/// What the fog hides gives itself away with nothing, and hides nobody else.
public sealed class FogTests : IDisposable
{
    private const int Baker = 1007, Seen = GameplayGeneralVariables.GAMEOBJECT_REVEAL_LAYER;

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
        BattleSetup.Coming = new() { HasFog = true };
        Scenes.Load("Field");
        run.Frames(2);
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
        var ghost = Contexts.sharedInstance.meta.viewService.instance.CreateTroopView(Baker, null, default);
        Assert.Equal(Seen, ghost!.GetRendererLayerID());
    }

    [Fact]
    public void What_was_done_to_somebody_comes_out_of_the_fog_with_him()
    {
        var enemy = game.Spawn(Baker, 5, 1, Far);
        run.Frames(2);
        var troop = (BaseTroopViewController)enemy.troopView.instance;
        enemy.entityData.value.ccFlag = 1 << (int)EVisualEffect.HpRegen;
        troop.OnUpdateDataFromSnapshot();
        Assert.DoesNotContain(Seen, Layers());

        enemy.transform.position = Near;
        run.Frames(2);
        Assert.Equal([Seen], Layers());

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
        run.Seconds(4);

        before = ListShining();
        game.Spawn(hero, 9, 1, Near);
        run.Frames(2);
        Assert.NotEmpty(ListShining().Except(before));
    }

    /// Effects in the light that belong to nobody's figure.
    private static List<SceneObject> ListShining() =>
        [.. Scenes.Running.GetRoots().Where(root => root is { Active: true, Layer: Seen } && root.GetInChildren<EffectPicture>() is not null)];
}
