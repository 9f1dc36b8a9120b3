using Quarvel.Engine;

namespace Quarvel.Client.Tests;

/// Somebody who presses everything at once.
public sealed class PopupStormTests
{
    [Fact]
    public void Ten_thousand_clumsy_steps_leave_no_cover_no_lock_and_no_ghost()
    {
        using var run = new GameRun();
        run.Load(SceneName.LobbyScene);
        var (random, popups, cover) = (new Random(7), PopupManager.Instance, ScreenCover.Instance);
        Action[] steps =
        [
            () => popups.ShowMessagePopup(new() { message = "?" }),
            () => popups.ShowConfirmPopup("", "", () => popups.ShowSimpleMessPopup("!"), null),
            () => popups.ShowNoticePopup("", ""),
            () => popups.ShowLoadingPopup(random.Next(3)),
            () => popups.ShowProgressPopup(random.Next(3), "", ""),
            () => popups.ShowNotifyPopup(new(), null),
            () => popups.ShowPopup(PopupType.MenuPopup),
            () => popups.ShowMaintainPopup(""),
            () => Pool.Spawn(TestPopup.Template, popups.Owner)!.Get<TestPopup>()!.Show(BasePopupType.Queue, (PopupPriorityEnum)random.Next(4), random.Next(3)),
            () => Pool.Spawn(TestPopup.Template, popups.Owner)!.Get<TestPopup>()!.Show(BasePopupType.Overlay, isStack: false),
            () => MessageBus.Publish(new NotEnoughResourceEvent((ResourceType)random.Next(2), 10, null, null)),
            () => MessageBus.Publish(new ToastPopupData("", NotificationIconType.Warning, true)),
            () => MessageBus.Publish(new RequestScreenFadeOut(0.2f)),
            popups.HideLoadingPopup, popups.HideProgressPopup, LifetimeElement.Instance.ShowReconnectPopup, LifetimeElement.Instance.HideReconnectPopup,
            Press, Press, Press, Press, Back, Back, Back, Back, Recycle, Recycle,
            () => (cover.currentPopupOnTop?.Owner.Get<BasePopup>())?.ClosePopup(),
            () => { if (random.Next(8) == 0) MessageBus.Publish(new ClearAllPopups()); },
            () => { if (random.Next(20) == 0) run.Load(random.Next(3) == 0 ? SceneName.FirstScene : SceneName.LobbyScene); },
        ];
        for (var step = 0; step < 10_000; step++)
        {
            steps[random.Next(steps.Length)]();
            run.Frames(random.Next(3) * random.Next(4));
            var canvas = cover.Owner.Find("Popups")!;
            var shown = canvas.Children.Select(child => child.Get<BasePopup>()).OfType<BasePopup>().ToArray();
            Assert.All(shown, popup => Assert.True(popup.IsOpen, $"{popup.Owner.Name} is a ghost after step {step}"));
            Assert.True(cover.IsShown == (shown.Length > 0), $"The cover is wrong after step {step}");
        }

        run.Load(SceneName.LobbyScene);
        LifetimeElement.Instance.HideReconnectPopup();
        for (var left = 0; left < 500 && cover.IsShown; left++)
        {
            MessageBus.Publish(new ClearAllPopups());
            run.Seconds(0.3f);
        }
        run.Seconds(8);
        while (cover.IsShown)
        {
            MessageBus.Publish(new ClearAllPopups());
            run.Seconds(0.3f);
        }
        Assert.Empty(cover.Owner.Find("Popups")!.Children);
        Assert.True(cover.isBackButtonEnable);
        Assert.Null(popups.curShowingQueuePopup);
        Assert.Null(GameLoop.Find<BasePopup>());
        Assert.Null(GameLoop.Find<ToastPopup>());
        Assert.Empty(run.Errors);

        void Press()
        {
            var buttons = cover.currentPopupOnTop?.Owner.GetAllInChildren<Button>() ?? [];
            if (buttons.Count > 0) buttons[random.Next(buttons.Count)].Click();
        }

        void Back()
        {
            Keys.Feed(Key.Escape, true);
            run.Frames(1);
            Keys.Feed(Key.Escape, false);
            run.Frames(1);
        }

        void Recycle() => Pool.Recycle(cover.currentPopupOnTop?.Owner);
    }
}
