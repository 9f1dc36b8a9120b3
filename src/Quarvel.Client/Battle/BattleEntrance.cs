using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// What happens between the wish for a battle and its scene.
internal static class BattleEntrance
{
    private const float LongestWait = 60;

    /// Until everything is there that the battle shows.
    public static IEnumerator Prepare()
    {
        // The wish itself had enough to do.
        yield return null;
        BattleSupplies.Order();
        var (asked, isCovered) = (Time.UnscaledNow, Activity.Now.IsMatching);
        while (BattleSupplies.AreMissing)
        {
            if (!isCovered)
            {
                PopupManager.Instance.ShowLoadingPopup(LongestWait);
                isCovered = true;
            }
            yield return null;
        }
        if (GameSceneLoader.Instance.currentScene == SceneName.Gameplay)
        {
            MessageBus.Publish(new RequestScreenFadeIn());
            yield return Wait.Seconds(ScreenFade.DarkenSeconds);
        }
        // What the workers left lying about, and the pictures of the last battle, would stay for the whole of this one.
        if (Time.UnscaledNow == asked) yield break;
        FreedMemory.GiveBack();
        // The scene's own work gets a frame of its own.
        yield return null;
    }
}
