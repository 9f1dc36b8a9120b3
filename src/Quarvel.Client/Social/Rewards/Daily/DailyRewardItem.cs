/*
 * Draws one day of the daily reward and moves its bird, pack and feathers. Build makes the pieces
 * once; then Init with type and day sets the pack and the name, and Init with a status paints the
 * nest as waiting, ready or taken. OnUpdate adds small idle movements to nests not yet taken. To
 * hand out the pack, the popup runs Give and afterwards Settle. The tweens are bound to this
 * component, so one Kill stops them before a repaint.
 */
using System.Collections;
using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Shop;
using static System.FormattableString;

namespace Quarvel.Client.Social;

/// A nesting box: somebody broods on a pack, gets up from it, or has hatched.
public sealed class DailyRewardItem : Component
{
    private const float FlutterPause = 1.2f, PuffPause = 5, HopSeconds = 0.4f;

    // Pieces of the template
    private Image nest = null!, bird = null!, packPNG = null!, plate = null!;
    private SceneObject titleCollected = null!, _straw = null!;
    private Label titleDay = null!;
    private PackGlitter _glitter = null!;
    private Image? _cloud;
    private readonly List<Image> _feathers = [], _watchers = [];
    private string _who = "";
    private float _floor;
    private bool _isGreat;

    /// <summary>
    /// Null until a status is painted after the type was set. Idle movement rests meanwhile, and
    /// the next status is painted whatever it is.
    /// </summary>
    private RewardStatus? _status;
    private double _nextMove;

    internal static DailyRewardItem Build(SceneObject parent, float x, float y, float width, float height, string who, float packSize)
    {
        var place = parent.Part("Day", x, y, width, height);
        var item = place.Add<DailyRewardItem>();
        (item._who, item._isGreat) = (who, width > 300);
        var middle = width / 2;
        item.nest = place.Picture("Nest", item.Nest(false), middle, height / 2);
        item.packPNG = place.Picture("Pack", "GUI/CardPackPNG/PackPNG_0", middle, 26 + packSize / 2, new(packSize * 1.07f));
        item._glitter = PackGlitter.Build(item.packPNG.Owner, packSize * 0.53f, packSize * 0.53f, packSize);
        item._straw = place.Picture("Straw", "GUI/Kit/Straw_90", middle, 14 + packSize).Owner;
        item._floor = 4 + packSize;
        item.bird = place.Picture("Bird", "GUI/Kit/Actor_" + who, middle, item._floor);
        // The pivot lies near the feet, so tilting and squashing leave the bird standing on its
        // spot.
        item.bird.RectTransform.Pivot = new(0.5f, 0.15f);
        item.titleCollected = place.Picture("Chick", "GUI/Kit/Chick", middle, 66).Owner;
        if (item._isGreat) item.BuildGuests(place);
        // The width is part of the picture's name, so each width in use needs its own straw, such
        // as Straw_184. Invariant keeps the player's language out of the number.
        place.Picture("Foot", Invariant($"GUI/Kit/Straw_{width}"), middle, 20);
        for (var i = 0; i < 2; i++) item._feathers.Add(place.Picture("Feather", "GUI/Kit/Feather", middle, item._floor));
        item.plate = place.Picture("Plate", "GUI/Kit/DayPlate_Cream", middle, -5);
        item.titleDay = place.Text("Name", middle, -4, 112, 36, Letters.OnSign with { Size = 21 });
        return item;
    }

    public void Init(int type, int day)
    {
        // Forces the next Init with a status to paint, even if the status is the same as before.
        _status = null;
        packPNG.Sprite = GameSingleton.Instance.VisualDatabaseManager.GetPackPNG(type);
        _glitter.Show((CardPackType)type);
        titleDay.Text = Ui.Local("TITLE_DAY", day + 1);
    }

