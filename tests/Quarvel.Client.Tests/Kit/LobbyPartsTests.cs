using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;
using Meaning = Quarvel.Art.Interface.Meaning;

namespace Quarvel.Client.Tests;

public sealed class LobbyPartsTests : IDisposable
{
    private readonly GameRun _run = new();
    private readonly SceneObject _canvas = SceneObject.Rect("Canvas");

    public LobbyPartsTests()
    {
        PolicyLocalData.Now.SetUserAcceptPolicy();
        _run.Load(SceneName.LobbyScene);
        _canvas.Add<Canvas>();
        _canvas.Enter();
    }

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Counters_follow_their_own_currency_and_wait_for_flying_coins()
    {
        var (gold, gems) = (_canvas.Counter<GoldValueUi>("Gold", ResourceType.Gold, 0, 0, 180), _canvas.Counter<GemValueUi>("Gems", ResourceType.Gem, 0, 0, 180));
        (Player.Me.gold, Player.Me.gem) = (1200, 7);
        MessageBus.Publish(new OnPlayerCurrencyValueChanged(CurrencyType.Gem));
        Assert.Equal(("0", "7"), (gold.valueText!.Text, gems.valueText!.Text));

        MessageBus.Publish(new PendingRefreshUi(CurrencyType.Gold, isPending: true));
        Assert.Equal("0", gold.valueText.Text);
        var arrivals = 0;
        PopupManager.Instance.GuiEffectManager.CastEffectIncrease(ResourceType.Gold, 10, default, new(1, 5, 0), 0.4f, () => { arrivals++; gold.ActionOnValueChanged(); }, 0.05f);
        _run.Seconds(1.4f);
        Assert.Equal((10, $"{1200:N0}"), (arrivals, gold.valueText.Text));
        Assert.Null(GameLoop.Find<EffectIncreaseItem>());
    }

    [Fact]
    public void A_counter_leads_to_its_shelf_once_the_lessons_are_over()
    {
        var (tabs, shelves) = (GameRun.Listen<OpenTabInLobbyTrigger>(), GameRun.Listen<SelectShopEvent>());
        var gold = _canvas.Counter<GoldValueUi>("Gold", ResourceType.Gold, 0, 0, 180);
        gold.clickableAera!.Click();
        Assert.Empty(tabs);
        _run.Game.TutorialManager.TutorialOver = true;
        gold.clickableAera.Click();
        _run.Frames(2);
        Assert.Equal((LobbyTabCode.Shop, ShopGroupId.Gold), (tabs[0].lobbyTabCode, shelves[0].groupId));
    }

    [Fact]
    public void A_tapped_button_acts_once_a_moment_after_the_last_tap()
    {
        var calls = 0;
        var sign = _canvas.Sign("Sign", Meaning.Main, 0, 0, 300);
        var general = sign.Owner.Add<GeneralButtonController>();
        general.onClickEvents.Listeners = [() => calls++, null, () => calls += 10];
        sign.Click();
        _run.Seconds(0.05f);
        sign.Click();
        _run.Seconds(0.07f);
        Assert.Equal(0, calls);
        _run.Seconds(0.1f);
        Assert.Equal(11, calls);
        Assert.Equal(1, sign.Transform.LocalScale.X, 0.2f);
    }

    [Fact]
    public void Badges_count_what_nobody_has_looked_at()
    {
        _run.Game.TutorialManager.TutorialOver = true;
        _run.Load(SceneName.LobbyScene);
        _run.Play("check no Cards/News\ncheck no Quests/News");
        _run.Game.QuestManager.OnGetQuestDataFromServer([new() { status = QuestState.Complete }, new() { status = QuestState.Doing }, new() { status = QuestState.ClaimReward }]);
        foreach (var card in new[] { 1, 1007, 1041 }) _run.Game.CardManager.UnlockCard(card, Rarity.Common, true, false);
        _run.Frames(2);
        _run.Play("check Quests/News");
        Assert.Equal("3", NewsOf<ButtonCardManagerNotifiIcon>());

        _run.Play("press Cards/Touch\nwait 1");
        Assert.Equal(("1", "2"), (NewsOf<CardManagerHeroTabNotifiIcon>(), NewsOf<CardManagetTroopNotificationIcon>()));
        MessageBus.Publish(new CardInfoPopupData(1));
        _run.Frames(2);
        Assert.Equal(("", "2", "2"), (NewsOf<CardManagerHeroTabNotifiIcon>(), NewsOf<CardManagetTroopNotificationIcon>(), NewsOf<ButtonCardManagerNotifiIcon>()));

        static string NewsOf<T>() where T : BaseNotificationIcon => GameLoop.Find<T>() is { notificationObject.Active: true } icon ? icon.textContent!.text : "";
    }

    [Fact]
    public void A_lost_pack_is_asked_for_until_its_own_answer_comes()
    {
        var requests = GameRun.Listen<RequestClaimSeasonReward>();
        _run.Game.ReadWriteDataSetting.cacheShowCardPackPopup = new() { requestType = RequestType.SeasonResultRequest, currentTimePackUID = "mine" };
        _run.Load(SceneName.LobbyScene);
        _run.Seconds(11);
        Assert.Equal(3, requests.Count);
        Assert.All(requests, request => Assert.Equal("mine", request.packUID));

        MessageBus.Publish(new PackDataResponseFromServer(new(), "another"));
        _run.Seconds(5);
        Assert.Equal(4, requests.Count);
        MessageBus.Publish(new PackDataResponseFromServer(new(), "mine"));
        _run.Seconds(20);
        MessageBus.Publish(new PackDataResponseFromServer(new(), "mine"));
        Assert.Equal(4, requests.Count);
        foreach (var pack in new[] { "another", "mine" })
        {
            _run.Seconds(1);
            Assert.NotNull(Gifts.Now.FindPack(pack)?.Screen);
            GameLoop.Find<OpenCardPackPopup>()!.ClosePopup();
        }
        _run.Seconds(1);
        Assert.Null(GameLoop.Find<OpenCardPackPopup>());
    }

