using Quarvel.Engine;

namespace Quarvel.Client.Tests;

[Trait("Time", "Real")]
public class LobbyWalkTests
{
    /// They only amuse, or lead to where the player is already.
    private static readonly string[] Idle = ["BattleTab/Hedge", "Gems/Cat", "Photo/Touch", "Home/Touch", "Cards/Touch", "Shop/Touch", "Guild/Touch", "Header/Gold", "Header/Gems"];

    /// What was won has to be taken, and an opponent who was found has to be fought.
    private static readonly string[] Insistent = ["LuckySpinRewardPopup", "PrepareBattlefieldPopup"];

    private readonly List<string> _deadEnds = [];
    private GameRun _game = null!;
    private List<ToastPopupData> _toasts = null!;

    /// Presses everything on each page, and everything on what opens there.
    [Fact]
    public async Task Every_button_leads_somewhere_and_the_back_key_leads_home()
    {
        await using var server = await ServerForGames.Start();
        using var game = _game = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy, $"{server.Address}");
        game.Until(() => GameLoop.Find<BattleTab>() is not null);
        game.Game.TutorialManager.TutorialOver = true;
        _toasts = GameRun.Listen<ToastPopupData>();

        foreach (var page in new[] { LobbyTabCode.BattleTab, LobbyTabCode.CardManagerTab, LobbyTabCode.Shop, LobbyTabCode.Social })
        {
            Open(page);
            foreach (var first in Buttons().Select(Name).Distinct().ToArray())
            {
                Open(page);
                Press(first);
                var inside = Popups().Count > 0 ? Buttons().Select(Name).Distinct().ToArray() : [];
                GoBack(first);
                foreach (var second in inside)
                {
                    Open(page);
                    Press(first);
                    Press(second);
                    GoBack($"{first}, then {second}");
                }
            }
        }

        Assert.Equal("", string.Join("\n", _deadEnds));
        Assert.Empty(game.Errors);
    }

    private void Open(LobbyTabCode page)
    {
        // Some buttons lead into battle.
        if (GameLoop.Find<LobbyController>() is null) _game.Load(SceneName.LobbyScene);
        MessageBus.Publish(new OpenTabInLobbyTrigger(page));
        Wait(0.4f);
        MessageBus.Publish(new ClearAllPopups());
        Wait(0.1f);
    }

    private void Press(string name)
    {
        if (Buttons().Find(button => Name(button) == name) is not { } button) return;
        var (before, said) = (Looks(), _toasts.Count);
        button.Click();
        Wait(0.4f);
        if (Array.Exists(Idle, name.EndsWith)) return;
        // Some wait for the server.
        for (var tries = 0; Looks() == before && _toasts.Count == said || GameLoop.Find<LoadingPopup>() is not null || GameLoop.Find<ProgressPopup>() is not null; tries++)
        {
            if (tries == 1000)
            {
                _deadEnds.Add(name + " does nothing");
                return;
            }
            Thread.Sleep(10);
            Wait(0.05f);
        }
        // What has only just come takes no taps.
        Wait(0.4f);
    }

    private void GoBack(string way)
    {
        for (var tries = 0; tries < 100 && Popups().Except(Insistent).Any(); tries++)
        {
            // A search is called off by the server.
            Thread.Sleep(tries);
            Keys.Feed(Key.Escape, true);
            _game.Frames(1);
            Keys.Feed(Key.Escape, false);
            Wait(0.2f);
        }
        if (Popups().Count > 0 && !Popups().Intersect(Insistent).Any()) _deadEnds.Add($"{way}: no way back from {string.Join(", ", Popups())}");
        ScreenCover.Instance.Refresh();
    }

    /// The server needs some real time, too.
    private void Wait(float seconds)
    {
        for (var i = 0; i < seconds * 60; i++)
        {
            if (i % 10 == 0) Thread.Sleep(1);
            _game.Frames(1);
        }
    }

    private static List<Button> Buttons() =>
        [.. (ScreenCover.Instance.currentPopupOnTop is { } top ? [top.Owner] : Scenes.Running.GetRoots()).SelectMany(root => root.GetAllInChildren<Button>())
            .Where(button => button.IsOpen && Pointer.PlaceOf(button.Owner) is { X: > 0 and < 1, Y: > 0 and < 1 })];

    private static List<string> Popups() => [.. ScreenCover.Instance.Owner.GetAllInChildren<BasePopup>().Select(popup => popup.Owner.Name)];
    private static string Name(Button button) => $"{button.Owner.Parent?.Parent?.Name}/{button.Owner.Parent?.Name}/{button.Owner.Name}";

    private static string Looks() => string.Join('|', Scenes.Running.GetRoots().Append(ScreenCover.Instance.Owner).SelectMany(root => root.GetAllInChildren<Graphic>())
        .Select(part => part is Label label ? label.Text : part.Owner.Name + (part as Image)?.Sprite?.GetHashCode()));
}