    public void Init(RewardStatus status)
    {
        // The popup calls this twice a second; without the early return each call would cut off
        // the running movements.
        if (status == _status) return;
        // Worked out before _status is overwritten. The chick pops up only when the reward is
        // taken before the player's eyes, not when the popup opens on a day already taken.
        var hatches = status == RewardStatus.Collected && _status == RewardStatus.CanCollect;
        _status = status;
        var (isReady, isTaken) = (status == RewardStatus.CanCollect, status == RewardStatus.Collected);
        // Stops the movements first, since a running tween would overwrite the positions, scales
        // and colours set below.
        Tweens.Kill(this);
        nest.Sprite = Resources.Load<Sprite>(Nest(isReady));
        bird.Sprite = Resources.Load<Sprite>($"GUI/Kit/Actor_{_who}{(isReady ? "Up" : "")}");
        bird.SetNativeSize();
        bird.RectTransform.AnchoredPosition = new(RectTransform.SizeDelta.X / 2, _floor + (isReady ? 16 : 0));
        (bird.Transform.LocalScale, packPNG.Transform.LocalScale, packPNG.Color) = (Vector3.One, Vector3.One, Color.White);
        bird.Owner.SetActive(!isTaken);
        packPNG.Owner.SetActive(!isTaken);
        _straw.SetActive(!isTaken && !isReady);
        titleCollected.SetActive(isTaken);
        titleCollected.Transform.LocalScale = Vector3.One;
        foreach (var feather in _feathers) feather.Color = Color.White.Faded(0);
        plate.Sprite = Resources.Load<Sprite>("GUI/Kit/DayPlate_" + (isReady ? "Gold" : isTaken ? "Green" : "Cream"));
        titleDay.Color = isTaken ? Letters.Chalk : Letters.Ink;
        // A random start between 0.4 and 2.4 seconds, so the nests do not all move in step.
        _nextMove = Time.Now + 0.4 + Random.Shared.NextDouble() * 2;
        if (!hatches) return;
        titleCollected.Transform.LocalScale = new(1, 0, 1);
        titleCollected.Transform.ScaleTo(1, 0.3f).Eased(Ease.OutBack).For(this);
    }

    /// Who sat on the pack flies up; the pack hops out of the straw and grows.
    internal IEnumerator Give()
    {
        Tweens.Kill(this);
        GameSingleton.Instance.SoundToolManager.PlayEffect("pack-shake");
        Flutter(70, 0.3f);
        yield return Wait.Seconds(0.25f);
        // Otherwise the pack could fly behind the nests of other days.
        Owner.MoveToFront();
        // It lands where it will stand in the lane.
        var target = new Vector2(360, NightLane.Y(Alley.Ground) + OpenCardPackTemplate.PackHeight / 2) - RectTransform.AnchoredPosition;
        // The goal is counted from this box: from a nest at x 148 the pack travels to 360 - 148 =
        // 212.
        packPNG.Transform.JumpLocalTo(new(target, 0), 160, 1, HopSeconds).For(this);
        packPNG.Transform.ScaleTo(OpenCardPackTemplate.PackHeight / packPNG.RectTransform.SizeDelta.Y, HopSeconds).Eased(Ease.OutQuad).For(this);
        // Jump and growth take just as long, so whoever waits for Give goes on when the pack has
        // landed.
        yield return Wait.Seconds(HopSeconds);
    }

    /// Should the pack not have come, it lies in its nest again.
    internal void Settle()
    {
        // Undoes the 1.07 from Build and halves: for a pack of 106 the side is 113.42, and 113.42
        // / 2.14 + 26 = 79, the height it was built at.
        packPNG.RectTransform.AnchoredPosition = new(RectTransform.SizeDelta.X / 2, packPNG.RectTransform.SizeDelta.Y / 2.14f + 26);
        if (_status is not { } status) return;
        // Clears the status so that Init does not return early but puts back scale, bird and
        // straw.
        _status = null;
        Init(status);
    }

