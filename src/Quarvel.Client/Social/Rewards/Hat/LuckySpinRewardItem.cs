using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Rules;

namespace Quarvel.Client.Social;

/// One thing out of the hat: people as cards, goods in the same frames.
public sealed class LuckySpinRewardItem : Component
{
    internal const float AwaySeconds = 0.22f;

    private const float duration = 0.35f, CountSeconds = 0.6f;

    /// Where the hat is open.
    internal static readonly Vector2 originalPos = new(360, 470);

    private CardTile _card = null!;
    private Image _goods = null!;
    private Label _amount = null!;
    private int _before, _quantity;
    private float _countSeconds;

    internal Vector2 targetPos;
    internal float targetScale = 1;

    internal static LuckySpinRewardItem Build(SceneObject parent, string name)
    {
        var place = parent.Part(name, originalPos.X, originalPos.Y, 140, 196);
        var item = place.Add<LuckySpinRewardItem>();
        var glow = place.Picture("Glow", "GUI/Kit/Glow", 70, 98, new(280, 320));
        glow.Color = Color.Hex("#FFE07A").Faded(0.6f);
        item._card = place.CardTile("Card", 70, 98);
        item._goods = place.Picture("Goods", "GUI/Goods/Legendary_Gold", 70, 98);
        item._amount = place.Amount(134, 8, 38, 70);
        return item;
    }

    /// A card says its name itself.
    internal static string TitleOf(Reward thing) => thing.Type == RewardType.Card ? "" : Ui.NameOf(thing);

    public void Init(Reward data)
    {
        (_before, _quantity, _countSeconds) = (0, data.Quantity, CountSeconds);
        var isCard = data.Type == RewardType.Card;
        _card.Owner.SetActive(isCard);
        _goods.Owner.SetActive(!isCard);
        // It is new when these are its first copies, whether or not the player has looked at it.
        if (isCard && GameSingleton.Instance.CardManager.GetHolding(data.Id) is var holding) _card.Show(holding with { IsNew = holding.IsNew && holding.Copies <= data.Quantity });
        else _goods.Sprite = Resources.Load<Sprite>("GUI/Goods/" + PrizePictures.Of(data));
    }

    /// Shoots out of the hat to its place; then its number counts up.
    public void CastEffect(float delay = 0)
    {
        Tweens.Kill(this);
        _amount.Text = $"x{_before:N0}";
        Transform.LocalScale = Vector3.Zero;
        RectTransform.AnchoredPosition = originalPos;
        Run(Leap(delay));
    }

    private IEnumerator Leap(float delay)
    {
        yield return ScreenFade.UntilClear;
        Transform.ScaleTo(targetScale, duration).Eased(Ease.OutBack).Delayed(delay).For(this);
        RectTransform.MoveAnchoredTo(targetPos, duration).Eased(Ease.OutBack).Delayed(delay).For(this).OnComplete(CastIncreaseValueEffect);
    }

    /// Back into the hat.
    internal void PutAway(float delay)
    {
        Tweens.Kill(this);
        Transform.ScaleTo(0, AwaySeconds).Eased(Ease.InBack).Delayed(delay).For(this);
        RectTransform.MoveAnchoredTo(originalPos, AwaySeconds).Eased(Ease.InQuad).Delayed(delay).For(this);
    }

    public void CastIncreaseValueEffect() =>
        _amount.Counting().OnEffect(_before, _before + _quantity, _countSeconds, "x").For(this).OnComplete(() => _amount.Transform.PunchScale(new(0.3f), 0.25f, 1).For(this));

    /// The number begins with what the player had before.
    internal void CountFrom(int before, float seconds) => (_before, _countSeconds) = (before, seconds);

    protected override void OnDisabled() => Tweens.Kill(this);
}
