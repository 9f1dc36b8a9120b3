using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// Something worth knowing while one waits.
public sealed class TipText : Component
{
    public Label setTextBlock = null!;

    /// `read`: The player may be in the middle of that one, and goes on with it.
    public void Set(TipText? read = null)
    {
        setTextBlock.Text = read?.setTextBlock.Text ?? Ui.Local(GameSingleton.Instance.GameConfigManager.GetRandomGameTipKey());
        Show(true);
    }

    public void Show(bool isShown) => Owner.SetActive(isShown);
}