    protected override void OnUpdate()
    {
        if (Time.Now < _nextMove || _status is null or RewardStatus.Collected) return;
        if (_status == RewardStatus.CanCollect)
        {
            _nextMove = Time.Now + FlutterPause;
            Flutter(14, 0.5f);
        }
        else if (_isGreat)
        {
            _nextMove = Time.Now + PuffPause;
            Puff();
        }
        else
        {
            _nextMove = Time.Now + 2 + Random.Shared.NextDouble() * 3;
            // Tilts by 6 degrees to one side or the other, every 2 to 5 seconds.
            bird.Transform.PunchAngles(new(0, 0, Random.Shared.Next(2) * 12 - 6), 0.7f, 1).For(this);
        }
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    private string Nest(bool isLit) => $"GUI/Kit/{(_isGreat ? "GreatNest" : "Nest")}_{(isLit ? "Lit" : "Dark")}";

    /// Two hens are not sure about the dragon.
    private void BuildGuests(SceneObject place)
    {
        foreach (var (who, x) in new[] { ("Hen", 104), ("PaleHen", 506) })
        {
            place.Picture("Nest", "GUI/Kit/Straw_90", x, 22);
            _watchers.Add(place.Picture("Watcher", $"GUI/Kit/Actor_{who}Watching", x, 79));
        }
        _cloud = place.Picture("Cloud", "GUI/Kit/Glow", 360, 250, new(60, 44));
        _cloud.Color = Color.White.Faded(0);
    }

    private void Flutter(float height, float seconds)
    {
        // The same spot where Init puts a bird that is up, 16 above the floor, so the flutter
        // starts and ends without a jump.
        var rest = new Vector2(RectTransform.SizeDelta.X / 2, _floor + 16);
        bird.RectTransform.AnchoredPosition = rest;
        // Half the time up and half down: Give's 0.3 seconds are 0.15 each way.
        bird.RectTransform.MoveAnchoredYTo(rest.Y + height, seconds / 2).Eased(Ease.OutQuad).Looped(2, true).For(this);
        for (var i = 0; i < _feathers.Count; i++)
        {
            // Feather 0 gets side -1 and feather 1 gets side 1, so they drift apart as mirror
            // images.
            var (feather, side) = (_feathers[i], i * 2 - 1);
            feather.RectTransform.AnchoredPosition = rest + new Vector2(side * 30, 40);
            feather.Transform.LocalAngles = new Vector3(0, 0, side * 30);
            feather.Color = Color.White;
            feather.RectTransform.MoveAnchoredTo(rest + new Vector2(side * 58, -50), 1).Eased(Ease.InOutSine).For(this);
            feather.Transform.RotateTo(new(0, 0, -side * 40), 1).Eased(Ease.InOutSine).For(this);
            // Gone after 0.6 + 0.4 = 1 second, just when the drift ends and before the next idle
            // flutter at 1.2.
            feather.FadeTo(0, 0.4f).Delayed(0.6f).For(this);
        }
    }

    private void Puff()
    {
        bird.Transform.PunchScale(new(0.05f, -0.05f, 0), 0.4f, 1).For(this);
        // Only the great nest has a cloud, and OnUpdate calls Puff only there.
        _cloud!.RectTransform.AnchoredPosition = new(370, 250);
        (_cloud.Transform.LocalScale, _cloud.Color) = (new(0.4f), Color.White.Faded(0.85f));
        _cloud.RectTransform.MoveAnchoredTo(new(420, 300), 1.4f).Eased(Ease.OutQuad).For(this);
        _cloud.Transform.ScaleTo(1.6f, 1.4f).For(this);
        // 0.4 + 1 = 1.4 seconds, so the cloud has faded when it stops rising.
        _cloud.FadeTo(0, 1).Delayed(0.4f).For(this);
        foreach (var hen in _watchers) hen.Transform.PunchPosition(new(0, 14, 0), 0.4f, 1).Delayed(0.15f).For(this);
    }
}
