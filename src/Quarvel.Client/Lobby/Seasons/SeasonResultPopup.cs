/*
 * Plays the end of the season and then hands over the champion's pack. CustomInit reads the old
 * and the new trophies, SetStage puts the pieces at their starting places, and Present runs the
 * show step by step once the screen is clear. Its last step turns on the collect button; until
 * then the back key does nothing. In a demonstration Collect merely closes the popup, otherwise it
 * opens the pack, whose callback sends the claim. The tweens started here are named after the
 * popup, so OnDisabled can end them together.
 */
using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Lobby;

/// The season is over: one sign comes down, another goes up, and the champion's cabinet gets a drawer for each rank.
public sealed class SeasonResultPopup : BasePopup
{
    internal const string Stage = "GUI/LobbyBackground/SeasonEnd";
    internal const float Floor = 330, LeftWheel = 190, RightWheel = 530;

    private const int Drummer = 2006, Sweeper = 1000, GooseGirl = 1041;
    private const int MostDrawers = 8, DemonstratedDrawers = 5;
    private const float MedalSeconds = 0.75f, MedalPause = 0.125f, CountSeconds = 1.25f, RopeSeconds = 0.7f, HopSeconds = 0.45f, AwaySeconds = 0.5f;
    /// <summary>
    /// High and Low are rope lengths, so the greater one hangs lower: below the wheel at 1196 the
    /// new sign comes to rest at 980 and the old one at 810.
    /// </summary>
    private const float High = 216, Low = 386, Smallest = 0.8f;

    // Pieces of the template
    internal HangingSign lastSeason = null!, newSeason = null!;
    internal Image championPack = null!;
    internal RectTransform rod = null!;
    internal StageFigure drummer = null!, hero = null!, sweeper = null!, gooseGirl = null!;
    internal SceneObject arrow = null!, glow = null!, buttonCollect = null!;
    internal ParticleEffect firework = null!;

    /// <summary>
    /// How many drawers the cabinet gets. It decides how many pictures are loaded, how many medals
    /// fly and how long the cabinet grows.
    /// </summary>
    private int packThickness;

    /// No prize waits: a developer only wants to see it.
    private bool _isDemonstration;

    private static GameSingleton Game => GameSingleton.Instance;
    private static SoundToolManager Sounds => Game.SoundToolManager;

    public void CustomInit()
    {
        Init(BasePopupType.Overlay);
        // Nests and offers wait below.
        SetPopupPriority(PopupPriorityEnum.High, 0);
        OpenPopup(bgCoverAlpha: 0);
        RectTransform.Stretch();
        var (config, now) = (Game.GameConfigManager, Player.Me.trophy);
        var before = SeasonLocalData.Now.GetLastSeasonTrophy(now);
        // Must be known before the thickness is chosen and before SetStage, which picks the
        // button's caption by it.
        _isDemonstration = !SeasonLocalData.Now.currentRewardStatus;
        packThickness = _isDemonstration ? DemonstratedDrawers : config.seasonRewardDataSearchHelper.GetChampionPackThickness(before);
        // Trophies go down, but nobody loses his arena.
        lastSeason.Badge.Sprite = newSeason.Badge.Sprite = Game.VisualDatabaseManager.GetArenaSIcon(Player.Me.Arena);
        lastSeason.Trophies.Text = newSeason.Trophies.Text = $"{before:N0}";
        SetStage();
        // The cabinet is painted while the signs still move.
        for (var rank = 0; rank < Math.Max(packThickness, 1); rank++) Resources.LoadInBackground<Sprite>(Cabinet(rank));
        OpenInTheDark();
        Run(Present(before, now));
    }

    /// The pack asks for itself; what is interrupted comes at the next start.
    public void Collect()
    {
        if (_isDemonstration)
        {
            ClosePopup();
            return;
        }
        LogMessage.Log("collect season result reward!");
        MessageBus.Publish(new OpenTabInLobbyTrigger(LobbyTabCode.BattleTab));
        // The claim goes out only when the pack popup calls back with an id; opening the pack
        // claims nothing yet.
        PopupManager.Instance.ShowCardPackPopup(CardPackType.ChampionPack, id => MessageBus.Publish(new RequestClaimSeasonReward(id)));
        CachedPack.Remember(CardPackType.ChampionPack, RequestType.SeasonResultRequest);
        Run(GiveWay());
    }

