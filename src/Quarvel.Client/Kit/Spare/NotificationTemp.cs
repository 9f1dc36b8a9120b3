/*
 * Shows targetObject as long as the number stored under key is 0; SetPass stores 1 and checks
 * again, which hides it.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// A mark that the player sees once.
public sealed class NotificationTemp : Component
{
    public string key = "";
    public SceneObject? targetObject;

    public void CheckKey() => targetObject?.SetActive(Preferences.GetInt(key) == 0);

    public void SetPass()
    {
        LogMessage.Log("Set pass + " + key);
        Preferences.SetInt(key, 1);
        CheckKey();
    }

    protected override void OnStart() => CheckKey();
}
