using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Social;

/// Five stars of dough, and a baker who hardly dares to look.
public sealed class RateGamePopup : AnimatedPopup
{
    public const int Stars = 5;
    private const int Content = 3;
    private const string Baked = "GUI/Kit/Biscuit_Baked";
    internal const float BakerStands = 34, Sinks = 34;

    public Image[] stars = [];
    public FigureImage baker = null!;

    private bool isAnswered;

    private static Sprite? Dough => Resources.Load<Sprite>("GUI/Kit/Biscuit_Dough");
    private static RateGameManager Rating => GameSingleton.Instance.RateGameManager;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        SetPopupPriority(PopupPriorityEnum.High, 2);
        isAnswered = false;
        Resources.LoadInBackground<Sprite>(Baked);
        foreach (var star in stars) star.Sprite = Dough;
        baker.RectTransform.AnchoredPosition = baker.RectTransform.AnchoredPosition with { Y = BakerStands };
        baker.Player.Play("Idle");
        OpenPopup();
        Rating.OnShowRatePopup();
    }

    /// They bake one after the other; then the popup goes.
    public void OnRateGame(int given)
    {
        if (isAnswered) return;
        isAnswered = true;
        Rating.OnUserRateGame(given);
        for (var i = 0; i < given; i++)
        {
            var star = stars[i];
            CallAfter(0.09f * i, () =>
            {
                star.Sprite = Resources.Load<Sprite>(Baked);
                star.Transform.PunchScale(new(0.3f), 0.25f, 1, 0.5f);
            });
        }
        if (given > Content) baker.Player.Play("Cheer");
        else baker.RectTransform.MoveAnchoredTo(baker.RectTransform.AnchoredPosition - new Vector2(0, Sinks), 0.4f);
        CallAfter(0.09f * given + 0.5f, () => LeadOn(given));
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

    private void LeadOn(int given)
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
    private const float OvenHeight = 470, TrayHeight = 150;

    private static SceneObject Build() => Ui.Popup<RateGamePopup>(672)
        .Ribbon("TITLE_RATE", "Blue")
        .Part(OvenHeight, (popup, place) =>
        {
            var wide = place.RectTransform.SizeDelta.X;
            place.Picture("Wall", "GUI/Kit/Bakery", wide / 2, OvenHeight - 200);
            // He hides behind the tray and hardly dares to look.
            var baker = place.Part("Baker", wide / 2, RateGamePopup.BakerStands, 10, 10);
            baker.Transform.LocalScale = new(5);
            popup.baker = baker.Add<FigureImage>();
            popup.baker.BlocksTouches = false;
            popup.baker.Player.Wear(GamePictures.Stage(Baker));
            var tray = place.Picture("Tray", "GUI/Kit/BakingTray", wide / 2, TrayHeight / 2 + 4).Owner;
            Hold(tray, 4, 1);
            Hold(tray, wide - 4, -1);
            var step = (wide - 60) / RateGamePopup.Stars;
            popup.stars = [.. Enumerable.Range(0, RateGamePopup.Stars).Select(i =>
            {
                var star = place.Picture($"Star{i + 1}", "GUI/Kit/Biscuit_Dough", 30 + step * (i + 0.5f), TrayHeight / 2 + 4);
                star.Press().Clicked += () => popup.OnRateGame(i + 1);
                return star;
            })];
        })
        .PlainButton("TITLE_NEVER_ASK", p => p.NeverAskAgainClicked())
        .PlainButton("TITLE_NOT_NOW", p => p.NotNowClicked())
        .Done();

    private static void Hold(SceneObject tray, float x, float side)
    {
        var mitten = tray.Picture("Mitten", "GUI/Kit/OvenMitten", x + 12, 24).Transform;
        (mitten.LocalScale, mitten.LocalAngles) = (new(side, 1, 1), new(0, 0, -18 * side));
    }
}
