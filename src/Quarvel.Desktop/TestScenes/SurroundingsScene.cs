using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// Arena after arena with its air and everything that ever passes over it.
[TestScene("surroundings")]
internal sealed class SurroundingsScene : Component
{
    private const float Stay = 9;

    private SceneObject? _arenaField;
    private int _arena;
    private float _next;

    protected override void OnCreated() => SceneObject.Create("Camera").Add<Camera>().Background = Color.Hex("#6FA56B");

    protected override void OnUpdate()
    {
        _next -= Time.Delta;
        if (_next > 0) return;
        _next = Stay;
        (Player.Me.arenaData ??= new()).Init(++_arena);
        _arenaField?.Destroy();
        _arenaField = SceneObject.Create("Arena");
        Pool.Spawn($"Prefabs/Maps/BridgeOfDeath/map_{_arena}", _arenaField);
        Pool.Spawn("Prefabs/FX/MapEffect/Fx_1", _arenaField);
        for (var id = 1; id <= 5; id++) Pool.Spawn($"Prefabs/FX/MapDeco/Fx_{id}", _arenaField, new Vector3(0, 7 - id * 2.2f, 0));
    }
}
