using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Rarity = Quarvel.Simulation.Rarity;

namespace Quarvel.Client.Shop;

/// Something out of a pack: it flies to its place on the line, back first, and turns around on its string.
public sealed class CardFlipdownVisual : Component
{
    private const float Size = 0.92f, Flight = 0.34f;

    /// Its middle, below the peg that holds it.
    private static readonly Vector2 Middle = new(0, -104);

    private SceneObject _body = null!, _gain = null!, _value = null!;
    private Image _back = null!, _paper = null!, _coin = null!;
    private CardTile _tile = null!;
    private Label _gainText = null!, _valueText = null!;
    private Vector2 _place;
    private PackEntry _entry = null!;
    private EffectIncreaseValue? _count;

    public bool IsFlipedUp { get; private set; }
    public bool IsPrecious => _entry.Rarity is Rarity.Legendary or Rarity.Hero;
    public PackEntry Entry => _entry;
    public Vector3 Heart => _back.Transform.Position;

    internal CardFlipdownVisual Make()
    {
        _body = Owner.Part("Body", 0, 0, 0, 0);
        _back = _body.Picture("Back", "GUI/Alley/Back_Common", Middle.X, Middle.Y);
        _paper = _body.Picture("Paper", "GUI/Alley/Paper_Gold", Middle.X, Middle.Y);
        _tile = _body.CardTile("Tile", Middle.X, Middle.Y);
        _value = _body.Part("Value", 0, -222, 140, 40);
        _valueText = _value.Tag("Total", 70, 20, 140, 40, "Coin");
        _coin = _valueText.Owner.Parent!.Find("Coin")!.Get<Image>()!;
        var patch = _body.Picture("Gain", "GUI/Alley/Patch", 56, -204);
        _gain = patch.Owner;
        _gainText = _gain.Text("Text", _gain.RectTransform.SizeDelta.X / 2, _gain.RectTransform.SizeDelta.Y / 2, 80, 36, Letters.OnSign with { Size = 25, SmallestSize = 14, Wraps = false }, Letters.Chalk);
        _body.Picture("Peg", "GUI/Alley/Peg", 0, 0);
        _back.Placeholder = _paper.Placeholder = Color.Clear;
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

    /// Out of the pack and onto the line. Precious ones stop in the middle of the lane.
    public void PlayCardEmergentSequence(Vector2 from, Action<CardFlipdownVisual> onFlip)
    {
        Owner.SetActive(true);
        Owner.MoveToFront();
        var (to, size, seconds) = IsPrecious ? (new Vector2(360, NightLane.Y(510) + 104 * 2.1f), 2.1f, 0.5f) : (_place, Size, Flight);
        Tweens.Value(0f, 1, seconds, part =>
        {
            RectTransform.AnchoredPosition = Vector2.Lerp(from, to, part) + new Vector2(0, 150 * MathF.Sin(part * MathF.PI));
            Transform.LocalScale = new(0.25f + (size - 0.25f) * part);
            Transform.LocalAngles = new(0, 0, (1 - part) * (from.X <= to.X ? 40 : -40));
        }).Eased(Ease.OutQuad).For(this).OnComplete(() =>
        {
            GameSingleton.Instance.SoundToolManager.PlayEffect("card-drop");
            if (IsPrecious) _body.Transform.ShakePosition(0.55f, new(5, 5, 0), 26).Named(this).OnComplete(() => FlipUp(onFlip));
            else Transform.PunchAngles(new(0, 0, 9), 0.2f, 2).Named(this).OnComplete(() => FlipUp(onFlip));
        });
    }

    /// A precious one goes to its place on the line.
    public void HangUp()
    {
        if (!IsPrecious || RectTransform.AnchoredPosition == _place) return;
        RectTransform.MoveAnchoredTo(_place, 0.25f).Eased(Ease.InOutQuad).Named(this);
        Transform.ScaleTo(Size, 0.25f).Named(this).OnComplete(() => Transform.PunchAngles(new(0, 0, 7), 0.4f, 3).Named(this));
    }

    public bool HangsOn(float line) => _place.Y == NightLane.Y(line + 14);

    /// As it will hang there when everything is over.
    public void Finish(Action<CardFlipdownVisual> onFlip)
    {
        Stop();
        Owner.SetActive(true);
        Transform.LocalAngles = _body.Transform.LocalAngles = default;
        (_body.Transform.LocalScale, _body.RectTransform.AnchoredPosition) = (Vector3.One, default);
        if (!IsPrecious || IsFlipedUp) (RectTransform.AnchoredPosition, Transform.LocalScale) = (_place, new(Size));
        else (RectTransform.AnchoredPosition, Transform.LocalScale) = (new(360, NightLane.Y(510) + 104 * 2.1f), new(2.1f));
        if (!IsFlipedUp)
        {
            IsFlipedUp = true;
            ShowFace(true);
            PlayFlipSound();
            onFlip(this);
        }
        ShowNew(delay: 0);
        Count(_entry.After);
    }

    private void FlipUp(Action<CardFlipdownVisual> onFlip) => _body.GetOrAdd<FlipUIItemBlock>().Flip(() =>
    {
        IsFlipedUp = true;
        ShowFace(true);
        PlayFlipSound();
        onFlip(this);
        ShowNew(delay: 0.12f);
    }, CountUp);

    private void PlayFlipSound() => GameSingleton.Instance.SoundToolManager.PlaySound(_entry.Rarity >= Rarity.Epic ? SoundId.UI_OpenPack_FlipCard_2 : SoundId.UI_OpenPack_FlipCard_1);

    private void CountUp()
    {
        if (!IsPrecious) Transform.ScaleTo(Size * 1.15f, 0.12f).Eased(Ease.OutQuad).Named(this);
        _gain.Transform.PunchScale(new(0.3f), 0.3f, 2).Named(this);
        _count = new()
        {
            onValueChanged = value =>
            {
                Count(value);
                GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_StatCounter)?.Raise((value - _entry.Before) / (2f * _entry.Thing.Quantity));
            },
            onEffectComplete = value =>
            {
                Count(value);
                if (!IsPrecious) Transform.ScaleTo(Size, 0.15f).Named(this);
                if (!_entry.IsCard || !_tile.Copies.IsReady) return;
                _tile.Copies.Hop();
                if (_entry.Before < _entry.Needed) GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_Upgrade_Card);
            },
        };
        _count.PlayEffect(Counter, _entry.Before, _entry.Thing.Quantity);
    }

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
        _gain.SetActive(isUp);
    }

    private void ShowNew(float delay)
    {
        if (!_entry.IsNew || _tile.Owner.Find("New", true) is not { ActiveSelf: false } flag) return;
        flag.Transform.PunchScale(new(0.3f), 0.35f, 3).Delayed(delay).Named(this).OnStart(() => flag.SetActive(true));
    }

    private void Stop()
    {
        Tweens.Kill(this);
        Tweens.Kill(_body);
        if (_entry is null) return;
        Tweens.Kill(Counter);
        Counter.LocalScale = Vector3.One;
        _body.Transform.LocalScale = Vector3.One;
    }

    protected override void OnDisabled() => Stop();
}
