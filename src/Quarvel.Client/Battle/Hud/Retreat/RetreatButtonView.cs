using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

public sealed class RetreatButtonView : Component
{
    /// "Cancel" comes where "Come home!" was: the second of a double tap isn't meant for it.
    private const double DoubleTapSeconds = 0.7;

    // Pieces of the template
    public Image imageButton = null!, imageCooldown = null!;
    public Sprite? spriteRetreat, spriteCancelRetreat;
    public SceneObject titleHome = null!, titleCancel = null!, retreatFX = null!;
    public Label textCooldown = null!;

    /// Lessons may lock it.
    public bool isClickable = true;

    private RetreatButtonController controller = null!;
    private double _calledAt;

    public void Init(RetreatButtonController controller)
    {
        this.controller = controller;
        OnResetView();
    }

    public void OnClick()
    {
        Contexts.sharedInstance.game.isClearAllSuggestion = true;
        if (!isClickable)
        {
            LogMessage.Log("This cannot be clicked now");
            return;
        }
        if (!controller.Data.isUsedRetreat)
        {
            _calledAt = Time.UnscaledNow;
            controller.DoRetreat();
        }
        else if (!controller.Data.isUsedCancelRetreat && Time.UnscaledNow - _calledAt > DoubleTapSeconds) controller.DoCancelRetreat();
    }

    public void SetSpriteRetreat() => ShowFace(spriteRetreat, false);
    public void SetSpriteCancelRetreat() => ShowFace(spriteCancelRetreat, true);
    public void ShowButtonFX(bool enable) => retreatFX.SetActive(enable);

    public void OnResetView()
    {
        SetSpriteRetreat();
        DisplayCooldown(false);
        ShowButtonFX(false);
    }

    public void DisplayCooldown(bool isEnable)
    {
        textCooldown.Owner.SetActive(isEnable);
        imageCooldown.Owner.SetActive(isEnable);
    }

    public void UpdateViewCooldown()
    {
        var (left, whole) = (controller.Data.cooldownTimeTracking, controller.Data.cooldownTime);
        textCooldown.Text = $"{(int)left + 1}";
        imageCooldown.FillAmount = whole > 0 ? left / whole : 0;
    }

    private void ShowFace(Sprite? face, bool isCancel)
    {
        imageButton.Sprite = face;
        titleHome.SetActive(!isCancel);
        titleCancel.SetActive(isCancel);
    }
}
