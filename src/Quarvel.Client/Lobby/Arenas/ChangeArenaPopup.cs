/*
 * Shows a postcard when the player's arena has changed, upward or downward. Expect loads its
 * pictures ahead of time; Init opens the popup, and DoSomethingWhenOpenPopup leads to RefreshUi,
 * which fills the card and starts the Arrive routine. Skip cuts that routine short and sets the
 * final pose directly, so a change to how Arrive ends needs the same change there. Both go by
 * isRankUp and _arena, which RefreshUi sets first.
 */
using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Lobby;

/// New neighbours send a postcard.
public sealed class ChangeArenaPopup : BasePopup
{
    private const string promote_message_key = "PROMOTE_MESSAGE_", demote_message_key = "DEMOTE_MESSAGE";
    private const float FlySeconds = 0.8f, ReadSeconds = 1, TurnSeconds = 0.48f, RiseSeconds = 0.38f, StampSeconds = 0.14f;

    /// How large the place is in the picture, and when it stands up out of it.
    private const float Printed = 0.56f, Standing = 0.85f;

    private static readonly Vector2 CardPlace = new(0, 60), GoosePlace = new(-274, -462);

    // Pieces of the template
    public Image arenaSIconImage = null!, view = null!, sight = null!;
    public SetTextBlock arenaNumber = null!, arenaNameText = null!, messageText = null!, letter = null!, address = null!;
    public SceneObject card = null!, front = null!, back = null!, rays = null!, words = null!, skip = null!;
    public Image stamp = null!;
    public FigureImage goose = null!;
    public ParticleEffect confetti = null!;

    private bool isRankUp;
    private int _arena;

    /// <summary>
    /// The group is added to the rays on first use and then kept.
    /// </summary>
    private CanvasGroup Light => field ??= rays.GetOrAdd<CanvasGroup>();
    /// <summary>
    /// Missing arena data or arena 0 counts as arena 1, so that picture names and lookups start at
    /// 1.
    /// </summary>
    private static int Arena => Math.Max(Player.Me.arenaData?.currentArena ?? 0, 1);

    /// Whoever gets one soon doesn't wait for the goose to paint it.
    public static void Expect()
    {
        // Reading IsPainted is the purpose of the loop; the value itself is thrown away. It goes
        // through the graphics of a pooled copy of the popup, so that the painting is under way
        // before the card is shown.
        foreach (var picture in Pool.Warm(PopupManager.Templates.changeArenaPopup, 1).SelectMany(card => card.Children).SelectMany(part => part.GetAllInChildren<Graphic>())) _ = picture.IsPainted;
        Resources.LoadInBackground<Sprite>("GUI/Sights/view_" + Arena);
        PaintPlace();
    }