    [Theory, InlineData(0.2f), InlineData(3)]
    public void A_pack_whose_screen_went_with_the_lobby_is_shown_there_all_the_same(float answeredAfter)
    {
        const int Baker = 1007;
        _run.Load(SceneName.LobbyScene);
        _run.Seconds(2);
        PopupManager.Instance.ShowCardPackPopup(CardPackType.GiantPack, _ => { });
        var uid = _run.Game.CurrentTimePackUID!;
        _run.Load(SceneName.LobbyScene);
        _run.Seconds(answeredAfter);
        MessageBus.Publish(new PackDataResponseFromServer(new() { cardDatas = [new(CardType.CardUnit, 3, Baker)] }, uid));
        _run.Seconds(2);
        Assert.True(Activity.Now.IsOpeningPack);
        Assert.Equal(3, _run.Game.CardManager.GetCardData(Baker, false)!.CurrentDupCard);
        Assert.Single(ScreenCover.Instance.Owner.GetAllInChildren<OpenCardPackPopup>());
    }

    [Fact]
    public void Nothing_of_the_lobby_happens_to_who_has_left_it()
    {
        _run.Game.TutorialManager.TutorialOver = true;
        var asked = GameRun.Listen<OnChangeBattleRequest>();
        _run.Load(SceneName.LobbyScene);
        _run.Seconds(0.6f);
        _run.Load(SceneName.FirstScene);
        _run.Seconds(2);
        Assert.Empty(asked);
    }

    [Fact]
    public void Texts_change_with_the_language()
    {
        var label = _canvas.Text("Label", 0, 0, 100, 50, Letters.OnPaper).Says("TITLE_Cancel");
        Assert.Equal("Cancel", label.Text);
        _run.Game.ReadWriteDataSetting.SetLanguageSetting((int)LANGUAGE_KEY.VI);
        Assert.Equal("Hủy", label.Text);
    }

    [Fact]
    public void A_countdown_ticks_by_itself_and_ends_once()
    {
        var (label, ends) = (_canvas.Text("Time", 0, 0, 100, 50, Letters.OnPaper), 0);
        label.Countdown().Begin(TimeSpan.FromSeconds(61), finish: () => ends++);
        Assert.Equal("1m 1s", label.Text);
        _run.Seconds(2.5f);
        Assert.Equal(("59s", 0), (label.Text, ends));
        _run.Seconds(70);
        Assert.Equal(("0", 1), (label.Text, ends));
    }

    [Fact]
    public void At_night_only_what_lies_in_the_light_can_be_touched()
    {
        _canvas.Get<Canvas>()!.Camera = GameLoop.Find<Camera>();
        var pressed = new List<string>();
        foreach (var (name, x) in new[] { ("Lit", 100f), ("Dark", 400f) })
        {
            var sign = _canvas.Sign(name, Meaning.Main, x, 300, 200);
            sign.Clicked += () => pressed.Add(name);
        }
        var night = _canvas.Nightfall();
        night.Show(_canvas.Find("Lit")!.RectTransform);
        _run.Seconds(0.5f);
        _run.Play("press Lit");
        Assert.ThrowsAny<Exception>(() => _run.Play("press Dark"));
        night.Hide();
        _run.Seconds(0.5f);
        _run.Play("press Dark");
        Assert.Equal(["Lit", "Dark"], pressed);

        // Between two lessons nothing can be pressed, but nobody is locked in when the second doesn't come.
        night.Show(_canvas.Find("Lit")!.RectTransform);
        night.Stay();
        var lit = Pointer.PlaceOf(_canvas.Find("Lit")!);
        _run.Play(FormattableString.Invariant($"press {lit.X} {lit.Y}"));
        Assert.Equal(2, pressed.Count);
        _run.Play("press Dark");
        Assert.Equal(3, pressed.Count);
    }

    [Fact]
    public void A_bar_counts_up_and_stops_where_it_is_told_to()
    {
        var bar = _canvas.Bar("Bar", 0, 0, 300, 28);
        bar.SetProgressUp(2, 8, 10, 1, ProgressType.CurrentAndMax);
        _run.Seconds(0.5f);
        Assert.InRange(bar.fill!.Size.X, 120, 180);
        _run.Seconds(0.6f);
        Assert.Equal(("8/10", 240), (bar.textProgress!.text, (int)MathF.Round(bar.fill.Size.X)));
        bar.SetProgressUp(2, 8, 10, 1, ProgressType.CurrentAndMax);
        bar.SetNormal(1, 4, ProgressType.Percent, ProgressBarType.Linear);
        _run.Seconds(1);
        Assert.Equal(("25%", 75), (bar.textProgress.text, (int)bar.fill.Size.X));
    }

    [Fact]
    public void A_pushed_spinner_falls_back_to_its_usual_turn()
    {
        var spinner = SceneObject.Create("Spinner").Add<SpinnerController>();
        spinner.SelfRotateWithIncrement(1, 90, 90, -1);
        _run.Seconds(1);
        Assert.Equal(270, spinner.Transform.LocalAngles.Z, 4f);
        _run.Seconds(2);
        Assert.Equal(300, spinner.Transform.LocalAngles.Z, 4f);
    }
}
