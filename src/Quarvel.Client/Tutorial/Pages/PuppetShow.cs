using System.Collections;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Tutorial;

/// What the game shows in the place of videos. Whoever leaves before the curtain falls gets nothing for it.
public sealed class PuppetShow : AnimatedPopup
{
    private const float Seconds = 5, LongestDressing = 2;

    /// Each time another piece.
    private static readonly PerRun<int> Shows = new(() => 0);

    internal TutStepByImage theatre = null!;
    internal Countdown left = null!;

    private BaseGameAdReward.RewardVideoCallback? _tell;
    private bool _isSeen;

    public static void Play(BaseGameAdReward.RewardVideoCallback? tell) => PopupManager.Spawn<PuppetShow>("Prefabs/Popups/Ads/PuppetShow")?.CustomInit(tell);

    public void CustomInit(BaseGameAdReward.RewardVideoCallback? tell)
    {
        Init(BasePopupType.Overlay);
        (_tell, _isSeen) = (tell, false);
        OpenPopup();
        theatre.listSteps = [theatre.allSteps[++Shows.Value % theatre.allSteps.Count]];
        theatre.Init();
        theatre.resumeButton.SetActive(false);
        left.Owner.SetActive(false);
        Run(Perform());
    }

    /// The curtain opens when everybody is dressed.
    private IEnumerator Perform()
    {
        theatre.Draw(TutStepByImage.Drawn);
        var actors = theatre.listSteps[0].Page.GetAllInChildren<FigureImage>();
        var latest = Time.UnscaledNow + LongestDressing;
        yield return Wait.Until(() => Time.UnscaledNow > latest || actors.All(actor => actor.Player.Sheet is not null));
        theatre.Open();
        left.Owner.SetActive(true);
        left.Begin(TimeSpan.FromSeconds(Seconds), finish: () =>
        {
            _isSeen = true;
            theatre.Shut(ClosePopup);
        });
    }

    /// However the show ends, somebody waits to hear of it.
    internal override void EndShowing()
    {
        base.EndShowing();
        var tell = _tell;
        _tell = null;
        tell?.Invoke(_isSeen);
    }
}

[Template("Prefabs/Popups/Ads/PuppetShow")]
internal static class PuppetShowTemplate
{
    private static SceneObject Build()
    {
        var root = SceneObject.Rect("PuppetShow");
        root.RectTransform.Sized(712, 940);
        var show = root.Add<PuppetShow>();
        show.theatre = PuppetTheatre.Build(root, "TITLE_PUPPET_SHOW", "TUT_PAGE_HALL");
        show.theatre.indicatorViewController.Owner.SetActive(false);
        show.left = root.Tag("Left", 356, 76, 170, 56, "Clock").Countdown();
        root.CloseSign().Clicked += show.ClosePopup;
        return root;
    }
}
