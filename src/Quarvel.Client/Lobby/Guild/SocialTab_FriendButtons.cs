using Quarvel.Client.Platform;

namespace Quarvel.Client.Lobby;

/// Friends may come over from a social network, until the player has signed in there.
public sealed class SocialTab_FriendButtons : Component
{
    // Piece of the template
    internal Button _buttonSocial = null!;

    private readonly Bag _disposable = new();

    internal static BaseGameLogin? Login => PlatformServicesProvider.Instance.gameLogin;

    protected override void OnStart() => _buttonSocial.Clicked += () => Login?.TryToLinkSocialAccount();

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<OnLoginStatusChanged>(_ => Refresh()).AddTo(_disposable);
        Refresh();
    }

    protected override void OnDisabled() => _disposable.Clear();

    private void Refresh() => _buttonSocial.Owner.SetActive(Login?.IsLoggedIn_Social() == false);
}
