using Quarvel.Engine;

namespace Quarvel.Client.Tests;

public class PhoneTests
{
    private static PretendPhone Phone => (PretendPhone)IPhone.Here!;

    private static GameRun Start(string? server = null, params (Outsider Who, Mood Mood)[] moods) => new(() =>
    {
        PolicyLocalData.Now.SetUserAcceptPolicy();
        GameConfigDatabase.Instance.GameConfigDatabaseRef.platformData = new() { android = true };
        IPhone.Here = new PretendPhone { Moods = moods.ToDictionary(one => one.Who, one => one.Mood) };
    }, server);

    [Theory]
    [InlineData(Outsider.Check)]
    [InlineData(Outsider.Values)]
    [InlineData(Outsider.Guests)]
    public void Whoever_is_out_of_order_is_asked_again(Outsider who)
    {
        using var run = Start(null, (who, Mood.Fails));
        var logins = GameRun.Listen<OnSendUserLoginData>();
        PlatformServicesProvider.Instance.LoginConditionPass(LoginCondition.ConnectedToServer);
        PlatformServicesProvider.Instance.LoginConditionPass(LoginCondition.LastestClientVersion);
        run.Seconds(5);
        Assert.Empty(logins);

        Phone.Moods.Clear();
        run.Seconds(20);
        Assert.Single(logins);
        Assert.Equal(LoginType.Guest, UserLoginLocalData.Now.GetLoginData().loginTypeForServer);
    }

    [Fact]
    public void A_phone_with_a_notch_has_room_for_it_until_the_player_says_otherwise()
    {
        using var run = Start();
        Assert.False(run.Game.ReadWriteDataSetting.GetNotchSetting());
        NotchDevices.MakeRoom("pretend-notch");
        Assert.True(run.Game.ReadWriteDataSetting.GetNotchSetting());
        run.Game.ReadWriteDataSetting.SetNotchSetting(false);
        NotchDevices.MakeRoom("pretend-notch");
        Assert.False(run.Game.ReadWriteDataSetting.GetNotchSetting());
    }

    [Theory]
    [InlineData(Mood.Prompt, "is")]
    [InlineData(Mood.Fails, "fr")]
    [InlineData(Mood.Silent, "fr")]
    public void The_country_is_where_the_player_is_or_that_of_his_device(Mood mood, string country)
    {
        using var run = Start();
        var settings = run.Game.ReadWriteDataSetting;
        DeviceLanguage.Current = DeviceLanguage.Of("fr-FR");
        settings.SetRegionSetting("pt");
        Phone.Moods[Outsider.Countries] = mood;
        RegionLookup.Find();
        run.Seconds(5.1f);
        Assert.Equal(country, settings.GetRegionSetting());
    }

    [Fact]
    public async Task A_new_phone_finds_the_old_guild_again()
    {
        await using var server = await ServerForGames.Start();
        using var run = Start(server.Address);
        run.Until(() => ServerLine.Now.IsLoggedIn);
        var first = Player.Account.UserId;
        PlatformServicesProvider.Instance.gameLogin!.TryToLinkGamesServiceAccount();
        run.Until(() => Player.Account.GamesServiceId != "");
        run.Until(() => GameSceneLoader.Instance is { currentScene: SceneName.LobbyScene, isLoaded: true });
        Phone.SwitchOn(isNew: true);
        run.Until(() => Player.Account.UserId != first);
        PlatformServicesProvider.Instance.gameLogin!.TryToLinkGamesServiceAccount();
        run.Until(() => GameLoop.Find<ConfirmPopup>() is { IsOpen: true });
        GameLoop.Find<ConfirmPopup>()!.Confirm();
        run.Until(() => Player.Account.UserId == first);
    }

    [Theory]
    [InlineData(Mood.Prompt, true)]
    [InlineData(Mood.Slow, true)]
    [InlineData(Mood.Refuses, false)]
    [InlineData(Mood.Fails, false)]
    public void Whoever_asked_for_a_video_hears_once_how_it_went(Mood mood, bool isSeen)
    {
        using var run = Start();
        run.Seconds(2);
        Phone.Moods[Outsider.Videos] = mood;
        var answers = new List<bool>();
        var cinema = PlatformServicesProvider.Instance.gameAdReward!;
        cinema.ShowRewardVideo(answers.Add);
        run.Seconds(9);
        Assert.Equal([isSeen], answers);
    }

    [Fact]
    public void Reports_wait_for_their_desk_and_a_broken_one_holds_up_nobody()
    {
        using var run = Start(null, (Outsider.Reports, Mood.Slow));
        var heard = new List<string>();
        Phone.Heard += heard.Add;
        run.Seconds(1);
        Report.Send(GameAnalyticsEvent.core_view_quest, new GameAnalyticsParamsMixed(ParameterValueType.intType, "time", "late"));
        Report.Send(GameAnalyticsEvent.core_view_spin, Report.Real(GameAnalyticsParameterName.time, 0.5f));
        Assert.DoesNotContain(heard, line => line.StartsWith("report"));
        run.Seconds(6);
        Assert.Contains("report core_view_spin (2)", heard);
        Assert.DoesNotContain(heard, line => line.Contains("core_view_quest"));
        Assert.Single(run.Errors);
    }

    [Fact]
    public void A_picture_is_fetched_anew_when_it_is_old()
    {
        using var run = Start();
        run.Seconds(2);
        var fetched = new List<string>();
        Phone.Heard += line => { if (line.StartsWith("picture")) fetched.Add(line); };
        Assert.False(Ask());
        run.Seconds(1);
        Assert.True(Ask());
        Assert.Single(fetched);

        // What lies on the disk will do for the first look after a start.
        run.Seconds(301);
        Assert.True(new AndroidUserAvatarService().TryGetUserSocialAvatar("social-bob", out var saved, false, false, null));
        Assert.NotNull(saved);
        Assert.Single(fetched);
        Assert.True(Ask());
        Assert.True(Ask());
        run.Seconds(1);
        Assert.Equal(2, fetched.Count);

        static bool Ask() => PlatformServicesProvider.Instance.UserAvatarService!.TryGetUserSocialAvatar("social-bob", out _, true, false, null);
    }

    [Theory]
    [InlineData("Ab_", true)]
    [InlineData("a.b-c1", true)]
    [InlineData("1ab", false)]
    [InlineData("ab", false)]
    [InlineData("ab-", false)]
    [InlineData("ab._", false)]
    [InlineData("a b", false)]
    public void The_strict_rule_for_names(string name, bool isFit) => Assert.Equal(isFit, UsernameActionModule.IsValidUserName(name));
}
