using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;
using Quarvel.Client.Social;
using Quarvel.Client.Tutorial;

namespace Quarvel.Client.Lobby;

/// The very first moment of the game.
public sealed class FirstLoadingScene : Component
{
    private const float Patience = 1.5f;

    /// What lives for the whole run is made here and nowhere else: the first scene comes back often.
    public static void WakeAll()
    {
        _ = GameConfigDatabase.Instance;
        _ = GameSingleton.Instance;
        _ = MyCommonTiming.Instance;
        _ = GameSceneLoader.Instance;
        _ = PlatformServicesProvider.Instance;
        _ = PopupManager.Instance;
        _ = LobbyEntry.Instance;
        _ = TutorialViewController.Instance;
        _ = Doorbell.Instance;
    }

    protected override void OnCreated() => WakeAll();

    protected override void OnStart()
    {
        LogMessage.Log("Firstloading scene here, good morning!");
        GameDataTemp.SetStartLoadingTime();
        Loading<Sprite>[] street = [Resources.LoadInBackground<Sprite>("GUI/LobbyBackground/Loading"), Resources.LoadInBackground<Sprite>("GUI/Kit/Logo")];
        if (Array.TrueForAll(street, part => part.IsDone)) Enter();
        else Run(EnterWhenPainted(street));
    }

    /// At the very first start the game's name stands a little longer, rather than an empty street.
    private static IEnumerator EnterWhenPainted(Loading<Sprite>[] street)
    {
        for (var asked = Time.UnscaledNow; !Array.TrueForAll(street, part => part.IsDone) && Time.UnscaledNow - asked < Patience;) yield return null;
        Enter();
    }

    private static void Enter() => Scenes.Load(nameof(SceneName.FirstScene));
}