    private static void PaintPlace()
    {
        foreach (var picture in new[] { "land_", "arena_" }) Resources.LoadInBackground<Sprite>($"GUI/Sights/{picture}{Arena}");
    }

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        SetPopupPriority(PopupPriorityEnum.High, 0);
        OpenPopup();
        RectTransform.Stretch();
        PopupManager.Instance.popupTrackingData.isArenaPopupOpen = true;
        OpenInTheDark();
    }

    public override void DoSomethingWhenOpenPopup(bool isStack)
    {
        base.DoSomethingWhenOpenPopup(isStack);
        RefreshUi();
    }

    /// Who moves up goes on to his new arena; a postcard that is cleared away leads nowhere.
    public override void OnBackPressed()
    {
        // IsOpen is checked here as well as in ClosePopup, so that a second press during closing
        // doesn't open the roadmap again.
        if (IsOpen && isRankUp) PopupManager.Instance.ShowRoadmapPopup(RoadmapScrollViewType.ScrollToCurrentArena);
        ClosePopup();
    }

    public override void ClosePopup()
    {
        // Lets the closing message go out once per opening, even if several callers close the
        // popup.
        if (!IsOpen) return;
        MessageBus.Publish(new OnChangeArenaPopupClose());
        PopupManager.Instance.popupTrackingData.isArenaPopupOpen = false;
        CloseInTheDark();
    }

    /// From here on the player knows of the change.
    public void RefreshUi()
    {
        var (game, arenas) = (GameSingleton.Instance, Player.Me.arenaData!);
        var arena = Arena;
        // Read before the next statement stores the current arena as the last one. An unchanged
        // rank, with a difference of 0, is treated as a promotion.
        isRankUp = arenas.RankDiff() >= 0;
        (_arena, arenas.lastArena) = (arena, arenas.currentArena);
        arenaSIconImage.Sprite = game.VisualDatabaseManager.GetArenaSIcon(arena);
        arenaNumber.Set($"{arena}");
        view.Sprite = Resources.Load<Sprite>("GUI/Sights/view_" + arena);
        // They are painted while the card is read.
        PaintPlace();
        sight.Sprite = Resources.Load<Sprite>("GUI/Sights/arena_" + arena);
        sight.SetNativeSize();
        arenaNameText.Set(game.GameConfigManager.GetArenaName(arena));
        // Promotion texts are numbered from 2: arena 3 takes PROMOTE_MESSAGE_3, and arena 1 is
        // raised to PROMOTE_MESSAGE_2. A demotion has one text for all arenas.
        messageText.Set(Ui.Local(isRankUp ? promote_message_key + Math.Max(arena, 2) : demote_message_key));
        // The back of the card repeats the text that is shown below it at the end.
        letter.Set(messageText.text);
        address.Set(Player.Me.username ?? "");
        stamp.Sprite = arenaSIconImage.Sprite;
        Report.Send(GameAnalyticsEvent.progress_unlock_arena, Report.Arena, Report.Cup, Report.PlayTime, Report.PlayerLevel, Report.GameStage, Report.MatchCount);
        // Only a promoted player is led to the roadmap by OnBackPressed, so it is prepared just
        // for him.
        if (isRankUp) RoadmapPopup.Expect(arena);
        Run(Arrive());
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    /// The goose brings the card, address up; it turns over, the place stands up out of it, and its sign is stamped on.
    private IEnumerator Arrive()
    {
        var sounds = GameSingleton.Instance.SoundToolManager;
        // Pooled copies may still show the end of an earlier card, so each run begins by resetting
        // the pieces.
        Hide();
        var place = card.RectTransform;
        (place.AnchoredPosition, place.LocalAngles) = (new(-760, 260), new(0, 0, 26));
        place.MoveAnchoredTo(CardPlace, FlySeconds).Eased(Ease.OutCubic).Named(this);
        place.RotateTo(new(0, 0, 8), FlySeconds).Eased(Ease.OutBack).Named(this);
        goose.RectTransform.AnchoredPosition = new(-820, 420);
        goose.Look(Vector2.UnitX, FigureAct.Run);
        goose.RectTransform.MoveAnchoredTo(new(-110, 250), FlySeconds).Eased(Ease.OutCubic).Named(this);
        yield return Wait.Seconds(FlySeconds);
        goose.Look(Vector2.UnitX);
        place.PunchAngles(new(0, 0, -4), 0.4f, 3).Named(this);
        yield return Wait.Seconds(ReadSeconds);

        sounds.PlaySound(SoundId.UI_GamePlay_TouchCard);
        // The jump wants a local position, but GoosePlace is an anchored one, so the difference is
        // added. From (-110, 250) to (-274, -462) that is a shift of (-164, -712).
        goose.RectTransform.JumpLocalTo(goose.RectTransform.LocalPosition + new Vector3(GoosePlace - goose.RectTransform.AnchoredPosition, 0), 160, 1, 0.6f).Named(this);
        // The sides are swapped in the flip's callback rather than here, so that the back stays up
        // until the flip calls for the front.
        card.GetOrAdd<FlipUIItemBlock>().Flip(() =>
        {
            ShowFront();
            place.LocalAngles = new(0, 0, -3);
        });
        yield return Wait.Seconds(TurnSeconds);

        if (isRankUp)
        {
            Celebrate();
            // The sight starts at its printed size and grows to Standing, its height faster than
            // its width, since ScaleYTo gets only 0.7 of the time.
            sight.Transform.LocalScale = new(Printed);
            sight.Transform.ScaleYTo(Standing, RiseSeconds * 0.7f).Eased(Ease.OutBack).Named(this);
            sight.Transform.ScaleXTo(Standing, RiseSeconds).Eased(Ease.OutBack).Named(this);
            yield return Wait.Seconds(RiseSeconds + 0.2f);
        }
        // The sign was at scale 0 since Hide; it starts too large and shrinks to 1, which looks
        // like a stamp coming down.
        arenaSIconImage.Transform.LocalScale = new(1.6f);
        arenaSIconImage.Transform.ScaleTo(1, StampSeconds).Named(this);
        yield return Wait.Seconds(StampSeconds);
        sounds.PlayEffect("card-drop");
        place.PunchScale(new(-0.03f), 0.2f, 2).Named(this);
        yield return Wait.Seconds(0.3f);
        words.SetActive(true);
        // Until here the skip area takes touches; from now on the button among the words does.
        skip.SetActive(false);
    }

    /// Whoever has seen enough postcards sees the end of this one.
    internal void Skip()
    {
        // The routine must end before the pose is set, or Arrive would go on and start new tweens
        // over it.
        StopRoutines();
        Tweens.Kill(this);
        // The flip belongs to the card and not to this popup, so killing the popup's own tweens
        // isn't enough.
        Tweens.Kill(card);
        ShowFront();
        // Active rays mean that Arrive has celebrated already, and a second call would repeat the
        // sound. In that case the light's fade was killed above, so its alpha is set to full.
        if (isRankUp && !rays.ActiveSelf) Celebrate();
        else Light.Alpha = 1;
        (card.RectTransform.AnchoredPosition, card.RectTransform.LocalAngles) = (CardPlace, new(0, 0, -3));
        card.Transform.LocalScale = arenaSIconImage.Transform.LocalScale = Vector3.One;
        // Set for a demotion too, where it doesn't show, because the sight's alpha is still 0 from
        // Hide.
        sight.Transform.LocalScale = new(Standing);
        goose.RectTransform.AnchoredPosition = GoosePlace;
        goose.Look(Vector2.UnitX);
        words.SetActive(true);
        skip.SetActive(false);
    }

    private void Hide()
    {
        foreach (var late in new[] { rays, confetti.Owner, words, front }) late.SetActive(false);
        back.SetActive(true);
        skip.SetActive(true);
        // The sight is hidden by alpha and not by SetActive; Celebrate brings it back, so a
        // demotion never shows it.
        sight.Alpha = Light.Alpha = 0;
        arenaSIconImage.Transform.LocalScale = Vector3.Zero;
        card.Transform.LocalScale = Vector3.One;
    }

    private void ShowFront()
    {
        back.SetActive(false);
        front.SetActive(true);
    }

    private void Celebrate()
    {
        GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_Arena_Up);
        rays.SetActive(true);
        Tweens.Value(0f, 1, RiseSeconds, alpha => Light.Alpha = alpha).Named(this);
        confetti.Owner.SetActive(true);
        sight.Alpha = 1;
        // Swaps the printed view for the land alone, because the arena itself now stands in front
        // of it as the sight.
        view.Sprite = Resources.Load<Sprite>("GUI/Sights/land_" + _arena);
    }
}
