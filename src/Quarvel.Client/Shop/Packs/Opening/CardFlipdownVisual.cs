/*
 * Moves one pack entry from the pack to its place on the line and turns it over. Make comes once,
 * then InitData for each entry, then PlayCardEmergentSequence, whose flight, shake and flip each
 * start the next. An entry without a stage lands on the line and counts up after the flip; one
 * with a stage waits in the middle until HangUp is called. Finish skips ahead to the face-up
 * state. The root carries the flight, while _body carries shake and flip, so the two don't disturb
 * each other.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Rarity = Quarvel.Simulation.Rarity;

namespace Quarvel.Client.Shop;

/// Something out of a pack: it flies to its place on the line, back first, and turns around on its string.
public sealed class CardFlipdownVisual : Component
{
    private const float Size = 0.92f, Flight = 0.34f, StageSize = 2.36f, StageFlight = 0.42f;

    /// Its middle, below the peg that holds it.
    private static readonly Vector2 Middle = new(0, -104);

    /// <summary>
    /// The root sits at the peg, so it has to stand higher for the card's middle to meet the stage:
    /// 1280 - 450 = 830, plus 104 * 2.36, gives about 1075. Middle must stay declared above, as
    /// static fields are initialised in the order of the text.
    /// </summary>
    private static readonly Vector2 Stage = new(360, NightLane.Y(NightLane.Stage) - Middle.Y * StageSize);

    private SceneObject _body = null!, _gain = null!, _value = null!;
    private Image _back = null!, _paper = null!, _coin = null!;
    private CardTile _tile = null!;
    private Label _gainText = null!, _valueText = null!;
    private Vector2 _place;
    private PackEntry _entry = null!;
    private EffectIncreaseValue? _count;

    public bool IsFlipedUp { get; private set; }
    public bool IsPrecious => _entry.Rarity is Rarity.Legendary or Rarity.Hero;

    /// New and precious cards stop in the middle of the lane, before they hang themselves up.
    public bool HasStage => _entry.IsNew || IsPrecious;
    public PackEntry Entry => _entry;
    public Vector3 Heart => _back.Transform.Position;

    internal CardFlipdownVisual Make()
    {
        _body = Owner.Part("Body", 0, 0, 0, 0);
        _back = _body.Picture("Back", "GUI/Alley/Back_Common", Middle.X, Middle.Y);
        _paper = _body.Picture("Paper", "GUI/Alley/Paper_Gold", Middle.X, Middle.Y);
        // Behind the card, whose ribbon has to be read.
        _body.Picture("Peg", "GUI/Alley/Peg", 0, 0);
        _tile = _body.CardTile("Tile", Middle.X, Middle.Y);
        _value = _body.Part("Value", 0, -222, 140, 40);
        _valueText = _value.Tag("Total", 70, 20, 140, 40, "Coin");
        _coin = _valueText.Owner.Parent!.Find("Coin")!.Get<Image>()!;
        var patch = _body.Picture("Gain", "GUI/Alley/Patch", 56, -204);
        _gain = patch.Owner;
        _gainText = _gain.Text("Text", _gain.RectTransform.SizeDelta.X / 2, _gain.RectTransform.SizeDelta.Y / 2, 80, 36, Letters.OnSign with { Size = 25, SmallestSize = 14, Wraps = false }, Letters.Chalk);
        return this;
    }

    public void InitData(PackEntry entry, float x, float line)
    {
        (_entry, _place, IsFlipedUp) = (entry, new(x, NightLane.Y(line + 14)), false);
        Stop();
        Owner.SetActive(false);
        _back.Sprite = Resources.Load<Sprite>("GUI/Alley/Back_" + entry.Rarity);
        _back.SetNativeSize();
        var (isCard, type) = (entry.IsCard, entry.Thing.Type);
        _paper.Sprite = isCard ? null : Resources.Load<Sprite>("GUI/Alley/Paper_" + type);
        if (isCard)
        {
            _tile.Show(new CardHolding(entry.Thing.Id, entry.Level, entry.Before, entry.Needed));
            _tile.Level.Owner.SetActive(false);
        }
        else _coin.Sprite = GameSingleton.Instance.VisualDatabaseManager.GetResourceSprite(type == RewardType.Gem ? ResourceType.Gem : ResourceType.Gold);
        _gain.RectTransform.AnchoredPosition = isCard ? new(56, -204) : new(50, -174);
        _gainText.Text = $"+{entry.Thing.Quantity:N0}";
        ShowFace(false);
        Count(entry.Before);
    }

    /// Out of the pack and onto the line, or into the middle.
    public void PlayCardEmergentSequence(Vector2 from, Action<CardFlipdownVisual> onFlip)
    {
        Owner.SetActive(true);
        Owner.MoveToFront();
        var (to, size, seconds) = HasStage ? (Stage, StageSize, StageFlight) : (_place, Size, Flight);
        Tweens.Value(0f, 1, seconds, part =>
        {
            // A straight path plus an arc that is highest halfway. At part 0.5 a card bound for
            // the line is 150 above the straight path, at scale 0.585 and tilted by 20 degrees; at
            // 1 arc and tilt are gone.
            RectTransform.AnchoredPosition = Vector2.Lerp(from, to, part) + new Vector2(0, 150 * MathF.Sin(part * MathF.PI));
            Transform.LocalScale = new(0.25f + (size - 0.25f) * part);
            Transform.LocalAngles = new(0, 0, (1 - part) * (from.X <= to.X ? 40 : -40));
        }).Eased(Ease.OutQuad).For(this).OnComplete(() =>
        {
            GameSingleton.Instance.SoundToolManager.PlayEffect("card-drop");
            if (HasStage) _body.Transform.ShakePosition(IsPrecious ? 0.55f : 0.3f, new(5, 5, 0), 26).Named(this).OnComplete(() => FlipUp(onFlip));
            else Transform.PunchAngles(new(0, 0, 9), 0.2f, 2).Named(this).OnComplete(() => FlipUp(onFlip));
        });
    }

    /// From the middle to its place on the line, where its copies are counted.
    public void HangUp()
    {
        // Starts wherever the card is, but always at StageSize, so it suits a card that stands in
        // the middle. Holdings and counting wait for the landing, because ShowFace kept them
        // hidden.
        var from = RectTransform.AnchoredPosition;
        Tweens.Value(0f, 1, 0.34f, part =>
        {
            RectTransform.AnchoredPosition = Vector2.Lerp(from, _place, part) + new Vector2(0, 60 * MathF.Sin(part * MathF.PI));
            Transform.LocalScale = new(StageSize + (Size - StageSize) * part);
        }).Eased(Ease.InOutQuad).For(this).OnComplete(() =>
        {
            GameSingleton.Instance.SoundToolManager.PlayEffect("card-drop");
            Transform.PunchAngles(new(0, 0, 12), 0.6f, 3).Named(this);
            ShowHoldings(true);
            CountUp();
        });
    }

    /// <summary>
    /// Comparing floats exactly works because InitData computed _place.Y by the same expression;
    /// the 14 has to change in both places.
    /// </summary>
    public bool HangsOn(float line) => _place.Y == NightLane.Y(line + 14);

    /// Face up where it was going.
    public void Finish(Action<CardFlipdownVisual> onFlip)
    {
        // Stopping comes first, or running tweens would overwrite the pose set below. Flight,
        // shake and flip may have been cut off anywhere, so position, angles and scale of both
        // root and body are set anew.
        Stop();
        Owner.SetActive(true);
        Transform.LocalAngles = _body.Transform.LocalAngles = default;
        (_body.Transform.LocalScale, _body.RectTransform.AnchoredPosition) = (Vector3.One, default);
        (RectTransform.AnchoredPosition, Transform.LocalScale) = (HasStage ? Stage : _place, new(HasStage ? StageSize : Size));
        // A card that has turned already isn't reported again, so onFlip comes once per InitData.
        if (!IsFlipedUp)
        {
            IsFlipedUp = true;
            ShowFace(true);
            PlayFlipSound();
            onFlip(this);
        }
        ShowNew(delay: 0);
        // The counting may have been cut off, so the final number is set directly. A card in the
        // middle still has its count ahead, in HangUp.
        if (!HasStage) Count(_entry.After);
    }

    /// <summary>
    /// The first action changes the face, the second starts the counting. Staged cards pass null,
    /// since HangUp counts for them.
    /// </summary>
    private void FlipUp(Action<CardFlipdownVisual> onFlip) => _body.GetOrAdd<FlipUIItemBlock>().Flip(() =>
    {
        IsFlipedUp = true;
        ShowFace(true);
        PlayFlipSound();
        onFlip(this);
        ShowNew(delay: 0.12f);
    }, HasStage ? null : CountUp);

    /// <summary>
    /// The comparison relies on Rarity being ordered by value, with Epic and what follows it
    /// getting the second sound.
    /// </summary>
    private void PlayFlipSound()
    {
        GameSingleton.Instance.SoundToolManager.PlaySound(_entry.Rarity >= Rarity.Epic ? SoundId.UI_OpenPack_FlipCard_2 : SoundId.UI_OpenPack_FlipCard_1);
        if (_entry.IsNew) GameSingleton.Instance.SoundToolManager.PlayEffect("new-card");
    }

    private void CountUp()
    {
        Transform.ScaleTo(Size * 1.15f, 0.12f).Eased(Ease.OutQuad).Named(this);
        _gain.Transform.PunchScale(new(0.3f), 0.3f, 2).Named(this);
        _count = new()
        {
            onValueChanged = value =>
            {
                Count(value);
                // Raise gets a share that grows to one half: with 10 before and 20 more, 0.25 at a
                // value of 20 and 0.5 at 30. The float 2 keeps this from being an integer
                // division.
                GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_StatCounter)?.Raise((value - _entry.Before) / (2f * _entry.Thing.Quantity));
            },
            onEffectComplete = value =>
            {
                Count(value);
                Transform.ScaleTo(Size, 0.15f).Named(this);
                if (!_entry.IsCard || !_tile.Copies.IsReady) return;
                _tile.Copies.Hop();
                // Sounds only if these copies completed the set: 8 before, 3 more and 10 needed
                // does, 12 before does not.
                if (_entry.Before < _entry.Needed) GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_Upgrade_Card);
            },
        };
        _count.PlayEffect(Counter, _entry.Before, _entry.Thing.Quantity);
    }

    /// <summary>
    /// This transform is also the target that EffectIncreaseValue names its tween after.
    /// </summary>
    private Transform Counter => _entry.IsCard ? _tile.Copies.Transform : _value.Transform;

    private void Count(int value)
    {
        if (!_entry.IsCard) _valueText.Text = $"{value:N0}";
        else if (!_tile.Level.IsHighest) _tile.Copies.Show(value, _entry.Needed);
    }

    private void ShowFace(bool isUp)
    {
        _back.Owner.SetActive(!isUp);
        _tile.Owner.SetActive(isUp && _entry.IsCard);
        _paper.Owner.SetActive(isUp && !_entry.IsCard);
        // Keys are counted elsewhere.
        _value.SetActive(isUp && _entry.Thing.Type is RewardType.Gold or RewardType.Gem);
        ShowHoldings(isUp && !HasStage);
    }

    /// In the middle it is about who comes; how many, the line tells.
    private void ShowHoldings(bool isShown)
    {
        _gain.SetActive(isShown);
        // Without a number of copies to reach, the bar is shown only at the highest level.
        _tile.Copies.Owner.SetActive(isShown && (_entry.Needed > 0 || _tile.Level.IsHighest));
        _tile.Name.SetActive(isShown);
    }

    private void ShowNew(float delay)
    {
        // Does nothing once the flag is visible, so Finish may call it after a flip did. The flag
        // is switched on when the delayed tween starts, not before.
        if (!_entry.IsNew || _tile.Owner.Find("New", true) is not { ActiveSelf: false } flag) return;
        flag.Transform.PunchScale(new(0.3f), 0.35f, 3).Delayed(delay).Named(this).OnStart(() => flag.SetActive(true));
    }

    private void Stop()
    {
        Tweens.Kill(this);
        Tweens.Kill(_body);
        // Before the first InitData there is no entry, and Counter couldn't choose its transform.
        if (_entry is null) return;
        // The counting tween belongs to the counter, not to this component, so it is ended
        // separately. It may stop while swollen, hence the scale is reset.
        Tweens.Kill(Counter);
        Counter.LocalScale = Vector3.One;
        _body.Transform.LocalScale = Vector3.One;
    }

    protected override void OnDisabled() => Stop();
}
