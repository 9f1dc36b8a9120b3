using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Cards;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Desktop.TestScenes;

/// A battle without players. A script brings cards to it: `deploy CARD TEAM X Y`.
[TestScene("skills")]
internal sealed class SkillsScene : Component
{
    private const int Level = 5;

    private static BattleSimulator? _battle;

    private ClientDummyDataTransfer? _transfer;

    protected override void OnCreated()
    {
        _ = GameConfigDatabase.Instance;
        _ = GameSingleton.Instance;
    }

    protected override void OnStart()
    {
        var game = GameSingleton.Instance;
        game.GameConfigManager.InitManaOutputProfiles();
        (Player.Me.arenaData ??= new()).Init(3);
        BattleSetup.Coming = new() { IsOffline = true, Opponent = new() { heroID = 4 } };

        Pool.Spawn("Prefabs/GameplayCamera");
        var world = new SceneObject("World");
        world.Add<EngineConfigService>().mapParent = world.With(new("Map"));
        world.Add<BattleWorldController>();
        world.Enter();
        SceneObject.Create("Prediction").Add<ExtrapolateViewSystem>();
        SceneObject.Create("Effects").Add<EffectCasterSystem>();
        Run(Fight());
    }

    protected override void OnDestroyed()
    {
        _transfer?.Close();
        _battle?.Dispose();
        _battle = null;
    }

    private IEnumerator Fight()
    {
        yield return null;
        var sheets = new DummyServerConfigManager();
        var own = GameSingleton.Instance.CardManager.GetDeckData(GameSingleton.Instance.CardManager.GetCurrentDeckId());
        _transfer = new();
        _battle = new(sheets, new SilentLog(), _transfer, BattleSetup.Now.Mode, false, 0, own, new DeckData(new(BattleSetup.Now.Opponent.heroID, Level), [.. new[] { 1000, 1001, 1002, 1003, 1005, 1007 }.Select(card => new CardData(card, Level))]), 2000, seed: 1);
        _transfer.Init(_battle);
        for (var due = Time.Now; ; due += BattleConfigs.FRAME_DELTATIME)
        {
            while (Time.Now < due) yield return null;
            // Nobody fights unseen.
            for (; BattleSupplies.AreMissing; due = Time.Now) yield return null;
            _battle.Update();
        }
    }

    internal static IEnumerator Deploy(ScriptLine line)
    {
        var (card, team) = ((int)line.Number("Which card"), (int)line.Number("Which team"));
        var (x, y) = (line.Number("Where across"), line.Number("Where up"));
        line.End();
        while (_battle is null) yield return null;
        BattleSupplies.OrderTroops([new(card, Level)], null, team == 0);
        while (BattleSupplies.AreMissing) yield return null;
        var battle = _battle;
        if (battle.GetFreeUid(team, 1, false) is not [var uid]
            || battle.SpawnTroop(team, card, uid, new Vector2(x, y), battle.FrameCount, needValidate: false, isConsumeMana: false, isSpawnWithFormation: true, new CardData(card, Level)) is null)
            throw new ScriptFailure($"The battle refuses card {card}.");
    }
}
