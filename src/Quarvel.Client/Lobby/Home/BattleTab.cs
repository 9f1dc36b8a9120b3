/*
 * Runs the home page: it spawns the side pieces, keeps profile and hero up to date and starts
 * battles. Show goes through the checks of a visit in a fixed order, as the arena check sets a
 * flag that the road check and the shop offers read. The road or the offers are then opened by a
 * delayed routine, one at a time, which gives way to a touch or a popup. While the page is
 * enabled, events lead back to Refresh, RefreshUserProfile or the start of a battle.
 */
using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;
using Quarvel.Client.Tutorial;

namespace Quarvel.Client.Lobby;

/// Home: the player's hero stands where the next quarrel will be.
public sealed class BattleTab : BaseTab
{
    /// <summary>
    /// In seconds: the usual wait before something opens by itself, and the limit when trophies are
    /// still on their way.
    /// </summary>
    private const float Arrival = 2.5f, LongestArrival = 5;

    // Pieces of the template
    public LivingPlace place = null!;
    public HeroOnSquare hero = null!;
    public HeroWords words = null!;
    public LobbyIconOfferGroupController offers = null!;

    private PlayerProfileAvatarGroup? mainMenuPlayerInfor;
    private TutorialRoadBar? tutorialRoadBar;
    private FunctionBar? functionBar;
    private DropDownMenu? menu;
    private ChestGroupController? chests;
    /// <summary>
    /// Set anew by CheckArenaChanged on each visit and read by what follows it in Show.
    /// </summary>
    private bool isShowArenaChangePopup;
    private Routine? _leading;

    private static GameSingleton Game => GameSingleton.Instance;
    private static TutorialManager Lessons => Game.TutorialManager;
    private static bool IsLearning => !TutorialViewController.IsSkipTut() && TutorialLocalData.Now.TutorialGeneralCondition();

    /// This visit is for a new gift on the road.
    public bool isShowRoadmap { get; private set; }

    /// The road or an offer comes in a moment, unless somebody touches anything.
    public bool IsLeading => _leading is { IsOver: false };

    public override LobbyTabCode GetTabCode() => LobbyTabCode.BattleTab;

    public override void Show()
    {
        // Has to be read before InitRegion, which fills this field; afterwards each visit would
        // look like a later one.
        var isArrival = mainMenuPlayerInfor is null;
        InitRegion();
        base.Show();
        RefreshUserProfile();
        // Must run before CheckMaxTrophyChanged, which keeps the road closed when an arena popup
        // is shown.
        CheckArenaChanged();
        CheckMaxTrophyChanged();
        Lessons.OnOpenBattleTab();
        Report.Send(GameAnalyticsEvent.general_battle_screen, Report.Cup, Report.PlayTime, Report.Arena, Report.MatchCount);
        AskForNews();
        Timers.AfterFrames(1, () => MessageBus.Publish(new StartTut())).AddTo(_disposable);
        SeasonLocalData.Now.CheckSeasonStatus(false);
        if (isShowArenaChangePopup) Game.UserOfferManager.OnUserChangeArena();
        Game.UserOfferManager.RefreshShopOfferData(false);
        // News and the nest come first, nobody comes home through the road and a shop, and whoever only leafs through the pages knows already what he wants at home.
        if (isArrival && LobbyEntrance.HasOffers && !isShowRoadmap && !BrokenBattle.IsUntold && EndBattleInfo.Last.unseenResult is null && !DailyRewardLocalData.Now.ConditionAutoOpenPopup()) LeadTo(PopupManager.Instance.ShowOfferPopups);
        Refresh();
        place.Rise();
    }

    /// Errands and letters change at midnight too.
    private static void AskForNews()
    {
        MessageBus.Publish(new RequestQuests());
        MessageBus.Publish(new OnRequestUpdateMail());
    }

