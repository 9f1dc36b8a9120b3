using Quarvel.Client.Battle;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Tutorial;

/// A lesson's battle waits while its rules are played once more.
public sealed class PausePopupTutV5 : AnimatedPopup
{
    public TutStepByImage tutStepByImage = null!;

    /// Lessons give hints of their own, before the pause and after it.
    private bool _wasQuiet;

    private static GameContext Game => Contexts.sharedInstance.game;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        _wasQuiet = Game.isPauseSuggestSystem;
        Game.isClearAllSuggestion = Game.isPauseSuggestSystem = true;
        MessageBus.Publish(new PauseGame());
        OpenPopup();
        tutStepByImage.InitStepPrefabs(TutorialLocalData.Now.GetTutorialBattleIndex() == 0);
        tutStepByImage.Init();
    }

    /// The lobby's back key has no say in battles.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Keys.Back) OnBackPressed();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        MessageBus.Publish(new UnPauseGame());
        Game.isPauseSuggestSystem = _wasQuiet;
    }
}

[Template("TutorialV5/PausePopupV5")]
internal static class PausePopupTemplate
{
    private static SceneObject Build()
    {
        var root = SceneObject.Rect("PausePopupV5");
        root.RectTransform.Sized(712, 940);
        var popup = root.Add<PausePopupTutV5>();
        popup.tutStepByImage = PuppetTheatre.Build(root, "TITLE_Pause", "TUT_PAGE_HALL");
        popup.tutStepByImage.resumeButton.Get<Button>()!.Clicked += popup.ClosePopup;
        // Who only wanted to stop needn't leaf to the last page.
        root.CloseSign().Clicked += popup.ClosePopup;
        root.ClosesOutside(popup);
        return root;
    }
}
