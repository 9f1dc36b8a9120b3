using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Lobby;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Social;

namespace Quarvel.Client.Online;

public sealed partial class LoginConnector
{
    private const float Patience = 10, ShortestPause = 5;
    private const string FirstTimeCheckCountry = "FirstTimeCheckCountry";
    private const int HasHero = 100;

    private SwitchAccountData switchAccountData;
    private ChangeNameData changeNameCacheData;
    private LinkAccountData linkedAccount;
    private Routine? _login;
    private double lastTimeSendLogin = double.NegativeInfinity;

    private static BaseGameLogin? Account => PlatformServicesProvider.Instance.gameLogin;

    private void SendUserLoginData()
    {
        _login?.Stop();
        ServerLine.Now.IsLoginOwed = true;
        _login = timing.Run(LogIn());
    }

    private void EndLogin()
    {
        ServerLine.Now.IsLoginOwed = false;
        _login?.Stop();
    }

    /// Until the server answers. Soon after another login it waits a little.
    private IEnumerator LogIn()
    {
        if (Time.UnscaledNow - lastTimeSendLogin < ShortestPause) yield return Wait.RealSeconds((float)(ShortestPause - (Time.UnscaledNow - lastTimeSendLogin)));
        while (ServerLine.Now.IsLoginOwed)
        {
            lastTimeSendLogin = Time.UnscaledNow;
            SendLogin(UserLoginLocalData.Now.GetLoginData());
            Report.Send(GameAnalyticsEvent.SendLoginCommand);
            // While the line is down it waits there: the server would answer each one.
            do yield return Wait.RealSeconds(Patience);
            while (!Server.isConnect);
        }
    }

    private void SendLogin(UserLoginData login)
    {
        LogMessage.Log($"Log in as {login.userName} ({login.userID}), type {login.loginTypeForServer}");
        Send(OperationsCode.Login, new()
        {
            [ParameterCode.UserName] = login.userName,
            [ParameterCode.TypeLogin] = (int)login.loginTypeForServer,
            [ParameterCode.UserId] = login.userID,
            [ParameterCode.TokenId] = login.tokenID,
            [ParameterCode.DeviceId] = login.deviceID,
            [ParameterCode.GamesServiceId] = login.gamesServiceID,
            [ParameterCode.SocialId] = login.socialID,
            [ParameterCode.VersionClient] = login.clientVersion,
            [ParameterCode.RegistrationToken] = login.registrationToken,
            [ParameterCode.ServerUserID] = switchAccountData.serverUserID,
            [ParameterCode.MergeUserID] = switchAccountData.needSendMergeID,
            [ParameterCode.AutoGenUserCard] = !PickHeroLocalData.Now.IsFunctionEnable(),
            [ParameterCode.TutVer] = Game.TutorialManager.GetMode(),
        });
    }

    /// Everything that was known of the player is replaced.
    private void LoginComplete(Message answer)
    {
        PopupManager.Instance.HideProgressPopup();
        LogMessage.Log("Login Handler: " + answer.ReturnCode);
        if (answer.ReturnCode != 0) return;
        EndLogin();
        TakeRecord(answer);
        CheckHero(answer);
        SendCountry();
        Account?.SaveCacheUserID();
        Account?.SaveCacheUserName();
        ServerLine.Now.IsLoggedIn = true;
        Server.State = ConnectorStateEnum.Idle;
        if (answer.Has(ParameterCode.TutV4Process)) TutorialLocalData.Now.SetTutorialBattleIndex(answer.Int(ParameterCode.TutV4Process));
        if (answer.Int(ParameterCode.SimulatorCode) is var simulator && simulator != BattleSimulator.simulatorVersion)
            LogMessage.LogError($">>ERROR: Offline simulator is running {(simulator < BattleSimulator.simulatorVersion ? "a NEWER" : "an OLDER")} version (ver {BattleSimulator.simulatorVersion}), bugs may appear!");

        if (GameSceneLoader.Instance.currentScene == SceneName.Gameplay)
        {
            UDPServer.Instance.ReconnectUdpServer();
        }
        else
        {
            MessageBus.Publish(new ServerStatusDataTrigger(EventCode.UserLoggedIn));
            PopupManager.Instance.HideLoadingPopup();
            (Server.isUnderMaintenace, Server.timeMaintenance) = (false, TCPServer.NoMaintenance);
        }
        MessageBus.Publish(new OnLoginStatusChanged());
        MessageBus.Publish(new OnRegionSettingChange());
        MessageBus.Publish(new OnRequestCleanMail());
        MessageBus.Publish(new RequestUpdateCasualModeInformation());
        Game.FriendManager.ReloadCacheData(true);
        ReportLogin();
    }

