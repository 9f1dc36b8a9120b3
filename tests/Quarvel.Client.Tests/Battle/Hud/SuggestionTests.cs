using System.Numerics;
using Quarvel.Engine;

namespace Quarvel.Client.Tests;

public class SuggestionTests
{
    /// The last trainer's field has a river, and no lamps to go for.
    [Fact]
    public void Hints_show_places_where_their_cards_can_land()
    {
        using var run = new GameRun(() =>
        {
            TutorialViewController.skipTut = false;
            Preferences.SetInt("qvl_tut_battle_index", 2);
            SaveFiles.Save("tut.dat", new TutorialData { currentStep = 99, battleCount = 2, isFirstTimeOpenCardPack = true, changeNameCount = 1 });
        });
        Player.Me = new("Ann", 0) { arenaData = new() { currentArena = 1, lastArena = 1 } };
        run.Load(SceneName.LobbyScene);
        run.Play("press BattleButton\nwait for battle = Playing within 60\npress GoButton");
        var game = Contexts.sharedInstance.game;
        var cards = run.Game.CardManager;
        List<(Vector2 Place, Vector2? Landing)> hints = [];
        game.GetGroup(GameMatcher.SuggestionComponents).Added += entity =>
        {
            if (entity.suggestionComponents is not { suggestionType: SuggestionType.DeployTroop, deployPosition: var at } hint) return;
            Vector2 place = new(at.X, at.Y);
            hints.Add((place, game.battlefield.value.FindLandingPlace(place, 0, cards.GetCardConfigData(hint.cardId))));
        };
        run.Play(string.Concat(Enumerable.Repeat("wait 1\ndrag Slot1/Card to 0.4 0.25\n", 20)));

        Assert.NotEmpty(hints);
        Assert.All(hints, hint => Assert.Equal(hint.Place, hint.Landing));
    }
}
