using Quarvel.Engine;

namespace Quarvel.Client.Tests;

public sealed class TwoGamesTests
{
    private const string ToBattle = """
        open DeveloperLobby
        press BridgeOfDeath
        press BattleButton
        wait for battle = Playing
        """;

    [Fact]
    public void Games_play_side_by_side_and_the_next_begins_clean()
    {
        using (GameRun ann = new(), bob = new())
        {
            bob.Game.ReadWriteDataSetting.SetLanguageSetting((int)LANGUAGE_KEY.FR);
            ann.Play(ToBattle, beside: bob);
            Assert.Equal(nameof(SceneName.FirstScene), Seen(bob, () => Scenes.Running.Name));

            ann.Play("wait 5", beside: bob);
            bob.Play(ToBattle, beside: ann);
            ann.Play("drag Slot0/Card to 0.35 0.42\nwait 1.5", beside: bob);

            Assert.True(Seen(ann, Tick) > Seen(bob, Tick) + 20);
            Assert.NotEmpty(Seen(ann, MyUnits));
            Assert.Empty(Seen(bob, MyUnits));
            Assert.Equal("Cancel", ann.Config.GetLocalization("TITLE_Cancel", ""));
            Assert.Equal("Annuler", bob.Config.GetLocalization("TITLE_Cancel", ""));

            ann.Dispose();
            bob.Play("drag Slot1/Card to 0.65 0.42\nwait 1.5");
            Assert.NotEmpty(Seen(bob, MyUnits));
            Assert.Empty(ann.Errors);
            Assert.Empty(bob.Errors);
        }

        using var next = new GameRun();
        Assert.False(BattleSetup.IsRunning);
        Assert.Equal(0, Contexts.sharedInstance.game.Count);
        Assert.Equal((int)LANGUAGE_KEY.EN, next.Game.ReadWriteDataSetting.GetCurrentLanguageSetting());
        next.Play(ToBattle);
    }

    private static int Tick() => Contexts.sharedInstance.game.gameFrame.value;

    private static int[] MyUnits() =>
        [.. Contexts.sharedInstance.game.entityList.ListActivEntity.Where(unit => unit.TeamId == BattleSetup.Now.Team && unit.CardId is >= 1000 and < 4000).Select(unit => unit.CardId)];

    private static T Seen<T>(GameRun by, Func<T> what)
    {
        by.Enter();
        return what();
    }
}
