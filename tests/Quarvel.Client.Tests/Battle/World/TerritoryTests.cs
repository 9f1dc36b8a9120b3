/*
 * Compares, cell by cell, where the player's BattleFieldManager would put a card with what
 * Territory.Allows accepts on the server. A BattleHost sets one troop on each side and ticks; its
 * snapshot is decoded for the team under test and handed to the field, so both judge the same
 * units. Land the field offers must be accepted and lit, and ground cards must be refused far from
 * the team's own land.
 */
using System.Numerics;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

/// The server refuses what a player's own grid would never offer, and nothing else.
public sealed class TerritoryTests : IDisposable
{
    private readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(GameplayMode.Classic, 1, 0)]
    [InlineData(GameplayMode.Classic, 1, 1)]
    [InlineData(GameplayMode.LongCastle, 1000, 0)]
    [InlineData(GameplayMode.LongCastle, 1000, 1)]
    [InlineData(GameplayMode.BridgeOfDeath, 2000, 0)]
    [InlineData(GameplayMode.FriendlyBattle, 2000, 1)]
    public void Players_and_server_agree_on_the_land(GameplayMode mode, int map, int team)
    {
        BattleSetup.Coming = new() { Team = team, Mode = mode };
        var sheets = new SheetConfigManager();
        var host = new BattleHost(new(sheets, mode, map, new(sheets.constantSearchValueHelper), new(sheets.constantSearchValueHelper)));
        var battle = host.Simulator;
        foreach (var side in new[] { 0, 1 })
            battle.SpawnTroop(side, 1005, battle.GetFreeUid(side, 1, false)![0], new Vector2(1.5f, side == 0 ? -1.4f : 1.4f), 0, false, false, false);
        for (var i = 0; i < 30; i++) host.Tick();

        var field = new BattleFieldManager();
        field.InitBattleField(mode == GameplayMode.LongCastle ? new() { Collums = 18, Rows = 29 } : new() { Collums = 32, Rows = 48 }, mode);
        field.InitMapData(sheets.GetRawMapData(map));
        var seen = DataPacker.DecodeBattleSnapshot(battle.CreateSnapshot(DataType.SnapIngame), team)!.Entities;
        // The decoded units are matched to their card by CardIndex, and CardId has to be filled in
        // before AddUnit takes them.
        foreach (var unit in seen) unit.CardId = sheets.GetCardConfigDatas()[unit.CardIndex].Id;
        field.AddUnit(seen);

        var cards = sheets.GetCardConfigDatas().Where(card => card.Isenableingame || SimulatorTools.IsSkillId(card.Id));
        // Cards of equal type, radius and deploy rule count as one kind, so the first of each
        // stands for the rest.
        foreach (var card in cards.DistinctBy(card => (card.TROOPTYPE, card.Collisionradius, sheets.GetDeployRule(card.Id))))
        {
            if (sheets.GetDeployRule(card.Id) is null or DeployRules.Global) continue;
            // A cell is land if it is its own nearest valid cell, that is, if the field does not
            // send the card elsewhere.
            var land = field.Cells.Cast<MapCell>().Where(cell => field.GetNearestValidCellId(new(cell.Center.X, cell.Center.Y), team, card) == cell.id).ToList();
            Assert.True(land.Count > 0, $"{card.Name} can land nowhere");
            foreach (var cell in field.Cells)
            {
                var input = new DeployTroop(UserInputType.DeployCardInHand, team, 0, 4, new(cell.Center.X, cell.Center.Y));
                // Packed and unpacked again, so the server judges the position as it arrives and
                // not the exact centre.
                var sent = (DeployTroop)DataPacker.DecocdeInputData(DataPacker.CreateInputData(input)!)!;
                var isAllowed = Territory.Allows(battle, team, card.Id, sent.Position);
                if (land.Contains(cell))
                {
                    Assert.True(isAllowed, $"{card.Name} is refused at {cell.Center}");
                    Assert.True(IsLit(cell, sheets.GetDeployRule(card.Id)!.Value), $"{card.Name} lands in the shade at {cell.Center}");
                }
                else if (sheets.GetDeployRule(card.Id) == DeployRules.InTerritoryGround && IsFarFromOwnLand(cell))
                    Assert.False(isAllowed, $"{card.Name} is allowed at {cell.Center}");
            }
        }

        // The cell or one of its neighbours must be open: for cell (5, 5), x and y from 4 to 6 are
        // searched.
        bool IsLit(MapCell cell, DeployRules rule) => field.Cells.Cast<MapCell>().Any(near => Math.Abs(near.x - cell.x) <= 1 && Math.Abs(near.y - cell.y) <= 1 && field.IsOpen(new(near.Center.X, near.Center.Y), team, rule));

        // Cells outside the land but with SqrDistance of 0.4 or less to an own cell are not
        // judged, which leaves a margin at the border where grid and server may differ.
        bool IsFarFromOwnLand(MapCell cell) => field.Cells.Cast<MapCell>().All(other => other.BuildAreaCount[team] == 0 || other.SqrDistance(cell) > 0.4f);
    }
}