    private static void TakeRecord(Message answer)
    {
        var (name, arena, userId) = (answer.Text(ParameterCode.UserName), answer.Int(ParameterCode.Arena), answer.Text(ParameterCode.UserId));
        if (arena > 1) Game.TutorialManager.TutorialOver = true;
        Player.Account = new(userId, answer.Text(ParameterCode.GamesServiceId), answer.Text(ParameterCode.SocialId), answer.Int(ParameterCode.ChangeName));

        var me = Player.Me = new(name, answer.Int(ParameterCode.Trophy));
        me.arenaData!.Init(arena);
        me.beautyId = answer.Text(ParameterCode.FakeId);
        if (answer.Has(ParameterCode.BattleWinCount)) me.winCount = answer.Int(ParameterCode.BattleWinCount);
        if (answer.Has(ParameterCode.BattleLoseCount)) me.loseCount = answer.Int(ParameterCode.BattleLoseCount);
        me.playerAvatarData = new() { userId = userId, fbId = Player.Account.SocialId, avatarIndex = answer.Int(ParameterCode.AvatarId) };
        me.countryCode = FindCountry(answer);

        var profile = PlayerProfileData.Mine = new();
        profile.InitPlayerBasicData(userId, Player.Account.SocialId, me.beautyId, name, 1, 0, arena, me.countryCode, me.playerAvatarData.avatarIndex);
        RoadmapLocalData.Now.Init(answer.Int(ParameterCode.MaxTrophy), answer.Int(ParameterCode.Roadmap));
    }

    /// The first login on a device tells the server its country, later ones hear it, unless this server doesn't know it.
    private static string FindCountry(Message answer)
    {
        if (Preferences.GetString(FirstTimeCheckCountry) != "" && answer.Text(ParameterCode.Country) is { Length: > 0 } known) return known;
        Preferences.SetString(FirstTimeCheckCountry, "Done");
        return Game.ReadWriteDataSetting.GetRegionSetting();
    }

    private static void CheckHero(Message answer)
    {
        // New players look like the hero whom they picked.
        if (answer.Has(ParameterCode.AvatarId)) Player.Me.playerAvatarData?.avatarIndex = answer.Int(ParameterCode.AvatarId);
        if (answer.Has(ParameterCode.Status) && answer.Int(ParameterCode.Status) is 0 or HasHero) MessageBus.Publish(new ConditionPassEvent(EConditions.ConfirmHero, true));
    }

    private static void ReportLogin()
    {
        var method = Player.Account.GamesServiceId != "" ? "GamesService" : Player.Account.SocialId != "" ? "Social" : GetLoginTypeString(UserLoginLocalData.Now.GetLoginData().loginTypeForServer);
        var battles = Game.TutorialManager.TutorialOver ? Player.Me.GetMatchCount() : Game.TutorialManager.BattleCount;
        Report.Send(GameAnalyticsEvent.progress_login, Report.Text(GameAnalyticsParameterName.login_method, method), Report.Cup, Report.PlayTime,
            Report.Whole(GameAnalyticsParameterName.match_count, battles), Report.GameStage);
        Report.Send(GameAnalyticsEvent.ReceiveLoginCommand);
        Report.Send(GameAnalyticsEvent.progress_login_completed);
    }

    private static string GetLoginTypeString(LoginType type) => type switch
    {
        LoginType.AutoLogin => "Auto Login",
        LoginType.SwitchAccount => "Switch Account",
        _ => type.ToString(),
    };

    private void SendCountry()
    {
        // At the first start the setting comes before the player.
        if (ServerLine.Now.IsLoggedIn && Player.Me.countryCode is { Length: 2 } country) Send(OperationsCode.Country, new() { [ParameterCode.Country] = country });
    }

    private void PickHero(PickHeroEvent pick) => Send(OperationsCode.TutorialOperation, new()
    {
        [ParameterCode.HeroId] = pick.heroId,
        [ParameterCode.TutVer] = Game.TutorialManager.GetMode(),
    });

    // The name

    private void ChangeName(ChangeNameData change)
    {
        if (Pay(OperationsCode.ChangeName, new() { [ParameterCode.UserName] = change.newName, [ParameterCode.isFree] = change.isFree })) changeNameCacheData = change;
    }

