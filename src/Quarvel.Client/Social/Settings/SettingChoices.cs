using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// Shows the player's name, and lets him change it.
public sealed class ChangeNameButton : Component
{
    public SetTextBlock currentName = null!;

    public void Init() => currentName.Set(Player.Me.username ?? "");
    public void OnClick() => PopupManager.Instance.ShowChangeNamePopup();
}

public sealed class ChangeLanguageButton : Component
{
    public SetTextBlock currentLanguage = null!;

    public void Init() => currentLanguage.Set(Ui.Local("LANGUAGE_NAME_" + (LANGUAGE_KEY)Math.Max(0, GameSingleton.Instance.ReadWriteDataSetting.GetCurrentLanguageSetting())));
    public void OnClick() => PopupManager.Instance.ShowChangeLanguagePopup();
}

public sealed class ChangeRegionButton : Component
{
    public Image flag = null!;
    public Label code = null!;

    private readonly Bag _disposable = new();

    protected override void OnStart()
    {
        MessageBus.Subscribe<OnRegionSettingChange>(_ => SetVisual()).AddTo(_disposable);
        SetVisual();
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    public void SetVisual()
    {
        flag.Show(Resources.Find<Sprite>("GUI/Stamps/" + Player.Me.countryCode?.ToLowerInvariant()));
        code.Text = Player.Me.countryCode?.ToUpperInvariant() ?? "";
    }

    public void OnClick() => PopupManager.Instance.ShowPopup(PopupType.ChangeRegionPopup);
}
