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

    private Loading<Sprite> _name = null!, _valley = null!;

    /// What the player waits for is painted before anything that the others order.
    protected override void OnCreated()
    {
        (_name, _valley) = (Resources.LoadInBackground<Sprite>("GUI/Kit/Logo"), Resources.LoadInBackground<Sprite>("GUI/LobbyBackground/Loading"));
        foreach (var part in new[] { _name, _valley }) part.OnDone(picture => picture?.Texture.Prepare());
        WakeAll();
    }

    protected override void OnStart()
    {
        LogMessage.Log("Firstloading scene here, good morning!");
        GameDataTemp.SetStartLoadingTime();
        if (_valley.IsDone && _name.IsDone) Enter();
        else Run(EnterWhenPainted());
    }

    /// At the very first start the game's name stands a little longer, rather than an empty street. The scene takes it over, so that it never blinks.
    private IEnumerator EnterWhenPainted()
    {
        for (var asked = Time.UnscaledNow; !_name.IsDone || (!_valley.IsDone && Time.UnscaledNow - asked < Patience);) yield return null;
        yield return Wait.Frames(UploadFrames);
        Enter();
    }

    private static void Enter() => Scenes.Load(nameof(SceneName.FirstScene));
}