    public void InitRegion()
    {
        // Spawns just what is missing, so later visits reuse the pieces. A part that can't be
        // spawned stays null and is tried again next time, which is why the callers use ?. on
        // them.
        mainMenuPlayerInfor ??= Spawn<PlayerProfileAvatarGroup>("PlayerInfor");
        tutorialRoadBar ??= Spawn<TutorialRoadBar>("TutorialRoadBar");
        functionBar ??= Spawn<FunctionBar>("Function Bar");
        menu ??= Spawn<DropDownMenu>("Signpost");
        chests ??= Spawn<ChestGroupController>("ChestGroup");

        T? Spawn<T>(string part) where T : class => Pool.Spawn("Prefabs/Popups/BattleTab/" + part, Owner)?.Get<T>();
    }

    public void Refresh()
    {
        // The tutorial road needs both conditions, and the same answer goes to the profile group,
        // so that the two road bars agree.
        var isLearning = IsLearning && TutorialLocalData.Now.TutorialRoadBarCondition();
        tutorialRoadBar?.Owner.SetActive(isLearning);
        if (isLearning) tutorialRoadBar?.InitWithAnimation();
        mainMenuPlayerInfor?.InitNormalRoadBar(isLearning);
        functionBar?.RefreshUI();
        menu?.CheckShowDropDown();
        offers.Owner.SetActive(Lessons.TutorialOver);
        place.Show(Player.Me.Arena);
        hero.Show(LobbyEntrance.Hero);
        words.Refresh();
    }

    public void RefreshUserProfile()
    {
        // The shared profile is made once and then updated in place. Without avatar data the index
        // falls back to 0.
        var (me, profile) = (Player.Me, PlayerProfileData.Mine ??= new());
        (profile.name, profile.countryCode, profile.avatarIndex, profile.fbId) = (me.username, me.countryCode, me.playerAvatarData?.avatarIndex ?? 0, me.playerAvatarData?.fbId);
        (profile.level, profile.exp) = (me.GetCurrentLevel().level, me.GetCurrentLevel().exp);
        mainMenuPlayerInfor?.SetData(profile);
    }

    /// One postcard, however many reasons there are for it.
    public void CheckArenaChanged()
    {
        // True on one visit only: the last tutorial battle is reached but TutorialOver isn't set
        // yet. Setting it below keeps the completion reports from being sent again.
        var isOver = !Lessons.TutorialOver && TutorialLocalData.Now.TutorialV4Condition() && TutorialLocalData.Now.GetTutorialBattleIndex() == TutorialRoadBar.totalBattle;
        // A rank difference of 1 or -1 shows the popup; 0, or no arena data at all, doesn't.
        isShowArenaChangePopup = isOver || Player.Me.arenaData?.RankDiff() is not (0 or null);
        if (isShowArenaChangePopup) PopupManager.Instance.ShowArenaChangePopup();
        if (!isOver) return;
        // Set and saved before the unlock event, so that whoever hears it already finds the
        // tutorial over.
        Lessons.TutorialOver = true;
        Lessons.SaveProgress();
        MessageBus.Publish(new UnlockFeatureAfterFinishTut());
        Report.Send(GameAnalyticsEvent.Tutorial_Complete);
        LifetimeElement.Instance.LifetimeAnalyticsTracking.SendEvent_pass_tutorial();
        if (PickHeroLocalData.Now.IsFunctionEnable())
            Report.Send(GameAnalyticsEvent.progress_pick_hero_when_tut_end, Report.Whole(GameAnalyticsParameterName.hero_id, PickHeroLocalData.Now.GetPickedHeroID()), Report.PlayTime, Report.PlayerLevel);
    }

    /// A new stop of the road is worth a look. A postcard leads there anyway, and then it has been seen, too.
    public void CheckMaxTrophyChanged()
    {
        // On the visit that ends the tutorial, TutorialOver is already true here, but the arena
        // popup still holds the road back.
        isShowRoadmap = Lessons.TutorialOver && RoadmapLocalData.Now.IsReachedNewRewardCheckPoint() && !isShowArenaChangePopup;
        if (isShowRoadmap) LeadTo(() => PopupManager.Instance.ShowRoadmapPopup(RoadmapScrollViewType.ScrollToCurrentCollectableReward));
    }

