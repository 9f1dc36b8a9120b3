using System.Numerics;
using Quarvel.Art.Effects;
using Quarvel.Art.Figures;
using Quarvel.Engine;
using Key = Quarvel.Engine.Key;

namespace Quarvel.Client.Tests;

public sealed class CharacterSceneTests : IDisposable
{
    private readonly GameRun run = new();
    private int _marks;

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_figure_strikes_once_whom_it_just_reaches_and_walks_one_way_at_a_time()
    {
        Templates.Register("Test/Mark", _ =>
        {
            _marks++;
            return new("Mark");
        });
        var figure = SceneObject.Create("Figure").Add<CharacterMediator>();
        figure.characterAttributeBlocks.Add(new() { characterAttributeType = CharacterAttributeType.BehitFxBlock, objectPath = "Test/Mark" });
        var enemy = SceneObject.Create("Enemy", SceneObject.Create("Enemies")).Add<CharacterMediator>();
        enemy.Transform.Position = new(0.5f, 0, 3);
        SceneObject.Create("Manager").Add<TestCharacterSceneManager>().mockEnemies.Add(enemy);
        run.Frames(2);

        Press(Key.Space);
        run.Seconds(2);
        Assert.Equal(1, _marks);
        Assert.Empty(run.Errors);

        enemy.Transform.Position = new(0.51f, 0, 0);
        Press(Key.Space);
        Assert.Contains(run.Errors, error => error.Contains("no mocked enemy found within radius 0.5 around Figure"));

        Keys.Feed(Key.Up, true);
        Press(Key.Right);
        Assert.True(figure.Transform.Position is { X: > 0, Y: 0 });
    }

    [Theory]
    [InlineData('8')]
    [InlineData('9')]
    public void A_dart_reaches_its_target_and_is_gone(char key)
    {
        SceneObject.Create("Figure").Add<CharacterMediator>().testingAtkRange = 3;
        var enemy = SceneObject.Create("Enemy", SceneObject.Create("Enemies")).Add<CharacterMediator>();
        enemy.Transform.Position = new(2, 0, 0);
        SceneObject.Create("Manager").Add<TestCharacterSceneManager>().mockEnemies.Add(enemy);
        run.Frames(2);

        Keys.FeedText(key);
        run.Frames(2);
        var dart = GameLoop.Find<ProjectileViewController>()!;
        var nearest = float.MaxValue;
        for (var frame = 0; frame < 60 && dart.Owner.Active; frame++)
        {
            nearest = Math.Min(nearest, Vector3.Distance(dart.Transform.Position, enemy.GetCharacterPartPos(CharacterPartType.BehitPos)));
            run.Frames(1);
        }
        Assert.False(dart.Owner.Active);
        Assert.InRange(nearest, 0, 0.3f);
    }

    [Fact]
    public void Whatever_a_figure_throws_or_leaves_behind_is_painted()
    {
        var painted = Repertoire.Missile.Concat(Repertoire.Burst).Concat(Repertoire.Lasting).Select(effect => effect.Key).ToHashSet();
        var used = Roster.Names.Keys.Select(card => Pool.Spawn($"Prefabs/CharacterPrefabs/{card}Prefab")?.Get<CharacterMediator>()).OfType<CharacterMediator>()
            .SelectMany(figure => figure.characterAttributeBlocks).Select(block => block.objectPath.Split('/')).Where(path => path is [_, "Missiles" or "Hits", _]).Select(path => path[^1]).ToHashSet();
        Assert.True(used.Count > 20);
        Assert.Empty(used.Except(painted));
    }

    private void Press(Key key)
    {
        Keys.Feed(key, true);
        run.Frames(1);
        Keys.Feed(key, false);
    }
}