    private void OnNameChanged()
    {
        Player.Me.username = changeNameCacheData.newName;
        PlayerProfileData.Mine?.name = changeNameCacheData.newName;
        Player.Account = Player.Account with { ChangedNames = Player.Account.ChangedNames + 1 };
        MessageBus.Publish(new OnLoginStatusChanged());
        MessageBus.Publish(new OnUserDisplayNameChanged(changeNameCacheData.newName));
    }

    // Accounts elsewhere

    private void LinkAccount(LinkAccountData link)
    {
        linkedAccount = link;
        LogMessage.Log("S278: send link account operation " + link.code);
        if (link.code == OperationsCode.LinkAccountSocial) Send(link.code, new() { [ParameterCode.SocialId] = link.value });
        else if (link.code == OperationsCode.LinkAccountGamesService) Send(link.code, new() { [ParameterCode.GamesServiceId] = link.value });
    }

    private void OnLinked()
    {
        var isSocial = linkedAccount.code == OperationsCode.LinkAccountSocial;
        Player.Account = isSocial ? Player.Account with { SocialId = linkedAccount.value } : Player.Account with { GamesServiceId = linkedAccount.value };
        if (isSocial) Player.Me.playerAvatarData?.fbId = linkedAccount.value;
        PopupManager.Instance.HideProgressPopup();
        MessageBus.Publish(new OnLoginStatusChanged());
    }

    private void OfferSwitch(Message other)
    {
        var mine = UserLoginLocalData.Now.GetLoginData().userID;
        var (theirs, name, level) = (other.Text(ParameterCode.UserId), other.Text(ParameterCode.UserName), other.Int(ParameterCode.Level));
        switchAccountData = new(mine, theirs, name, level, needSendMergeID: mine != theirs);
        PopupManager.Instance.ShowConfirmPopup(Ui.Local("TITLE_Warning"), Ui.Local("TITLE_ReplaceData", Ui.AsWritten(name), level),
            () => Account?.SwitchAccount(switchAccountData), () => Account?.DontSwitchAccountHandler());
        PopupManager.Instance.HideProgressPopup();
    }

    public void LinkAccountFailedHandle()
    {
        Account?.LinkAccountFailedHandle();
        PopupManager.Instance.ShowSimpleMessPopup(Ui.Local("TITLE_LINK_ACCOUNT_FAILED"));
        PopupManager.Instance.HideProgressPopup();
    }

    public void LinkAccountFailedWithSameIDHandle()
    {
        Account?.LinkAccountFailedWithSameIDHandle();
        PopupManager.Instance.HideProgressPopup();
    }

    /// The game ends here: coming back would throw out the other device in turn.
    public void LoginOtherDeviceHandle()
    {
        EndLogin();
        Server.Close();
        timing.Run(AfterLesson(() => PopupManager.Instance.ShowQuitWithMessPopup(Ui.Local("TITLE_ALERT_ANOTHER_DEVICE"))));
    }

    /// The server knows the player's id, but from another device.
    public void OnUnknown()
    {
        EndLogin();
        PopupManager.Instance.ShowMessagePopup(new()
        {
            title = Ui.Local("TITLE_Alert"), message = Ui.Local("TITLE_LOGIN_REFUSED"), confirmBtnText = Ui.Local("TITLE_NEW_ACCOUNT"), negativeBtnText = Ui.Local("TITLE_COME_BACK_LATER"),
            OnConfirmAction = BeginAnew, OnCloseAction = Device.Quit,
        });
    }

    private static void BeginAnew()
    {
        KnownServer.ForgetAccount();
        Account?.FirstCheck();
    }

    /// Asking again would change nothing.
    public void OnRefused(string why)
    {
        EndLogin();
        PopupManager.Instance.ShowQuitWithMessPopup(Ui.Local(why));
    }

    // Levels

    private static void OnUserLevel(Message news)
    {
        var now = new UserLevelStruct(news.Int(ParameterCode.Level), news.Int(ParameterCode.Exp));
        Player.Me.SetCurrentLevel(now);
        if (PlayerProfileData.Mine is { } profile) (profile.level, profile.exp) = (now.level, now.exp);
        MessageBus.Publish(new OnUserExpChanged());
    }

    private static void OnLevelUp(Message news)
    {
        var (me, after) = (Player.Me, new UserLevelStruct(news.Int(ParameterCode.LevelNew), news.Int(ParameterCode.ExpNew)));
        me.SetBeforeCalculateLevel(new(news.Int(ParameterCode.Level), news.Int(ParameterCode.Exp)));
        me.SetAfterCalculateLevel(after);
        me.SetCurrentLevel(after);
        MessageBus.Publish(new OnUserExpChanged());
        MessageBus.Publish(new OnUserLevelUp());
    }
}
