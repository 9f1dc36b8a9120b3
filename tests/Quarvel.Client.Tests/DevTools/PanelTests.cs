using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public sealed class PanelTests : IDisposable
{
    private readonly GameRun run = new(PolicyLocalData.Now.SetUserAcceptPolicy);

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_short_practice_is_over_in_half_a_minute()
    {
        TestConfig.Instance.BurningSimulate = true;
        run.Play("open DeveloperLobby\npress PracticeButton\nwait for battle = Playing");
        run.Seconds(GameTime.GetTotalTimeSecond() + 1);
        Assert.True(Contexts.sharedInstance.game.gameState.value > GameState.Playing);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void The_machine_decides_only_once_how_finely_the_game_is_drawn()
    {
        int[] megahertz = [0, 1499, 1999, 2000];
        Assert.Equal([GameSettingOption.High, GameSettingOption.Low, GameSettingOption.Medium, GameSettingOption.High], megahertz.Select(speed => GameSetting.Judge(speed, hasGraphicsCard: true)));
        Assert.Equal([GameSettingOption.Medium, GameSettingOption.Low, GameSettingOption.Medium, GameSettingOption.Medium], megahertz.Select(speed => GameSetting.Judge(speed, hasGraphicsCard: false)));
        GameSetting.SetGraphic(GameSettingOption.Low);
        Assert.Equal(800, Engine.Device.MostLines);
        Engine.Device.MostLines = int.MaxValue;
        GameSetting.Begin();
        Assert.Equal(800, Engine.Device.MostLines);
    }

    [Fact]
    public void A_mitten_that_nobody_threw_is_refused_without_a_server()
    {
        run.Game.TutorialManager.TutorialOver = true;
        run.Load(SceneName.LobbyScene);
        var refusals = GameRun.Listen<SendRequest_DenyFriendlyBattle>();
        TestConfigMono.Instance.Open();
        run.Play("press \"Challenge\"\npress DenyButton\nwait for no PendingRequestBattlePopup");
        Assert.Empty(refusals);
    }

    [Fact]
    public void A_number_that_was_only_deleted_changes_nothing()
    {
        run.Load(SceneName.LobbyScene);
        TestConfigMono.Instance.Open();
        run.Play("press Number\ntype \"12\"\npress Trophies");
        Assert.Equal(12, Player.Me.trophy);
        TestConfigMono.Instance.Open();
        run.Play("press Number\nkey Backspace\npress Trophies");
        Assert.Equal(12, Player.Me.trophy);
    }

    [Fact]
    public void An_end_that_nobody_fought_for_leads_back_to_where_it_was_tried()
    {
        run.Game.TutorialManager.TutorialOver = true;
        run.Load(SceneName.LobbyScene);
        var left = GameRun.Listen<LoadSceneEvent>();
        TestConfigMono.Instance.Open();
        run.Play("press EndGameTest\npress ShowEndGame\nwait for OnwardButton\npress CloseButton\nwait for no OnwardButton");
        Assert.Empty(left);
        PopupManager.Instance.ShowEndGamePopup(new() { state = GameState.Lose, myData = Player.Me, opponentData = new("Tilda", 420) });
        run.Play("wait for OnwardButton\ncheck no CloseButton");
    }

    [Fact]
    public void Developers_play_by_their_own_sheets_until_they_want_the_servers_again()
    {
        Send("7");
        run.Config.UseOwnSheets(true);
        Assert.Equal(5, run.Config.ConstantsConfig.Retreatcooldown);
        Send("8");
        Assert.Equal(5, run.Config.ConstantsConfig.Retreatcooldown);
        run.Config.UseOwnSheets(false);
        Assert.Equal(8, run.Config.ConstantsConfig.Retreatcooldown);

        void Send(string cooldown)
        {
            var rows = Cloner.DeepClone(GameConfigDatabase.Instance.GameConfigDatabaseRef.constantConfigV2.dataArray)!;
            Array.Find(rows, row => row.CONSTANTNAME == ConstantName.RetreatCooldown)!.Constantvalue = cooldown;
            Assert.True(run.Config.OnGetDataFromServer(null, null, [.. rows], null, null, null, null));
        }
    }
}
