using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Something worth knowing while one waits.
public sealed class TipText : Component
{
    public Label setTextBlock = null!;

    public void Set()
    {
        var config = GameSingleton.Instance.GameConfigManager;
        setTextBlock.Text = config.GetLocalization(config.GetRandomGameTipKey(), "");
        Show(true);
    }

    public void Show(bool isShown) => Owner.SetActive(isShown);
}
