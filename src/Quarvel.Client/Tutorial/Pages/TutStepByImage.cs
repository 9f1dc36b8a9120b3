using Quarvel.Client.Kit;

namespace Quarvel.Client.Tutorial;

/// A puppet theatre that plays the rules, one page at a time.
public sealed class TutStepByImage : Component
{
    internal const float Drawn = 312;

    private const float Closing = 0.2f, Opening = 0.26f, Gathered = 74;

    // Pieces of the template; each page has its sentence
    public List<(SceneObject Page, string Key)> listSteps = [], allSteps = [];
    public PageDots indicatorViewController = null!;
    public SceneObject buttonPrevious = null!, buttonNext = null!, resumeButton = null!;
    public SetTextBlock caption = null!;
    public RectTransform[] curtains = [];

    public int maxStep { get; private set; }
    public int currentStep { get; private set; }

    /// Who is about to fight for the first time hears nothing of the circle yet.
    public void InitStepPrefabs(bool tutV4Battle1Condition)
    {
        listSteps = tutV4Battle1Condition ? [allSteps[0], allSteps[^1]] : [.. allSteps];
        foreach (var (page, _) in allSteps) page.SetActive(false);
    }

    public void Init()
    {
        (maxStep, currentStep) = (listSteps.Count, 1);
        ShowStep();
        UpdateNavigators();
        Draw(Gathered);
        resumeButton.SetActive(IsOnFinalStep());
    }

    public void TriggerNext() => Turn(1);
    public void TriggerPrevious() => Turn(-1);
    public bool IsOnFirstStep() => currentStep == 1;
    public bool IsOnFinalStep() => currentStep == maxStep;

    public void ShowStep()
    {
        var (shown, key) = listSteps[currentStep - 1];
        // The last show may have played others.
        foreach (var (page, _) in allSteps) page.SetActive(page == shown);
        caption.Set(Ui.Local(key));
    }

    public void UpdateNavigators()
    {
        indicatorViewController.Show(currentStep - 1, maxStep);
        buttonPrevious.SetActive(!IsOnFirstStep());
        buttonNext.SetActive(!IsOnFinalStep());
        resumeButton.SetActive(false);
    }

    internal void Open(Action? after = null)
    {
        Tweens.Kill(this);
        Tweens.Value(Drawn, Gathered, Opening, Draw).For(this).InRealTime().OnComplete(() => after?.Invoke());
    }

    internal void Shut(Action after)
    {
        Tweens.Kill(this);
        Tweens.Value(Gathered, Drawn, Closing, Draw).For(this).InRealTime().OnComplete(after);
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    /// The scene changes behind the curtain.
    private void Turn(int way)
    {
        currentStep = Math.Clamp(currentStep + way, 1, maxStep);
        UpdateNavigators();
        Shut(() =>
        {
            ShowStep();
            // It lies where the arrow was: a second tap must not skip the last page.
            Open(() => resumeButton.SetActive(IsOnFinalStep()));
        });
    }

    internal void Draw(float wide)
    {
        foreach (var curtain in curtains) curtain.SizeDelta = curtain.SizeDelta with { X = wide };
    }
}
