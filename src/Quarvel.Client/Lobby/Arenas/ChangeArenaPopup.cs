using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// New neighbours send a postcard.
public sealed class ChangeArenaPopup : BasePopup
{
    private const string promote_message_key = "PROMOTE_MESSAGE", demote_message_key = "DEMOTE_MESSAGE";
    private const float FadeSeconds = 0.1f, CardSeconds = 0.5f, RiseSeconds = 0.38f, StampSeconds = 0.14f;

    // Pieces of the template
    public Image arenaSIconImage = null!, view = null!, sight = null!;
    public SetTextBlock arenaNumber = null!, arenaNameText = null!, messageText = null!;
    public SceneObject card = null!, rays = null!, words = null!;
    public ParticleEffect confetti = null!;

    private bool isRankUp, _leadsToRoad;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        SetPopupPriority(PopupPriorityEnum.High, 0);
        OpenPopup(true, 200, false, true);
        RectTransform.Stretch();
        MessageBus.Subscribe<SendRequest_AcceptFriendlyBattle>(_ => _leadsToRoad = false).AddTo(_disposable);
        PopupManager.Instance.popupTrackingData.isArenaPopupOpen = true;
        MessageBus.Publish(new RequestScreenFadeOut(0.2f));
    }

    public override void DoSomethingWhenOpenPopup(bool isStack)
    {
        base.DoSomethingWhenOpenPopup(isStack);
        RefreshUi();
    }

    public override void ClosePopup()
    {
        if (!IsOpen) return;
        MessageBus.Publish(new OnChangeArenaPopupClose());
        if (_leadsToRoad) PopupManager.Instance.ShowRoadmapPopup(RoadmapScrollViewType.ScrollToCurrentArena);
        PopupManager.Instance.popupTrackingData.isArenaPopupOpen = false;
        MessageBus.Publish(new RequestScreenFadeIn());
        Timers.AfterSeconds(FadeSeconds, () =>
        {
            base.ClosePopup();
            MessageBus.Publish(new RequestScreenFadeOut(0.2f));
        }).AddTo(_disposable);
    }

    /// From here on the player knows of the change.
    public void RefreshUi()
    {
        var (game, arenas) = (GameSingleton.Instance, CacheTool.myData.arenaData!);
        var arena = Math.Max(arenas.currentArena, 1);
        isRankUp = _leadsToRoad = arenas.RankDiff() >= 0;
        arenas.lastArena = arenas.currentArena;
        arenaSIconImage.Sprite = game.VisualDatabaseManager.GetArenaSIcon(arena);
        arenaNumber.Set($"{arena}");
        view.Sprite = Resources.Load<Sprite>("GUI/Sights/view_" + arena);
        sight.Sprite = Resources.Load<Sprite>("GUI/Sights/arena_" + arena);
        sight.SetNativeSize();
        arenaNameText.Set(game.GameConfigManager.GetLocalization(game.GameConfigManager.arenaConfigDataSearchHelper.GetArenaNameKey(arena), ""));
        messageText.Set(Ui.Local(isRankUp ? promote_message_key : demote_message_key));
        Report.Send(GameAnalyticsEvent.progress_unlock_arena, Report.Arena, Report.Cup, Report.PlayTime, Report.PlayerLevel, Report.GameStage, Report.MatchCount);
        Run(Arrive());
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    /// The card sails in; the place stands up out of it, and its sign is stamped on.
    private IEnumerator Arrive()
    {
        rays.SetActive(false);
        confetti.Owner.SetActive(false);
        words.SetActive(false);
        sight.Alpha = 0;
        arenaSIconImage.Transform.LocalScale = Vector3.Zero;
        var place = card.RectTransform;
        (place.AnchoredPosition, place.LocalAngles) = (new(-760, 60), new(0, 0, 24));
        place.MoveAnchoredTo(new(0, 60), CardSeconds).Eased(Ease.OutBack).Named(this);
        place.RotateTo(new(0, 0, 3), CardSeconds).Eased(Ease.OutBack).Named(this);
        yield return Wait.Seconds(CardSeconds + 0.2f);
        if (isRankUp)
        {
            GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_Arena_Up);
            rays.SetActive(true);
            confetti.Owner.SetActive(true);
            sight.Alpha = 1;
            sight.Transform.LocalScale = new(0.7f, 0.2f, 1);
            sight.Transform.ScaleTo(1, RiseSeconds).Eased(Ease.OutBack).Named(this);
            yield return Wait.Seconds(RiseSeconds + 0.2f);
        }
        arenaSIconImage.Transform.LocalScale = new(1.6f);
        arenaSIconImage.Transform.ScaleTo(1, StampSeconds).Named(this);
        yield return Wait.Seconds(StampSeconds);
        place.PunchScale(new(-0.03f), 0.2f, 2).Named(this);
        words.SetActive(true);
    }
}

[Template("Prefabs/Popups/ChangeArenaPopup")]
internal static class ChangeArenaTemplate
{
    private static SceneObject Build()
    {
        var page = Ui.FullScreen<ChangeArenaPopup>(out var popup);
        var rays = page.Picture("Rays", "GUI/Kit/Glow", 0, 0, new(1300, 1300));
        rays.RectTransform.At(0.5f, 0.5f, 0, 120);
        rays.Color = Color.Hex("#FFE9A8").Faded(0.8f);
        popup.rays = rays.Owner;

        var card = popup.card = page.With(SceneObject.Rect("Card"));
        card.RectTransform.Sized(640, 430);
        card.Face("Postcard");
        popup.view = card.Picture("View", "GUI/Sights/view_1", 320, 215, new(600, 386));
        popup.sight = card.Picture("Sight", "GUI/Sights/arena_1", 320, 300);
        popup.arenaNameText = card.Text("Name", 260, 60, 480, 90, Letters.OverPictures with { Size = 66, Outline = 6, Align = TextAlign.Left, Wraps = false }, Color.Hex("#FFE07A")).Block();
        popup.arenaSIconImage = card.Picture("Sign", "GUI/ArenaBadges/badge_arena_1", 580, 40, new(190, 190));
        popup.arenaNumber = popup.arenaSIconImage.Owner.Badge("Number", 95, 20, "Slate").Block();

        popup.confetti = page.With(SceneObject.Rect("Confetti")).Add<ParticleEffect>();
        popup.confetti.Recipe = EndGameTemplate.Confetti();
        popup.confetti.RectTransform.At(0.5f, 1);
        var words = popup.words = page.With(SceneObject.Rect("Words"));
        words.RectTransform.Sized(720, 1280);
        popup.messageText = words.Text("Message", 360, 330, 600, 110, Letters.OverPictures with { Size = 32 }).Block();
        words.Sign("ContinueButton", Art.Interface.Meaning.Main, 360, 190, 400, 106, "TITLE_CONTINUE").Clicked += popup.ClosePopup;
        return page;
    }
}
