using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Battle;

/// Eight things that can be said in a quarrel, and a switch for those who want to hear nothing.
public sealed class GameplayChatPopup : BasePopup
{
    private const float popupPositionGameplay = 470, popupPositionEndgame = 180;

    public List<EmojiItem> listEmojiItem = [];
    public Toggle chatSwitch = null!;

    protected override void OnCreated()
    {
        foreach (var item in listEmojiItem) item.gameplayChatPopup = this;
        chatSwitch.Changed += _ => OnClick_SwitchChatSetting();
    }

    public void CustomInit()
    {
        Init(BasePopupType.Overlay);
        OpenPopup(addDarkBgCover: false);
        RectTransform.AnchoredPosition = new(0, GameplayCacheData.Now.gameState < GameState.GameOver ? popupPositionGameplay : popupPositionEndgame);
        chatSwitch.SetQuietly(GameplayCacheData.Now.GetChatSetting());
        MessageBus.Subscribe<OnChatSettingChanged>(change => chatSwitch.SetQuietly(change.isEnable)).AddTo(_disposable);
        MessageBus.Subscribe<RequestOpenCardPackEvent>(_ => ClosePopup()).AddTo(_disposable);
        Run(Owner.HideUntilPainted());
    }

    public void PlayerChooseEmoji(int emojiID)
    {
        GameplayCacheData.Now.ChangeChatSetting(true);
        MessageBus.Publish(new PlayerChatMessageSend(emojiID, BattleSetup.Now.Team));
        if (BattleSetup.Now.IsOffline) MessageBus.Publish(new PlayerChatMessageReceive(emojiID, BattleSetup.Now.Team));
        ClosePopup();
    }

    public void OnClick_SwitchChatSetting()
    {
        GameplayCacheData.Now.SwitchChatSetting();
        if (!GameplayCacheData.Now.GetChatSetting()) ClosePopup();
    }

    /// A touch elsewhere closes it, and still does what it does there.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!Pointer.WasPressed) return;
        var over = Pointer.Touches[0].Over;
        // Its own button closes it too, when it is let go.
        if (over is null || (!over.IsBelow(Owner) && over.GetInParents<ButtonOpenChatPopup>() is null)) ClosePopup();
    }
}

public sealed class EmojiItem : Component
{
    public int emojiID;
    public GameplayChatPopup gameplayChatPopup = null!;

    public void OnClick() => gameplayChatPopup.PlayerChooseEmoji(emojiID);
}
