/*
 * Plays the tutorial battle through the real user interface and checks its deployment hints and
 * its lesson about calling troops home. The constructor goes from the lobby into a battle by
 * scripted button presses, so each test starts with a match already in the Playing state. The
 * tests then drive cards with GameRun scripts while watching the shared game context and the
 * message bus. All of them rely on the saved progress prepared in the GameRun callback.
 */
using System.Numerics;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

/// The last trainer's field has a river, and no lamps to go for.
public sealed class SuggestionTests : IDisposable
{
    private readonly GameRun _run = new(() =>
    {
        TutorialViewController.skipTut = false;
        Preferences.SetInt("qvl_tut_battle_index", 2);
        SaveFiles.Save("tut.dat", new TutorialData { currentStep = 99, battleCount = 2, isFirstTimeOpenCardPack = true, changeNameCount = 1 });
    });

    public SuggestionTests()
    {
        Player.Me = new("Ann", 0) { arenaData = new() { currentArena = 1, lastArena = 1 } };
        _run.Load(SceneName.LobbyScene);
        _run.Play("press BattleButton\nwait for battle = Playing within 60\npress GoButton");
    }

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Hints_show_places_where_their_cards_can_land()
    {
        var game = Contexts.sharedInstance.game;
        var cards = _run.Game.CardManager;
        List<(Vector2 Place, Vector2? Landing)> hints = [];
        // The handler is attached before the fight starts, and the landing place is computed at
        // the moment a hint appears, because the battlefield may look different later.
        game.GetGroup(GameMatcher.SuggestionComponents).Added += entity =>
        {
            if (entity.suggestionComponents is not { suggestionType: SuggestionType.DeployTroop, deployPosition: var at } hint) return;
            Vector2 place = new(at.X, at.Y);
            hints.Add((place, game.battlefield.value.FindLandingPlace(place, 0, cards.GetCardConfigData(hint.cardId))));
        };
        _run.Play("fight 60");

        Assert.NotEmpty(hints);
        // Landing is nullable, so a hint whose card finds no landing place fails here just as one
        // whose card would be shifted elsewhere.
        Assert.All(hints, hint => Assert.Equal(hint.Place, hint.Landing));
    }

    [Theory]
    [InlineData("fight")]
    [InlineData("drag Slot1/Card to 0.4 0.45\ndrag Slot2/Card to 0.4 0.45\ndrag Slot3/Card to 0.4 0.45\nwait 1")]
    [InlineData("drag Slot1/Card to 0.4 0.3\nwait 15")]
    public void Whatever_somebody_plays_he_learns_to_call_people_home_while_their_hall_stands(string play)
    {
        var game = Contexts.sharedInstance.game;
        var halls = new List<float>();
        // The hall's health is read inside the handler, since by the end of the script it could
        // have dropped further.
        MessageBus.Subscribe<OnlyThrowersLeft>(_ => halls.Add(game.GetEntityWithEntityUID(GameplayGeneralVariables.CastleUid(1))!.health.value));
        // At most 60 repetitions are played, fewer once the event has come or the battle has
        // ended. Single then fails both when the lesson never came and when it came twice.
        for (var turn = 0; turn < 60 && halls.Count == 0 && game.gameState.value == GameState.Playing; turn++) _run.Play(play);
        Assert.True(Assert.Single(halls) >= 0.5f);
    }

    [Fact]
    public void When_only_throwers_are_left_the_battle_waits_until_they_are_called_home()
    {
        _run.Play("wait 1");
        // FindIndex counts from 0 while the script names slots from 1, so a troop at index 2 is
        // dragged as Slot3.
        var walker = GameplayUIRoot.Instance.GetGamePlayCardDeck().GetCardSlots().FindIndex(slot => slot.cardConfigDataOnSlot?.TROOPTYPE == TroopType.Troop) + 1;
        _run.Play($"drag Slot{walker}/Card to 0.4 0.4\nwait 2");
        if (TutorialViewController.Instance.CurrentStep is null) MessageBus.Publish(new OnlyThrowersLeft());
        var game = Contexts.sharedInstance.game;
        Assert.True(game.isPausedGame);
        _run.Play("wait for CallHomeStep/Speaker\nwait 1\npress RetreatButton\nwait 1");
        Assert.Empty(_run.Errors);
        Assert.Null(TutorialViewController.Instance.CurrentStep);
        Assert.False(game.isPausedGame);
    }
}
