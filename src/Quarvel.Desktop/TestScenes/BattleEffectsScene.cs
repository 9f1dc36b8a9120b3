using System.Numerics;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// The effects of a battle, over and over, in the order of their list.
[TestScene("battle-effects")]
internal sealed class BattleEffectsScene : Component
{
    private const int Columns = 4;

    private static readonly string[] Effects =
    [
        "FX/HeroDeployCastle", "FX/HeroDeployWithThunder", "FX/HeroDeployGumiho", "FX/HeroDeployMonk",
        "FX/HeroDeployDragon", "FX/HeroDeployWithLight", "FX/SingleLightningHit_0", "FX/HeroGumihoSummon",
        "FX/BellLands", "FX/Fx1025", "Fx/1031_shieldbless (3)", "FX/FireworkBlast",
        "FX/1028_fx", "FX/ManaDropBreak", "FX/ManaDropShowUp", "FX/MainTowerExplosion",
    ];

    private float _next;

    protected override void OnCreated()
    {
        SceneObject.Create("Camera").Add<Camera>().Background = Color.Hex("#6FA56B");
        var ground = SceneObject.Create("Ground").Add<SpriteRenderer>();
        (ground.Sprite, ground.SortingLayer) = (Resources.Load<Sprite>("Prefabs/Maps/BridgeOfDeath/map_3"), SortingLayer.Ground);
    }

    protected override void OnUpdate()
    {
        _next -= Time.Delta;
        if (_next > 0) return;
        _next = 4;
        for (var i = 0; i < Effects.Length; i++)
        {
            var thing = Pool.Spawn("Prefabs/" + Effects[i], null, new Vector3((i % Columns - 1.5f) * 1.8f, 3.8f - i / Columns * 2.9f, 0));
            if (thing is null) Log.Error(Effects[i] + " is missing");
            else Pool.Recycle(thing, 3.9f);
        }
    }
}
