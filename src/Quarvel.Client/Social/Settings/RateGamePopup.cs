using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Social;

/// Five stars of dough, and a baker who hardly dares to look.
public sealed class RateGamePopup : AnimatedPopup
{
    public const int Stars = 5;
    private const int Content = 3;

    public Image[] stars = [];
    public FigureImage baker = null!;

    private bool isAnswered;

    private static RateGameManager Rating => GameSingleton.Instance.RateGameManager;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        isAnswered = false;
        foreach (var star in stars) star.Grey = 1;
        baker.Player.Play("Idle");
        OpenPopup(true, 200, false, true);
        Rating.OnShowRatePopup();
    }

    /// They bake one after the other; then the popup goes.
    public void OnRateGame(int given)
    {
        if (isAnswered) return;
        isAnswered = true;
        Rating.OnUserRateGame(given);
        CacheTool.gameRateStars = given;
        for (var i = 0; i < given; i++)
        {
            var star = stars[i];
            CallAfter(0.09f * i, () =>
            {
                star.Grey = 0;
                star.Transform.PunchScale(new(0.3f), 0.25f, 1, 0.5f);
            });
        }
        if (given > Content) baker.Player.Play("Cheer");
        CallAfter(0.09f * given + 0.5f, () => Leave(given));
    }

    public void NotNowClicked()
    {
        if (isAnswered) return;
        Rating.OnShowPopupLater();
        ClosePopup();
    }

    public void NeverAskAgainClicked()
    {
        if (isAnswered) return;
        Rating.OnNeverShowAgain(true);
        ClosePopup();
    }

    public override void OnBackPressed() => NotNowClicked();

    private void Leave(int given)
    {
        if (given > Content)
        {
            ClosePopup();
            PlatformServicesProvider.Instance.AppStore?.OpenAppStore();
            return;
        }
        LogMessage.Log("Open Feedback Popup");
        PopupManager.Spawn<BasePopup>(PopupManager.Templates.FeedbackPopup)?.Init(BasePopupType.Overlay);
        ClosePopup();
    }
}

[Template("Prefabs/Popups/RateGamePopup")]
internal static class RateGameTemplate
{
    private const int Baker = 1007;

    private static SceneObject Build() => Ui.Popup<RateGamePopup>(672)
        .Ribbon("TITLE_RATE", "Red")
        .Part(330, (popup, place) =>
        {
            var baker = place.Part("Baker", place.RectTransform.SizeDelta.X / 2, 20, 0, 0);
            baker.Transform.LocalScale = new(3.3f);
            popup.baker = baker.Add<FigureImage>();
            popup.baker.BlocksTouches = false;
            popup.baker.Player.Wear(GamePictures.Stage(Baker));
        })
        .Part(120, (popup, place) =>
        {
            var step = place.RectTransform.SizeDelta.X / RateGamePopup.Stars;
            popup.stars = [.. Enumerable.Range(0, RateGamePopup.Stars).Select(i =>
            {
                var star = place.Picture($"Star{i + 1}", "GUI/EXPIcon", step * (i + 0.5f), 60, new(104, 104));
                star.Press().Clicked += () => popup.OnRateGame(i + 1);
                return star;
            })];
        })
        .PlainButton("TITLE_NEVER_ASK", p => p.NeverAskAgainClicked())
        .PlainButton("TITLE_NOT_NOW", p => p.NotNowClicked())
        .Done();
}