    private void LeadTo(Action next)
    {
        // A new errand replaces one still waiting, so two popups never open from here for the same
        // visit.
        _leading?.Stop();
        _leading = Run(ArriveFirst(next));
    }

    /// Whoever went home is home first, and sees his trophies arrive. Who has something else in mind by then is left alone.
    private static IEnumerator ArriveFirst(Action next)
    {
        yield return ScreenFade.UntilClear;
        // With no leading tweens the wait is 2.5 seconds. If they run until 3.4 it ends about
        // then, and at 5 it ends even if they go on.
        for (var home = Time.Now; Time.Now - home < Arrival || (Tweens.AreLeading && Time.Now - home < LongestArrival);)
        {
            // A press during the wait drops the errand altogether; it isn't put off.
            if (Pointer.WasPressed) yield break;
            yield return null;
        }
        // Looked at after the wait, since a popup may have opened in the meantime; then next isn't
        // called.
        if (ScreenCover.Instance.currentPopupOnTop is null) next();
    }

    /// Only while the page is shown does it hear.
    protected override void OnEnabled()
    {
        MessageBus.Subscribe<RequestStartBattle>(_ => OnClickStartOnlineBattleButton()).AddTo(_disposable);
        MessageBus.Subscribe<StartTutBattle>(_ => StartTutorialBattle()).AddTo(_disposable);
        MessageBus.Subscribe<OnChangeDataRoadMap>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<RequestUpdateGUIAfterResetSeason>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<RequestRefreshUIDailyReward>(_ => AskForNews()).AddTo(_disposable);
        MessageBus.Subscribe<OnPopupCardPackClose>(_ => MessageBus.Publish(new RequestQuests())).AddTo(_disposable);
        MessageBus.Subscribe<OnUserTrophyChanged>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<RefreshDeckEvent>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<OnUserDisplayNameChanged>(_ => RefreshUserProfile()).AddTo(_disposable);
        MessageBus.Subscribe<OnRegionSettingChange>(_ => RefreshUserProfile()).AddTo(_disposable);
        MessageBus.Subscribe<PopupClosedEvent>(_ => RefreshUserProfile()).AddTo(_disposable);
    }

    /// <summary>
    /// The checks stand in order of weight: a battle already loaded ends it, a learner goes to his
    /// tutorial battle, a season reset shows a message, and whoever is left goes on to the search.
    /// </summary>
    public void OnClickStartOnlineBattleButton()
    {
        // The battle is on its way, however often it is asked for.
        if (GameSceneLoader.Instance.currentScene == SceneName.Gameplay) return;
        // Done before the ways part, so that a tutorial battle started from here also begins
        // without the old snapshot data.
        SnapShotDataReceiver.Instance.Forget();
        if (IsLearning)
        {
            StartTutorialBattle();
            return;
        }
        // Comes after the tutorial check, so a learner can play even while the season is being
        // reset.
        if (SeasonLocalData.Now.IsBetweenSeasons)
        {
            LogMessage.Log("The season is being reset, a match cannot start!");
            PopupManager.Instance.ShowMessagePopupSeasonReset();
            return;
        }
        hero.Cheer();
        Game.SoundToolManager.PlaySound(SoundId.UI_Introduce_Sword);
        // Searches in the mode stored as default, and as a ranking match.
        MatchStart.Search(GameplayModeLocalData.Now.GetDefaultGameplayMode(), GameplayScoreMode.Ranking);
    }

    /// <summary>
    /// Reached straight from the StartTutBattle event or through the start button while learning.
    /// It needs no search for an opponent, so the season doesn't matter to it.
    /// </summary>
    private static void StartTutorialBattle()
    {
        MessageBus.Publish(new OnBackButtonFunctionChanged(false));
        TutorialBattle.Start();
        MessageBus.Publish(new SendRequest_DenyAllBattle());
    }
}
