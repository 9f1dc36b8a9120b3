using System.Collections;
using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Lobby;

/// The season is over: the player's sign moves, and his cabinet gets a drawer for each rank.
public sealed class SeasonResultPopup : BasePopup
{
    private const int Pictures = 5;
    private const float MedalSeconds = 0.75f, CountSeconds = 1.25f, GrowSeconds = 0.1f;

    // Pieces of the template
    internal Image lastSeason = null!, newSeason = null!, championPack = null!;
    internal Label lastTrophies = null!, newTrophies = null!;
    internal SceneObject arrow = null!, medalsFrom = null!, buttonCollect = null!, firework = null!;

    private int packThickness;

    private static GameSingleton Game => GameSingleton.Instance;

    public void CustomInit()
    {
        Init(BasePopupType.Overlay);
        OpenPopup(true, 200, false, true);
        RectTransform.Stretch();
        var (config, now) = (Game.GameConfigManager, CacheTool.myData.trophy);
        var before = CacheTool.seasonLocalData.GetLastSeasonTrophy(now);
        packThickness = config.seasonRewardDataSearchHelper.GetChampionPackThickness(before);
        // Below the first threshold one still is in the first arena.
        lastSeason.Sprite = Game.VisualDatabaseManager.GetArenaSIcon(Math.Max(config.arenaConfigDataSearchHelper.GetArenaIDByTrophy(before), 1));
        newSeason.Sprite = Game.VisualDatabaseManager.GetArenaSIcon(Math.Max(CacheTool.myData.arenaData?.currentArena ?? 1, 1));
        lastTrophies.Text = newTrophies.Text = $"{before:N0}";
        Run(Present(before, now));
    }

    /// The pack asks for itself; what is interrupted comes at the next start.
    public void Collect()
    {
        LogMessage.Log("collect season result reward!");
        MessageBus.Publish(new OpenTabInLobbyTrigger(LobbyTabCode.BattleTab));
        PopupManager.Instance.ShowCardPackPopup(CardPackType.ChampionPack, () => MessageBus.Publish(new RequestClaimSeasonReward()));
        CachedPack.Remember(CardPackType.ChampionPack, RequestType.SeasonResultRequest);
        CacheTool.seasonLocalData.currentRewardStatus = false;
        ClosePopup();
    }

    /// Nobody leaves without his cabinet.
    public override void OnBackPressed()
    {
        if (buttonCollect.ActiveSelf) Collect();
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    private IEnumerator Present(int before, int now)
    {
        foreach (var part in new[] { newSeason.Owner, arrow, championPack.Owner, buttonCollect }) part.SetActive(false);
        firework.SetActive(true);
        yield return Wait.Seconds(1);
        arrow.SetActive(true);
        yield return Wait.Seconds(1);
        Appear(newSeason.Owner, 1.3f);
        yield return Wait.Seconds(1);
        PopupManager.Instance.GuiEffectManager.CastEffectIncrease(ResourceType.Medal, 5 * packThickness + 5, newSeason.Transform.Position, championPack.Transform.Position, MedalSeconds, null, 0.125f);
        yield return Wait.Seconds(CountSeconds);
        Tweens.Value(before, now, CountSeconds, trophies => newTrophies.Text = $"{trophies:N0}").Named(this);
        championPack.Sprite = Resources.Load<Sprite>("GUI/Season/Cabinet_0");
        championPack.Transform.LocalScale = Vector3.One;
        Appear(championPack.Owner, 1.2f);
        yield return Wait.Seconds(MedalSeconds);
        for (var i = 1; i < packThickness; i++)
        {
            championPack.Sprite = Resources.Load<Sprite>($"GUI/Season/Cabinet_{Math.Min(i, Pictures - 1)}");
            championPack.Transform.ScaleTo(1 + i * 0.03f, GrowSeconds).Named(this);
            yield return Wait.Seconds(0.12f);
            Game.SoundToolManager.PlaySound(SoundId.UI_StatCounter);
            championPack.Transform.PunchScale(new(0.1f), 0.4f, 2).Named(this);
            yield return Wait.Seconds(0.8f);
        }
        yield return Wait.Seconds(0.5f);
        Appear(buttonCollect, 1.1f);
    }

    private void Appear(SceneObject part, float from)
    {
        part.SetActive(true);
        Tweens.Value(from, 1, 0.2f, size => part.Transform.LocalScale = new(size)).Eased(Ease.OutBack).Named(this);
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
            if (GameLoop.Find<SeasonResultPopup>() is not { IsOpen: true }) PopupManager.Spawn<SeasonResultPopup>("Prefabs/Popups/Season/SeasonResultPopup")?.CustomInit();
        }
    }
}

[Template("Prefabs/Popups/Season/SeasonResultPopup")]
internal static class SeasonResultTemplate
{
    private static SceneObject Build()
    {
        var page = Ui.FullScreen<SeasonResultPopup>(out var popup);
        page.Backdrop("GUI/LobbyBackground/Evening").Placeholder = Color.Hex("#5B4A78");
        var confetti = page.With(SceneObject.Rect("Confetti")).Add<ParticleEffect>();
        confetti.Recipe = EndGameTemplate.Confetti();
        confetti.RectTransform.At(0.5f, 1);
        popup.firework = confetti.Owner;
        var screen = page.With(SceneObject.Rect("Screen"));
        screen.RectTransform.Sized(720, 1280);
        popup.championPack = screen.Picture("Cabinet", "GUI/Season/Cabinet_0", 360, 300, new(400, 588));
        popup.championPack.RectTransform.Pivot = new(0.5f, 0);
        (popup.lastSeason, popup.lastTrophies) = Badge("LastSeason", 200);
        (popup.newSeason, popup.newTrophies) = Badge("NewSeason", 520);
        popup.arrow = screen.Picture("Arrow", "GUI/Kit/Sign_Right", 360, 1040, new(90, 90)).Owner;
        var collect = screen.Sign("CollectButton", Meaning.Confirm, 360, 170, 440, 106, "TITLE_COLLECT");
        collect.Clicked += popup.Collect;
        popup.buttonCollect = collect.Owner;
        return page;

        (Image, Label) Badge(string name, float x)
        {
            var badge = screen.Picture(name, "GUI/ArenaBadges/badge_arena_1", x, 1040, new(190, 190));
            return (badge, badge.Owner.Tag("Trophies", 95, -16, 180, 54, "Trophy"));
        }
    }
}
