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
    private const int UploadFrames = 3;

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
        var (valley, name) = (Resources.LoadInBackground<Sprite>("GUI/LobbyBackground/Loading"), Resources.LoadInBackground<Sprite>("GUI/Kit/Logo"));
        foreach (var part in new[] { name, valley }) part.OnDone(picture => picture?.Texture.Prepare());
        if (valley.IsDone && name.IsDone) Enter();
        else Run(EnterWhenPainted(valley, name));
    }

    /// At the very first start the game's name stands a little longer, rather than an empty street. The scene takes it over, so that it never blinks.
    private static IEnumerator EnterWhenPainted(Loading<Sprite> valley, Loading<Sprite> name)
    {
        for (var asked = Time.UnscaledNow; !name.IsDone || (!valley.IsDone && Time.UnscaledNow - asked < Patience);) yield return null;
        yield return Wait.Frames(UploadFrames);
        Enter();
    }

    private static void Enter() => Scenes.Load(nameof(SceneName.FirstScene));
}
