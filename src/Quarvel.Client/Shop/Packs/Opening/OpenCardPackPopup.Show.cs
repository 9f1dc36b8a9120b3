/*
 * Plays the opening of a pack: SetStage clears what the last show left, Unpack waits until pack
 * and screen are ready, Burst lifts the lid, HangUp turns the cards one after another, and
 * ShowWayHome brings the button and perhaps a bonus for a video. Pauses and taps share
 * _nextCardAt: a pause lasts until that instant, and a tap sets it to zero. _show tells whether a
 * routine runs, and so whether a tap hurries the cards or may close the popup. A claimed bonus
 * comes back through OnResponseClaimAdReward to UnpackBonus, which ends in ShowWayHome again.
 */
using System.Collections;
using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;
using Quarvel.Rules;
using Rarity = Quarvel.Simulation.Rarity;

namespace Quarvel.Client.Shop;

public sealed partial class OpenCardPackPopup
{
    private const float Stillness = 0.15f, Gulp = 0.12f, EachCard = 1.1f, EachBonus = 0.5f, LastCard = 0.3f, AfterLast = 0.7f, VideoSeconds = 1, BeforeBonus = 0.85f;
    /// <summary>
    /// Glance is a part of OnStage, not added to it. It must stay the smaller of the two, or
    /// nothing is left of the pause that follows it.
    /// </summary>
    private const float Hush = 0.4f, UntilSeen = 1.05f, OnStage = 1.3f, Glance = 0.25f, Landing = 0.4f, PackMiddle = Alley.Ground - 130, Pitch = 168;

    /// Cards on each of the three lines, by how many there are.
    private static readonly int[][] cardParten = [[0, 0, 0], [0, 1, 0], [0, 2, 0], [0, 3, 0], [2, 2, 0], [2, 3, 0], [2, 2, 2], [2, 3, 2], [3, 3, 2], [3, 3, 3]];

    private static readonly Vector2 Mouth = new(360, NightLane.Y(Alley.Ground - 150));

    // Pieces of the template
    public NightLane lane = null!;
    public CardAnnouncement announcement = null!;
    public PackFigure packVisual = null!;
    public PackSurprise packVisualFX = null!;
    public Image whiteFlashFX = null!, felt = null!, bonusBack = null!;
    public SceneObject btnConfirm = null!, bonusGroup = null!, lagIndicator = null!;
    public ParticleEffect confetti = null!, stitches = null!;
    public List<CardFlipdownVisual> _cardVisuals = [];

    /// Null until the contents are here.
    private Routine? _show;

    /// <summary>
    /// Instants on the clock of Time.Now, not lengths. Zero lies in the past, so it ends a pause or
    /// lifts the lock on closing at once.
    /// </summary>
    private double _nextCardAt, _closableFrom;
    private bool _isHomeShown;

    /// A tap anywhere: the next card comes at once, and when all hang the popup closes. The first of those taps only wanted to hurry the cards,
    /// so it shows the way home; with more on offer it takes the button to leave.
    public void AutoFlipupCard()
    {
        // Read before _isHomeShown is set below, so the tap that sets it still counts as hasty and
        // can't close the popup.
        var isHasty = !_isHomeShown || bonusGroup.ActiveSelf;
        if (btnConfirm.ActiveSelf && isHasty && Time.Now >= _closableFrom)
        {
            _isHomeShown = true;
            btnConfirm.Transform.PunchScale(new(0.08f), 0.3f, 2).Named(this);
        }
        GoOn(mayLeave: !isHasty);
    }

    /// Whoever presses the button means it; only taps anywhere may come too early.
    public void TakeHome()
    {
        // Lifts the lock that ShowWayHome sets for 0.7 seconds. A routine that still runs is
        // merely hurried, since GoOn asks for that first.
        _closableFrom = 0;
        GoOn(mayLeave: true);
    }

    public override void OnBackPressed() => GoOn(mayLeave: true);

