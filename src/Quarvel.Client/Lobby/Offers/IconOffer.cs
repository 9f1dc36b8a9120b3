using System.Collections;
using System.Globalization;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

/// An offer under its balloon. It turns to the player when it comes, and away when it goes.
public sealed class IconOffer : Component
{
    private const float BobSeconds = 2.2f, Bob = 7;

    // Pieces of the template
    public SetTextBlock timeRemaining = null!, textSale = null!;
    public SceneObject fxCircle = null!, salePlate = null!;
    public Image balloon = null!;
    internal Label percent = null!;
    public float flipDownDuration = 0.2f, flipUpDuration = 0.3f;

    private readonly Vector3 customFlipAngle = new(0, 90, 0);
    private OfferData _offerData = null!;
    private OperationConfigData _operationConfigData = null!;
    private string _picture = "";
    private Tween? tweener;

    public void Init(OfferData offerData, OperationConfigData operationConfigData)
    {
        (_offerData, _operationConfigData) = (offerData, operationConfigData);
        _picture = "GUI/Kit/Balloon_" + operationConfigData.Packid;
        balloon.Sprite = Resources.Load<Sprite>(_picture);
    }

    /// What is missing to the full price, in percent.
    public void SetTextSale()
    {
        var times = _operationConfigData.Originalcostmultiply;
        salePlate.SetActive(times > 1);
        if (times <= 1) return;
        textSale.Set($"-{100 - (int)MathF.Ceiling(100 / times)}");
        percent.Text = CultureInfo.CurrentCulture.NumberFormat.PercentSymbol;
    }

    public void SetTimeRemaining() => timeRemaining.Set(GameTime.GetTimeLeft(new(_offerData.endOfferTime - GameTime.UtcNow.Ticks)));

    public void OnClick() => MessageBus.Publish(new OnRequestOpenShopOffer(_offerData, _operationConfigData));

    public void ShowFXCircle(bool enable) => fxCircle.SetActive(enable);

    public void FlipUp() => Flip(customFlipAngle, Vector3.Zero, flipUpDuration).Eased(Ease.OutBack).OnComplete(() => ShowFXCircle(true));

    public void FlipDown()
    {
        ShowFXCircle(false);
        Flip(Vector3.Zero, customFlipAngle, flipDownDuration).OnComplete(() => Pool.Recycle(Owner));
    }

    public void SelfRecycle() => FlipDown();

    protected override void OnEnabled()
    {
        Transform.LocalAngles = customFlipAngle;
        ShowFXCircle(false);
        balloon.RectTransform.MoveAnchoredYTo(balloon.RectTransform.AnchoredPosition.Y + Bob, BobSeconds).Eased(Ease.InOutSine).Looped(backAndForth: true).Named(this);
        Run(TurnUp());
    }

    protected override void OnDisabled()
    {
        tweener?.Kill();
        Tweens.Kill(this);
        balloon.RectTransform.AnchoredPosition = IconOfferTemplate.BalloonPlace;
    }

    /// Nothing hangs in the air without its balloon.
    private IEnumerator TurnUp()
    {
        yield return Wait.Seconds(flipUpDuration);
        var painted = Resources.LoadInBackground<Sprite>(_picture);
        yield return Wait.Until(() => painted.IsDone);
        SetTimeRemaining();
        SetTextSale();
        FlipUp();
    }

    private Tween Flip(Vector3 from, Vector3 to, float seconds)
    {
        tweener?.Kill();
        Transform.LocalAngles = from;
        return tweener = Transform.RotateTo(to, seconds);
    }
}

/// Every offer travels the same way; only its load is another.
[Template("Prefabs/IconOffer/*")]
internal static class IconOfferTemplate
{
    public static readonly Vector2 BalloonPlace = new(80, 146);

    private static SceneObject? Build(string name)
    {
        if (!name.StartsWith("IconOffer_")) return null;
        var place = SceneObject.Rect(name);
        place.RectTransform.Sized(160, 250);
        var icon = place.Add<IconOffer>();
        var glow = place.Picture("Glow", "GUI/Kit/Glow", BalloonPlace.X, BalloonPlace.Y, new(230, 250));
        glow.Color = Color.Hex("#FFE39A").Faded(0.55f);
        icon.fxCircle = glow.Owner;
        place.TouchArea();
        icon.balloon = place.Picture("Balloon", "GUI/Kit/Balloon_0", BalloonPlace.X, BalloonPlace.Y);
        icon.timeRemaining = place.Tag("Time", 78, 24, 128, 44).Block();
        var sale = place.Tag("Sale", 122, 222, 78, 38, tone: "Green");
        icon.salePlate = sale.Owner.Parent!;
        sale.RectTransform.AnchoredPosition -= new Vector2(13, 0);
        icon.textSale = sale.Block();
        icon.percent = icon.salePlate.Text("Percent", 64, 19, 30, 38, Letters.OnSign with { Size = 21, Align = TextAlign.Left });
        place.Add<Button>().Clicked += icon.OnClick;
        place.Add<GameButtonFXPunch>();
        place.Add<GameButtonSound>();
        return place;
    }
}
