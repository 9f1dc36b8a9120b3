using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// Something worth knowing while one waits.
public sealed class TipText : Component
{
    public Label setTextBlock = null!;

    public void Set()
    {
        setTextBlock.Text = Ui.Local(GameSingleton.Instance.GameConfigManager.GetRandomGameTipKey());
        Show(true);
    }

    public void Show(bool isShown) => Owner.SetActive(isShown);
}