    /// <summary>
    /// Three cases: a running show loses its current pause; a finished one closes if the caller may
    /// leave and the lock is over; with _show null, before the contents come, nothing happens. If
    /// the way home came at 10.0, a back press at 10.5 does nothing and one at 10.8 closes.
    /// </summary>
    private void GoOn(bool mayLeave)
    {
        if (_show is { IsOver: false }) _nextCardAt = 0;
        else if (mayLeave && _show is not null && Time.Now >= _closableFrom) ClosePopup();
    }

    public void ClaimBonus()
    {
        // OnResponseClaimAdReward compares its pack with this one, so a reward earned for another
        // pack isn't unpacked here.
        VideoRewardLocalData.Now.videoPack = _pack;
        Game.AdManager.PlayRewardAd(RewardType.ExtraCard, () =>
        {
            bonusGroup.SetActive(false);
            // Holds the popup open against taps for a second, while the reward may still be on its
            // way.
            _closableFrom = Time.Now + VideoSeconds;
        });
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    /// The pack hops, because something in it wants out.
    private void SetStage()
    {
        // Without a routine GoOn neither hurries nor closes, so taps have no effect until Show
        // starts one.
        _show = null;
        lane.Sleep();
        foreach (var card in _cardVisuals) card.Owner.SetActive(false);
        foreach (var thing in new[] { btnConfirm, bonusGroup, lagIndicator, announcement.Owner, whiteFlashFX.Owner }) thing.SetActive(false);
        (felt.Color, packVisual.Transform.LocalScale, packVisual.RectTransform.AnchoredPosition) = (Color.White, Vector3.One, new(360, NightLane.Y(Alley.Ground)));
        // Painted long before they are needed.
        foreach (var later in new[] { btnConfirm, bonusGroup }) later.IsPainted(hiddenToo: true);
        packVisual.Show(_packType);
        packVisualFX.Expect(_packType);
        packVisual.Hop();
    }

    private IEnumerator Unpack(List<PackEntry> entries)
    {
        // Asked for before the waits, which gives the pictures that time to get ready.
        Paint(entries);
        // Its gold tells the whole sum: the last battle's coins lie in it, and don't fly home once more.
        if (entries.Exists(entry => entry.Thing.Type == RewardType.Gold)) EndBattleInfo.Last.isIncreseGold = false;
        yield return Wait.Until(() => packVisual.IsReady);
        yield return ScreenFade.UntilClear;
        var times = Game.VisualDatabaseManager.GetCardPackTimeLine(_packType) ?? new(_packType);
        // Max throws on an empty list, hence Common for a pack without entries.
        yield return Burst(entries.Count == 0 ? Rarity.Common : entries.Max(entry => entry.Rarity), times);
        // Burst has used up the time until the later of opening and flash, so the rest until done
        // is the first pause. Opening at 1.2, flash at 1.5 and done at 2.0 leave 0.5 seconds; a
        // negative rest is over at once.
        yield return HangUp(PutOnLines(entries), times.openPackDoneTimeLine - Math.Max(times.openPackTimeLine, times.whiteFlashScreenTimeLine), EachCard);
        ShowWayHome();
    }

    /// The last line makes room.
    private IEnumerator UnpackBonus(List<PackEntry> entries)
    {
        btnConfirm.SetActive(false);
        yield return Wait.Seconds(BeforeBonus);
        // Takes places from the end of the list, where a full pack has its last line. After nine
        // cards a bonus of one reuses place 8, and places 6 and 7 are hidden below; after four
        // cards, 2 and 2, the last line is empty and nothing has to go. With more entries than
        // places the range would throw.
        var (others, cards) = (_cardVisuals[..^entries.Count], _cardVisuals[^entries.Count..]);
        PutOnLine(cards, entries, Alley.Lines[^1]);
        foreach (var card in others.Where(card => card.Owner.ActiveSelf && card.HangsOn(Alley.Lines[^1]))) card.Owner.SetActive(false);
        yield return HangUp(cards, 0, EachBonus);
        ShowWayHome();
    }

    /// <summary>
    /// A card needs three pictures; anything else takes two, with the common back whatever its
    /// rarity.
    /// </summary>
    private static void Paint(List<PackEntry> entries) => NightLane.Paint(entries.SelectMany(entry => (string[])(entry.IsCard
        ? ["GUI/Alley/Back_" + entry.Rarity, "GUI/CardFrames/Rectangle_" + entry.Rarity, "GUI/Troop-Rectangle-Avatar/card_" + entry.Thing.Id]
        : ["GUI/Alley/Back_Common", "GUI/Alley/Paper_" + entry.Thing.Type])));

    /// It stops dead, somebody lifts the lid from inside, and the light tells how good it will be.
    private IEnumerator Burst(Rarity best, CardPackTimelineConfigData times)
    {
        // Stillness and Gulp count as part of the opening time: of 1.2 seconds, 0.93 remain for
        // the trembling. If the opening time is under 0.27, the rest is zero and the burst still
        // takes 0.27.
        var suspense = Math.Max(times.openPackTimeLine - Stillness - Gulp, 0);
        packVisual.Stand();
        yield return Wait.Seconds(Stillness);
        packVisual.Tremble();
        Game.SoundToolManager.PlayEffect("lantern");
        lane.Wake(2);
        lane.Shine(best, PackMiddle, 0.9f, times.openPackTimeLine);
        packVisual.Transform.ScaleTo(new Vector3(1.12f, 1.06f, 1), suspense + Gulp).Eased(Ease.InQuad).Named(this);
        yield return Wait.Seconds(suspense);
        // It gulps, and bursts.
        packVisual.Transform.ScaleTo(new Vector3(1.26f, 0.74f, 1), Gulp).Eased(Ease.OutQuad).Named(this);
        yield return Wait.Seconds(Gulp);
        Game.SoundToolManager.PlaySound(SoundId.UI_CardPack_Open);
        packVisual.Open();
        packVisualFX.Leap();
        // 0.78 is the size at which the open pack rests; StepAside brings it back to the same.
        packVisual.Transform.ScaleTo(new Vector3(0.9f, 1.3f, 1), 0.14f).Eased(Ease.OutQuad).Named(this).OnComplete(() => packVisual.Transform.ScaleTo(0.78f, 0.4f).Eased(Ease.OutBack).Named(this));
        packVisual.Transform.PunchPosition(new(0, 60, 0), 0.5f, 1).Named(this);
        yield return Wait.Seconds(Math.Max(times.whiteFlashScreenTimeLine - times.openPackTimeLine, 0));
        // A flash time of zero means no flash, and then the wait above is zero too.
        if (times.whiteFlashScreenTimeLine > 0) Flash(0.5f);
        lane.Dim(0.6f);
        lane.ThrowLines(() => Game.SoundToolManager.PlayEffect("card-drop"));
    }

    private List<CardFlipdownVisual> PutOnLines(List<PackEntry> entries)
    {
        // This only logs: the smaller count below picks the row, so surplus entries go unshown.
        // Seven entries take the row 2, 3, 2 and fill places 0-1, 2-4 and 5-6. The table ends at
        // nine, so there should be no more places than that.
        if (entries.Count > _cardVisuals.Count) LogMessage.LogError("cardVisuals error!");
        var shown = 0;
        foreach (var (line, count) in Alley.Lines.Zip(cardParten[Math.Min(entries.Count, _cardVisuals.Count)]))
        {
            PutOnLine(_cardVisuals.GetRange(shown, count), entries.GetRange(shown, count), line);
            shown += count;
        }
        return _cardVisuals[..shown];
    }

    /// <summary>
    /// Centres the row on 360: two cards stand at 276 and 444, three at 192, 360 and 528. There
    /// must be an entry for each card.
    /// </summary>
    private static void PutOnLine(List<CardFlipdownVisual> cards, List<PackEntry> entries, float line)
    {
        for (var i = 0; i < cards.Count; i++) cards[i].InitData(entries[i], 360 + (i - (cards.Count - 1) / 2f) * Pitch, line);
    }

    private IEnumerator HangUp(List<CardFlipdownVisual> cards, float first, float each)
    {
        yield return Pause(first);
        foreach (var card in cards)
        {
            if (card.HasStage) yield return Present(card);
            else
            {
                Announce(card);
                card.PlayCardEmergentSequence(Mouth, OnFlipUp);
                // With EachCard the last card gets 1.4 seconds instead of 1.1 before the way home
                // shows.
                yield return Pause(card == cards[^1] ? each + LastCard : each);
                // A tap may have cut the pause while the card was still on its way; it is finished
                // here, with the same callback, before the next one sets out.
                if (!card.IsFlipedUp) card.Finish(OnFlipUp);
            }
        }
    }

    /// Everybody holds their breath; then the card has the lane for itself, until a tap or until its joke is read.
    private IEnumerator Present(CardFlipdownVisual card)
    {
        // Left alone, the stage takes 0.4 + 1.05 + 0.25 + 1.05 + 0.4 = 3.15 seconds. A tap ends
        // just the pause it falls into, not the whole scene.
        lane.FadeWash(0.12f, Hush, card.Owner);
        lane.Shine(card.Entry.Rarity, PackMiddle, 0.8f, Hush);
        packVisual.Transform.ShakePosition(Hush, new(4, 3, 0), 24).Named(this);
        Game.SoundToolManager.PlayEffect("hush");
        yield return Pause(Hush);
        packVisual.Transform.PunchScale(new(0.12f, -0.16f, 0), 0.3f, 2).Named(this);
        lane.Shine(card.Entry.Rarity, NightLane.Stage, 0.5f, 0.3f);
        card.PlayCardEmergentSequence(Mouth, OnFlipUp);
        yield return Pause(UntilSeen);
        if (!card.IsFlipedUp) card.Finish(OnFlipUp);
        // A hasty tap doesn't take it away unseen.
        yield return Wait.Seconds(Glance);
        // Sets a new deadline, so a tap during the glance is forgotten and another one is needed.
        yield return Pause(OnStage - Glance);
        announcement.Leave();
        // Undoes the step that OnFlipUp took when the card turned.
        StepAside(false);
        card.HangUp();
        lane.FadeWash(1, 0.25f);
        lane.Dim(0.4f);
        yield return Pause(Landing);
    }

    /// High lids would stand before what is said about a card.
    private void StepAside(bool isAside)
    {
        packVisual.Transform.ScaleTo(isAside ? 0.68f : 0.78f, 0.2f).Named(this);
        packVisual.RectTransform.MoveAnchoredYTo(NightLane.Y(Alley.Ground + (isAside ? 125 : 0)), 0.25f).Eased(Ease.OutQuad).Named(this);
    }

    /// A tap ends it.
    private Wait Pause(float seconds)
    {
        // The deadline is set when Pause is called, not when the wait begins, and all pauses share
        // it. So yield a pause at once and don't let two run side by side.
        _nextCardAt = Time.Now + seconds;
        return Wait.Until(() => Time.Now >= _nextCardAt);
    }

    /// Light in the pack gives good ones away before they turn.
    private void Announce(CardFlipdownVisual card)
    {
        packVisual.Transform.PunchScale(new(0.06f, -0.08f, 0), 0.25f, 2).Named(this);
        var rarity = card.Entry.Rarity;
        // Rare cards get 0.35 and better ones 0.7. Staged cards don't come through here; Present
        // lights them itself.
        if (rarity > Rarity.Common) lane.Shine(rarity, PackMiddle, rarity == Rarity.Rare ? 0.35f : 0.7f, 0.2f);
    }

    /// <summary>
    /// The callback handed to each card, for its own sequence and for Finish. Off stage, a common
    /// card wakes and dims the lane, a rare one adds stitches, and an epic one adds bigger stitches
    /// and a cheer. A staged card goes on past the return to its announcement and flash.
    /// </summary>
    private void OnFlipUp(CardFlipdownVisual card)
    {
        var rarity = card.Entry.Rarity;
        lane.Wake(rarity switch { Rarity.Common => 2, Rarity.Rare => 3, Rarity.Epic => 4, _ => 6 });
        if (card.HasStage || rarity >= Rarity.Epic) lane.Cheer(card.IsPrecious ? 2.6f : card.HasStage ? 1.8f : 1);
        if (card.HasStage || rarity > Rarity.Common)
        {
            stitches.Transform.Position = card.Heart;
            stitches.StartColor = NightLane.Glow(rarity);
            stitches.StartSize = new(card.HasStage ? 2 : rarity == Rarity.Epic ? 1.3f : 1);
            stitches.Play();
        }
        if (!card.HasStage)
        {
            lane.Dim(0.6f);
            return;
        }
        lane.Shine(rarity, NightLane.Stage, 1, 0.15f);
        announcement.Show(card.Entry.Thing.Id);
        StepAside(true);
        Flash(card.IsPrecious ? 0.45f : 0.3f);
        if (card.IsPrecious) confetti.Play();
    }

    /// <summary>
    /// Runs after the pack's own cards and again after the bonus; both times the guard against
    /// hasty taps starts anew.
    /// </summary>
    private void ShowWayHome()
    {
        (_closableFrom, _isHomeShown) = (Time.Now + AfterLast, false);
        btnConfirm.SetActive(true);
        // Put back first, since after an earlier show the button still stands at 82 and would have
        // no way to go.
        btnConfirm.RectTransform.AnchoredPosition = new(360, -90);
        btnConfirm.RectTransform.MoveAnchoredYTo(82, 0.24f).Eased(Ease.OutBack).Named(this);
        Game.SoundToolManager.PlaySound(SoundId.UI_Click_Tab);
        felt.FadeTo(0, 0.2f).Named(this);
        var bonus = VideoRewardLocalData.Now.IsFeatureAvailable(RewardType.ExtraCard) ? _pack!.Bonus : [];
        packVisual.Transform.ScaleTo(0.6f, 0.3f).Named(this);
        // Without an offer the pack stands in the middle; with one it moves to 176 and leaves room
        // for the group.
        packVisual.RectTransform.MoveAnchoredTo(new(bonus.Count == 0 ? 360 : 176, NightLane.Y(1100)), 0.3f).Eased(Ease.OutBack).Named(this);
        bonusGroup.SetActive(bonus.Count > 0);
        if (bonus is [var first, ..]) Offer(first);
    }

    private void Offer(Reward bonus)
    {
        Report.Video(GameAnalyticsEvent.shop_offer_ad, CardType.CardUnit, bonus.Quantity, RewardType.ExtraCard);
        bonusBack.Sprite = Resources.Load<Sprite>("GUI/Alley/Back_" + (Game.GameConfigManager.GetCardConfigData(bonus.Id)?.RARITY ?? Rarity.Common));
        bonusGroup.Find("Gain")!.GetInChildren<Label>(true)!.Text = $"+{bonus.Quantity}";
        // Set either way, since the last offer may have left the flag hidden.
        bonusGroup.Find("New", true)!.SetActive(!Game.CardManager.IsCardOwned(bonus.Id));
        bonusGroup.Transform.PunchScale(new(0, 0.1f, 0), 0.2f).Named(this);
    }

    private void OnResponseClaimAdReward()
    {
        // Goes on only for an open popup whose pack still has a bonus and is the one stored when
        // the video was asked for.
        if (isPopupClosed || _pack is not { Bonus: [var first, ..] } || _pack != VideoRewardLocalData.Now.videoPack) return;
        Report.Video(GameAnalyticsEvent.shop_rewarded_ad, CardType.CardUnit, first.Quantity, RewardType.ExtraCard);
        // With a new routine in _show, taps hurry the bonus cards and can't close the popup until
        // they hang.
        _show = Run(UnpackBonus(_pack.TakeBonus()));
    }

    private void Flash(float strength)
    {
        whiteFlashFX.Owner.SetActive(true);
        // An earlier fade has to stop first, or it would go on pulling at the same colour.
        Tweens.Kill(whiteFlashFX);
        whiteFlashFX.Color = Color.White.Faded(strength);
        whiteFlashFX.FadeTo(0, 0.25f).OnComplete(() => whiteFlashFX.Owner.SetActive(false));
    }
}