    /// It stays until the pack hides it.
    private IEnumerator GiveWay()
    {
        yield return ScreenFade.UntilClear;
        ClosePopup();
    }

    /// Nobody leaves without his cabinet.
    public override void OnBackPressed()
    {
        if (buttonCollect.ActiveSelf) Collect();
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    private void SetStage()
    {
        foreach (var later in new[] { firework.Owner, newSeason.Owner, arrow, championPack.Owner, glow, sweeper.Owner, gooseGirl.Owner, buttonCollect }) later.SetActive(false);
        // Present dims the old badge, and MakeRoom hides the new sign's rope and shrinks that
        // sign; here both signs get their starting look.
        foreach (var sign in new[] { lastSeason, newSeason })
        {
            sign.Rope.SetActive(true);
            (sign.Badge.Color, sign.Transform.LocalScale) = (Color.White, Vector3.One);
        }
        buttonCollect.Get<Button>()!.Caption().Set(Ui.Local(_isDemonstration ? "TITLE_DONE" : "TITLE_COLLECT"));
        lastSeason.RectTransform.AnchoredPosition = new(LeftWheel, HangingSign.Wheel);
        newSeason.RectTransform.AnchoredPosition = new(RightWheel, HangingSign.Wheel);
        rod.AnchoredPosition = new(360, HangingSign.Wheel);
        (lastSeason.Length, newSeason.Length) = (246, 0);
        // They come last, but their films take a while.
        sweeper.Show(Sweeper, "Cheer");
        gooseGirl.Show(GooseGirl, "Cheer");
        Place(drummer, 226, Drummer);
        Place(hero, 486, LobbyEntrance.Hero);
    }

    private static void Place(StageFigure figure, float x, int card)
    {
        // Only X is changed; the height stays as the template set it.
        figure.Owner.SetActive(true);
        figure.RectTransform.AnchoredPosition = figure.RectTransform.AnchoredPosition with { X = x };
        figure.Show(card, "Cheer");
    }

    private IEnumerator Present(int before, int now)
    {
        yield return ScreenFade.UntilClear;
        firework.Owner.SetActive(true);
        Sounds.PlaySound(SoundId.GamePlay_WinBattle);
        lastSeason.Transform.PunchAngles(new(0, 0, 9), 1.6f, 5).Named(this);
        yield return Wait.Seconds(1);
        Appear(arrow, 0);
        yield return Wait.Seconds(1);

        Sounds.PlayEffect("wheel");
        newSeason.Owner.SetActive(true);
        Pull(lastSeason, Low);
        Pull(newSeason, High);
        lastSeason.Badge.ColorTo(new(0.6f, 0.58f, 0.66f), RopeSeconds).Named(this);
        // The ropes take 0.7 seconds and the figures hop away after 0.55, so the two overlap. Both
        // waits together make one second.
        yield return Wait.Seconds(1 - HopSeconds);
        // Both goals lie outside the screen, which is 720 wide.
        Hop(drummer, -260);
        Hop(hero, 1080);
        yield return Wait.Seconds(HopSeconds);

        // Turns a height on the 1280 high screen into world units from its middle: 330 + 190 - 640
        // = -120, and divided by 100 that is -1.2.
        var medals = championPack.Transform.Parent!.Position + new Vector3(0, (Floor + 190 - 640) / 100, 0);
        // Five drawers make 30 medals. MakeRoom then comes 0.75 + 30 * 0.125 = 4.5 seconds from
        // here, while drawers are still being added.
        var count = 5 * packThickness + 5;
        PopupManager.Instance.GuiEffectManager.CastEffectIncrease(ResourceType.Medal, count, newSeason.Badge.Transform.Position, medals, MedalSeconds, null, MedalPause);
        CallAfter(MedalSeconds + count * MedalPause, MakeRoom);
        yield return Wait.Seconds(MedalSeconds);
        // It lands as the first medals do.
        Sounds.PlayEffect("pack-shake");
        championPack.Sprite = Resources.Load<Sprite>(Cabinet(0));
        Appear(championPack.Owner, 1.3f, Smallest);
        glow.SetActive(true);
        newSeason.Trophies.Counting().OnEffect(before, now, CountSeconds).Named(this);
        yield return Wait.Seconds(CountSeconds);

        // The first drawer is already there, so a thickness of 0 or 1 skips the loop. The size
        // grows in even steps: i = 2 gives 0.8 + 0.2 * 2 / 7, about 0.857, and i = 7 gives 1.
        for (var i = 1; i < packThickness; i++)
        {
            var size = Smallest + (1 - Smallest) * i / (MostDrawers - 1);
            championPack.Transform.ScaleTo(size, 0.1f).Named(this);
            // A little longer than the scaling, so that the punch starts from the finished size.
            // The 0.8 seconds below outlast the punch in the same way.
            yield return Wait.Seconds(0.12f);
            championPack.Sprite = Resources.Load<Sprite>(Cabinet(i));
            Sounds.PlayEffect("card-drop")?.Raise(i / 12f);
            championPack.Transform.PunchScale(new(0.06f, 0.1f, 0), 0.4f, 2).Named(this);
            yield return Wait.Seconds(0.8f);
        }
        yield return Wait.Seconds(0.5f);
        Sounds.PlaySound(SoundId.UI_Card_Level_Up);
        // Both are put outside the screen first, since Hop starts from where a figure stands.
        Place(sweeper, -140, Sweeper);
        Place(gooseGirl, 860, GooseGirl);
        Hop(sweeper, 112);
        Hop(gooseGirl, 612);
        Appear(buttonCollect, 0.7f);
    }

    /// One drawer more for each rank.
    private static string Cabinet(int rank) => "GUI/Home/Champion_" + Math.Min(rank + 1, MostDrawers);

    /// The cabinet grows up to where the signs hang.
    private void MakeRoom()
    {
        arrow.Transform.ScaleTo(0, 0.15f).Named(this);
        newSeason.Rope.SetActive(false);
        rod.MoveAnchoredYTo(HangingSign.Wheel + 600, AwaySeconds).Eased(Ease.InQuad).Named(this);
        // The old sign takes its rope along: its middle ends at 1196 + 700 - 386 = 1510 and the
        // badge's lower edge at 1415, above the 1280 high screen.
        lastSeason.RectTransform.MoveAnchoredYTo(HangingSign.Wheel + 700, AwaySeconds).Eased(Ease.InQuad).Named(this);
        // The scaling below shortens the hang as well: 216 * 0.72 is about 156, so the sign's
        // middle ends near 1180 - 156 = 1024.
        newSeason.RectTransform.MoveAnchoredTo(new(106, HangingSign.Wheel - 16), AwaySeconds).Eased(Ease.InOutSine).Named(this);
        newSeason.Transform.ScaleTo(0.72f, AwaySeconds).Named(this);
    }

    private void Pull(HangingSign sign, float length) => Tweens.Value(sign.Length, length, RopeSeconds, reach => sign.Length = reach).Eased(Ease.OutBack).Named(this);

    /// <summary>
    /// The jump wants a local position while x is an anchored one, so only the difference is added:
    /// from 226 to -260 that is -486.
    /// </summary>
    private void Hop(StageFigure figure, float x) =>
        figure.Transform.JumpLocalTo(figure.Transform.LocalPosition + new Vector3(x - figure.RectTransform.AnchoredPosition.X, 0, 0), 90, 2, HopSeconds).Named(this);

    private void Appear(SceneObject part, float from, float to = 1)
    {
        part.SetActive(true);
        Tweens.Value(from, to, 0.24f, size => part.Transform.LocalScale = new(size)).Eased(Ease.OutBack).Named(this);
    }
}

public static class SeasonPopups
{
    extension(PopupManager popups)
    {
        public void ShowSeasonResetPopup() => PopupManager.Spawn<SeasonResetPopup>("Prefabs/Popups/Season/SeasonResetPopup")?.Init(BasePopupType.Overlay);
        public void ShowSeasonDetailPopup(int seasonIndex) => PopupManager.Spawn<SeasonDetailPopup>("Prefabs/Popups/Season/SeasonDetailPopup")?.CustomInit(seasonIndex);

        /// There is one at a time.
        public void ShowSeasonResultPopup()
        {
            // Spawns when none is found, and also when the one found is not open.
            if (GameLoop.Find<SeasonResultPopup>() is not { IsOpen: true }) PopupManager.Spawn<SeasonResultPopup>("Prefabs/Popups/Season/SeasonResultPopup")?.CustomInit();
        }
    }
}
