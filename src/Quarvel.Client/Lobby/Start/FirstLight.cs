using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

/// While the game was made, its name stood in the middle of the screen. It rises from there, and it gets light in the valley.
internal sealed class FirstLight : Component
{
    /// Nobody sees that, but all of it is drawn already: the first time takes long.
    private const float Unseen = 1 / 255f;

    private const float Seconds = 0.6f, Patience = 1.5f;

    private static readonly Vector2 Middle = new(360, 640);

    internal SceneObject valley = null!;
    internal Image name = null!;

    /// Who comes back later finds the valley as he left it.
    protected override void OnStart()
    {
        if (GameSceneLoader.Instance.currentScene == SceneName.FirstLoading) Run(Rise());
    }

    private IEnumerator Rise()
    {
        var (group, place, top) = (valley.GetOrAdd<CanvasGroup>(), name.RectTransform, name.RectTransform.AnchoredPosition);
        (group.Alpha, place.AnchoredPosition) = (Unseen, Middle);
        yield return Wait.Frames(3);
        Tweens.Value(Middle, top, Seconds, at => place.AnchoredPosition = at).For(this).Eased(Ease.InOutSine);
        var pictures = valley.GetAllInChildren<Image>();
        for (var asked = Time.UnscaledNow; pictures.Count(picture => !picture.IsPainted) > 0 && Time.UnscaledNow - asked < Patience;) yield return null;
        Tweens.Value(Unseen, 1, Seconds, light => group.Alpha = light).For(this);
    }
}
