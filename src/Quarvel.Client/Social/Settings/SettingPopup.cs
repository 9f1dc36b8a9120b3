using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Social;

/// What the player may turn on, off and over.
public sealed class SettingPopup : AnimatedPopup
{
    public LoginGroup loginGroup = null!;
    public SoundSettingGroup soundSettingGroup = null!;
    public ChangeNameButton changeNameButton = null!;
    public ChangeLanguageButton changeLanguageButton = null!;
    public SetTextBlock setVersion = null!;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        soundSettingGroup.RefreshStatus();
        loginGroup.RefreshStatus();
        setVersion.Set($"Client ver: {Device.AppVersion} \nDatabase ver: {ServerLine.Now.Version}");
        changeNameButton.Init();
        changeLanguageButton.Init();
        OpenPopup();
        MessageBus.Subscribe<OnLoginStatusChanged>(_ => changeNameButton.Init()).AddTo(_disposable);
        MessageBus.Subscribe<OnLocalizeSettingChange>(_ => changeLanguageButton.Init()).AddTo(_disposable);
        MessageBus.Subscribe<OpenTabInLobbyTrigger>(_ => ClosePopup()).AddTo(_disposable);
        MessageBus.Subscribe<PushBackToFirstSceneEvent>(_ => ClosePopup()).AddTo(_disposable);
        Report.Send(GameAnalyticsEvent.general_setting_screen);
        // Who stands on the next pages
        foreach (var actor in (int[])[ChangeNameTemplate.Painter, ChangeLanguageTemplate.PaperGirl]) Resources.LoadInBackground<FigureSheet>(GamePictures.Stage(actor));
    }

    /// What support asks for.
    public void CopyUserId()
    {
        CopyToClipboard(Player.Account.UserId);
        Toast.Tell("TOAST_COPY_USER_ID");
    }

    public void CopyToClipboard(string s) => Clipboard.Text = s;
}
