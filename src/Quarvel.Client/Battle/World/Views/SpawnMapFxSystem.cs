/*
 * Creates map effect entities: the map's standing effect once in Initialize, then a random
 * decoration after each pause. Initialize must run first, since it sets the countdown that Execute
 * runs down.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// The air over the field, and now and then something that passes.
public sealed class SpawnMapFxSystem(Contexts contexts) : IInitializeSystem, IExecuteSystem
{
    private const int Nothing = -1;
    /// <summary>
    /// Both ends can be drawn: Next leaves out its upper bound, hence the + 1 in Execute.
    /// </summary>
    private const int ShortestPause = 20, LongestPause = 49;
    private const float FurthestUp = 2;

    private float _countdown;

    private IConfigService Config => contexts.meta.configService.instance;

    public void Initialize()
    {
        _countdown = ShortestPause;
        Spawn(MapFxType.MapFx, Config.GetMapEffect(BattleSetup.Now.Map), 0);
    }

    public void Execute()
    {
        if (_countdown > 0)
        {
            _countdown -= contexts.meta.deltaTime.Value;
            return;
        }
        // Set before the early returns, so an empty draw also waits a full pause.
        _countdown = Random.Shared.Next(ShortestPause, LongestPause + 1);
        if (Config.GetMapDecoration(BattleSetup.Now.Map) is not { } passing) return;
        var drawn = new CustomRandomService().GetRandomIndex(passing.weight);
        if (passing.mapDecoId[drawn] == Nothing) return;
        // The height lies from -2 up to, but not including, 2: a draw of 0.25 gives -0.5 * 2 = -1.
        Spawn(MapFxType.MapDecor, passing.mapDecoId[drawn], (Random.Shared.NextSingle() * 2 - 1) * FurthestUp).AddAutoDestroy(passing.duration[drawn]);
    }

    private GameEntity Spawn(MapFxType type, int id, float y)
    {
        var effect = contexts.game.CreateEntity();
        effect.AddTransform(new(0, y, 0), Vector3.One, false);
        effect.AddMapFx(type, id);
        return effect;
    }
}
