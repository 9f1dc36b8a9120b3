using System.Numerics;
using Quarvel.Engine;

namespace Quarvel.Client.Tests;

public sealed class FieldEffectTests
{
    [Fact]
    public void Drops_of_lamp_fire_land_on_their_castle_and_come_back_for_the_next()
    {
        using var run = new GameRun();
        var castle = new Vector3(1, 4, 0);
        for (var life = 0; life < 2; life++)
        {
            var drop = Pool.Spawn("Prefabs/FX/ManaDropOnBattlefield", null, Vector3.Zero)!;
            drop.Get<ManaDropOnBattlefield>()!.Init(default, castle);
            var nearest = float.MaxValue;
            for (var i = 0; i < 60; i++)
            {
                if (drop.Active) nearest = Math.Min(nearest, Vector3.Distance(drop.Transform.Position, castle));
                run.Frames(1);
            }
            Assert.Equal((0, false), (nearest, drop.Active));
        }
    }

    [Fact]
    public void A_mark_that_is_taken_back_early_begins_anew()
    {
        using var run = new GameRun();
        Func<SceneObject?> template = () =>
        {
            var mark = new SceneObject("Mark");
            mark.Add<SpriteRenderer>();
            mark.Add<FadeOverTimeEffect>();
            return mark;
        };
        var mark = Pool.Spawn(template)!;
        run.Seconds(2.3f);
        Assert.InRange(mark.Get<SpriteRenderer>()!.Color.A, 0.1f, 0.7f);
        Pool.Recycle(mark);
        Assert.Same(mark, Pool.Spawn(template));
        run.Seconds(1.9f);
        Assert.Equal((1, true), (mark.Get<SpriteRenderer>()!.Color.A, mark.Active));
        run.Seconds(0.7f);
        Assert.False(mark.Active);
    }

    [Fact]
    public void A_thing_that_is_hit_all_the_time_flashes_now_and_then_and_ends_as_it_was()
    {
        using var run = new GameRun();
        var wall = SceneObject.Create("Wall");
        var (picture, hit) = (wall.Add<SpriteRenderer>(), wall.Add<BehitEffectBlock>());
        (picture.Color, hit.spriteRenderer) = (Color.Black, picture);
        var (flashes, wasLit) = (0, false);
        for (var i = 0; i < 60; i++)
        {
            hit.CastEffect();
            run.Frames(1);
            if (picture.Flash > 0 && !wasLit) flashes++;
            wasLit = picture.Flash > 0;
        }
        Assert.InRange(flashes, 2, 4);
        run.Seconds(1);
        Assert.Equal((0, Color.Black, Vector3.One), (picture.Flash, picture.Color, wall.Transform.LocalScale));
    }
}
