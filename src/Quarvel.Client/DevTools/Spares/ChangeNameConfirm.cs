/*
 * Shows the new name and its cost on a board and waits for a yes. Build makes the board and wires
 * its button, Init fills and shows it, and the button hides it and closes the popup that Init was
 * given.
 */
using Quarvel.Art.Interface;
using Quarvel.Client.Kit;
using Quarvel.Client.Social;

namespace Quarvel.Client.DevTools;

/// Asks on a board of its own whether the new name is the right one.
public sealed class ChangeNameConfirm : Component
{
    public SetTextBlock content = null!, newName = null!;

    private ChangeNamePopup changeNamePopup = null!;

    public void Init(ChangeNamePopup changeNamePopup, int changeNameCost, string cacheName)
    {
        this.changeNamePopup = changeNamePopup;
        content.Set(Ui.Local("TITLE_CHANGE_NAME_1", changeNameCost, ""));
        // The player's own words are no text key, so they don't go through Ui.Local as the line
        // above does.
        newName.Set(Ui.AsWritten(cacheName));
        Show(true);
    }

    public void Show(bool enable) => Owner.SetActive(enable);

    /// <summary>
    /// Needs an Init before it, for until then there is no popup to close.
    /// </summary>
    public void ConfirmButtonOnClick()
    {
        Show(false);
        changeNamePopup.ClosePopup();
    }

    public static ChangeNameConfirm Build(SceneObject popup)
    {
        var panel = popup.Panel("Confirm", 336, 250, 560, 360);
        var confirm = panel.Add<ChangeNameConfirm>();
        confirm.content = panel.Text("Content", 280, 260, 480, 120, Letters.OnPaper with { Size = 28 }, Letters.Ink).Block();
        confirm.newName = panel.Text("NewName", 280, 170, 480, 60, Letters.OnPaper with { Size = 40 }, Letters.Ink).Block();
        panel.Sign("YesButton", Meaning.Confirm, 280, 80, 240, key: "TITLE_Confirm").Clicked += confirm.ConfirmButtonOnClick;
        return confirm;
    }
}
