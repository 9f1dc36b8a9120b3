/*
 * Turns a press on a footer drawer into a message that names the page, and opens the drawer whose
 * page is named. Each button hears the same OpenTabInLobbyTrigger it sends, so a page opened from
 * elsewhere moves the drawers just as a press does. NavigateTabBarController.Init starts the
 * buttons, after the template has filled their fields.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Tutorial;

namespace Quarvel.Client.Lobby;

/// A drawer that leads to a page, and stands open while that page does.
public sealed class OpenSceneButton : GeneralButtonController
{
    public LobbyTabCode _sceneTogo;
    public Toggle drawer = null!;

    private readonly Bag _disposable = new();

    /// Whoever still learns has nothing to buy for.
    private bool IsLocked => _sceneTogo == LobbyTabCode.Shop && !TutorialViewController.IsSkipTut() && !GameSingleton.Instance.TutorialManager.TutorialOver;

    public void Init()
    {
        // The subscriptions go into the bag that OnDestroyed empties; otherwise messages would
        // still reach a destroyed button.
        MessageBus.Subscribe<OpenTabInLobbyTrigger>(trigger => Focus(trigger.lobbyTabCode == _sceneTogo)).AddTo(_disposable);
        MessageBus.Subscribe<UnlockFeatureAfterFinishTut>(_ => ShowLock()).AddTo(_disposable);
        ShowLock();
    }

    public override void OnClick()
    {
        // Leaving here skips the message as well, so a locked shop stays shut.
        if (IsLocked)
        {
            Toast.Tell("SHOP_OPENS_AFTER_LESSONS");
            return;
        }
        base.OnClick();
        // This has to come before the message, which leads to Focus and turns the drawer on. A
        // press on the shop that is already open is not counted.
        if (_sceneTogo == LobbyTabCode.Shop && !drawer.IsOn) LifetimeElement.Instance.LifetimeAnalyticsTracking.SendEvent_shop_view_store(nameof(GameAnalyticsParameterName.shop_tab));
        MessageBus.Publish(new OpenTabInLobbyTrigger(_sceneTogo));
    }

    /// The others of the group close by themselves.
    public void Focus(bool isFocus)
    {
        if (isFocus) drawer.IsOn = true;
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    private void ShowLock() => drawer.Get<Drawer>()!.IsLocked = IsLocked;
}

/// The chest of drawers.
public sealed class NavigateTabBarController : Component
{
    public List<OpenSceneButton> listOpenSceneButton = [];

    public void Init()
    {
        foreach (var button in listOpenSceneButton) button.Init();
    }
}
