using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

public sealed class ButtonOpenChatPopup : Component
{
    public Image buttonImage = null!;

    private readonly Bag _disposable = new();

    protected override void OnEnabled()
    {
        ShowSetting(GameplayCacheData.Now.GetChatSetting());
        MessageBus.Subscribe<OnChatSettingChanged>(change => ShowSetting(change.isEnable)).AddTo(_disposable);
    }

    protected override void OnDisabled() => _disposable.Clear();

    /// A second touch closes it again.
    public void OnClick_OpenEmojiTab()
    {
        if (GameLoop.Find<GameplayChatPopup>() is { IsOpen: true } open)
        {
            open.ClosePopup();
            return;
        }
        if (InputFilter.Existing is { } input)
        {
            input.ClearCacheData();
            input.GameplayCardDeck.DisplayAllCardsComeBackDeck();
            input.GameplayCardDeck.UnFocusAllCardTroop();
        }
        PopupManager.Instance.ShowGameplayChatPopup();
    }

    private void ShowSetting(bool isEnable) => buttonImage.Grey = isEnable ? 0 : 1;
}
