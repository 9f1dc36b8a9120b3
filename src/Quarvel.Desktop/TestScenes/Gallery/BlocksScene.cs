/*
 * Lays out a page of tiles, each with one block of the kit and something that keeps it busy.
 * Blocks pairs a block's name with an action that gets the tile, adds the block to it and, for
 * many, repeats a call on a timer. Build waits two frames, then goes through the pairs, places a
 * tile, writes the name on it and runs the action. Thing, Sprite, Words and Sign give the actions
 * something to work on. To show another block, add a pair; its place follows from its position.
 */
using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Desktop.TestScenes.Gallery;

/// The kit's blocks that no screen uses yet, each at work.
[TestScene("blocks")]
internal sealed class BlocksScene : Component
{
    private const int Columns = 5;
    private const float Beat = 2, Wide = 140, High = 150;

    /// <summary>
    /// Holds the subscription to the message bus, which would otherwise keep calling into a tile
    /// that is gone.
    /// </summary>
    private readonly Bag _subscriptions = new();

    /// <summary>
    /// Makes a new array on each reading; Build reads it once. The actions run there and not here.
    /// </summary>
    private (string Name, Action<SceneObject> Show)[] Blocks =>
    [
        (nameof(SetTextBlockWithAutoScale), place =>
        {
            var words = Words(place).Owner.Add<SetTextBlockWithAutoScale>();
            string[] texts = ["Pea", "Pumpkin"];
            var next = 0;
            // The counter keeps growing and its remainder picks the word: Pea, Pumpkin, Pea. A
            // short and a long word show the scaling at work.
            place.Every(Beat, () => words.Set(texts[next++ % 2]));
        }),
        (nameof(TextTimeToTargetTimeSpan), place =>
        {
            var time = Words(place).Block().Owner.Add<TextTimeToTargetTimeSpan>();
            time.CountToTargetTimeSpan("", TimeSpan.FromSeconds(90), TimeFormat.HourMinuteSecond, false, null);
            // The tile moves the text on itself, one call a second, to match a format that shows
            // seconds.
            place.Every(1, time.UpdateText);
        }),
        (nameof(TextTimeToTommorow), place =>
        {
            var time = Words(place).Block().Owner.Add<TextTimeToTommorow>();
            time.CountToTomorrow("", TimeFormat.HourMinuteSecond);
            place.Every(1, time.UpdateText);
        }),
        (nameof(SetCardPackStaticAvatarBlock), place => Thing(place).Block().Owner.Add<SetCardPackStaticAvatarBlock>().Set((int)CardPackType.MagicalPack)),
        (nameof(SetResourceAvatarBlock), place => Thing(place).Block().Owner.Add<SetResourceAvatarBlock>().Set(ResourceType.Gem)),
        (nameof(NotificationTemp), place =>
        {
            var bell = Thing(place);
            var mark = bell.Owner.Add<NotificationTemp>();
            (mark.key, mark.targetObject) = ("gallery-mark", place.Badge("Mark", 100, 105, "Red").Owner.Parent);
            // Preferences outlast the scene, so the mark is set back here; otherwise a press from
            // an earlier visit would still count. The key has to be assigned first.
            Preferences.SetInt(mark.key, 0);
            bell.Press().Clicked += mark.SetPass;
        }),
        (nameof(LimitedButtonClickByTime), place => Sign(place).Owner.Add<LimitedButtonClickByTime>()),
        (nameof(EnableButtonAfterSeconds), place => Sign(place).Owner.Add<EnableButtonAfterSeconds>().timeOut = Beat),
        (nameof(ButtonAutoDisableAfterOnClick), place => Sign(place).Owner.Add<ButtonAutoDisableAfterOnClick>()),
        (nameof(OpenMenuButton), place => Sign(place).Owner.Add<OpenMenuButton>()),
        (nameof(CloseButtonController), place => Sign(place).Owner.Add<CloseButtonController>().onClickEvents.Listeners.Add(() => Scenes.Load("gallery"))),
        (nameof(ColorPingPong), place => Sprite(place).Owner.Add<ColorPingPong>().targetColor = Color.Hex("#D8433B")),
        (nameof(GUIBar), place =>
        {
            var bar = place.Add<GUIBar>();
            (bar.barMaxWidth, bar.barHeight, bar.healthBarRect) = (110, 16, place.Part("Bar", Wide / 2, 90, 0, 0).RectTransform);
            // The bar's part starts with no size, and its width and height come from the block's
            // 110 and 16.
            bar.healthBarRect.Owner.Add<Image>().Color = Color.Hex("#2FBF4A");
            // Ten calls a second are enough to look smooth, as the value wanders up to 1 and back
            // to 0.
            place.Every(0.1f, () => bar.Init(ColorPingPong.PingPong(Time.Now, 1)));
        }),
        (nameof(GUIEffectColor), place =>
        {
            var flash = Thing(place).Owner.Add<GUIEffectColor>();
            // Thing returns the Image's own object, so the picture is found right beside the
            // block.
            flash.image = flash.Get<Image>()!;
            place.Every(Beat, flash.OnEffect);
        }),
        (nameof(GUIEffectLocalMove), place =>
        {
            var slide = Thing(place).Owner.Add<GUIEffectLocalMove>();
            (slide.targetRectTransform, slide.originPos, slide.targetPos) = (slide.RectTransform, new(30, 85, 0), new(110, 85, 0));
            // Starts the slide anew at each beat, from 30 to 110 in a tile that is 140 wide.
            place.Every(Beat, slide.OnEffect);
        }),
        (nameof(GUIEffectScaleTransform), place => place.Every(Beat, Thing(place).Owner.Add<GUIEffectScaleTransform>().OnEffect)),
        (nameof(PunchPopupOnEnable), place =>
        {
            var thing = Thing(place).Owner;
            thing.Add<PunchScaleBlock>();
            thing.Add<PunchPopupOnEnable>();
            // Switches the thing off and on, since a block that acts on being enabled would
            // otherwise show itself once.
            Blink(place, thing);
        }),
        (nameof(RandomRotateOnEnableBlock), place => Blink(place, Thing(place).Owner.Add<RandomRotateOnEnableBlock>().Owner)),
        (nameof(AutoDisActivateAfterTimeBlock), place =>
        {
            var thing = Thing(place).Owner;
            thing.Add<AutoDisActivateAfterTimeBlock>();
            // The block switches its thing off and can't bring it back. The timer hangs on the
            // tile, which stays active, and so still runs while the thing is off.
            place.Every(Beat, () => thing.SetActive(true));
        }),
        (nameof(ScaleObjectBlock), place =>
        {
            var thing = Thing(place).Owner.Add<ScaleObjectBlock>();
            place.Every(Beat, () => thing.TweenScaleAndReset(0.4f, 1.3f, Beat / 2));
        }),
        (nameof(SetFadeGroupRenderer), place =>
        {
            var group = place.Add<SetFadeGroupRenderer>();
            // Two pictures at 45 and 95, even distances from the middle at 70, to show that the
            // group fades as one.
            group.listTargetRenderers = [Thing(place, 45), Thing(place, 95)];
            place.Every(Beat, () => group.FadeIn(Beat / 2));
        }),
        (nameof(EffectShowChildren), place =>
        {
            var row = place.Add<EffectShowChildren>();
            row.listChild = [Thing(place, 35).Owner, Thing(place, 70).Owner, Thing(place, 105).Owner];
            place.Every(Beat, row.Show);
        }),
        (nameof(EnableListObjectsBlock), place =>
        {
            var places = place.Add<EnableListObjectsBlock>();
            places.listObjs = [Thing(place, 45).Owner, Thing(place, 95).Owner];
            var isNew = false;
            // Flips the value before passing it on, so the first call gets true and the next
            // false.
            place.Every(Beat, () => places.Show(isNew = !isNew));
        }),
        (nameof(FollowTargetBlock), place =>
        {
            var leader = Thing(place, 50);
            Thing(place).Owner.Add<FollowTargetBlock>().Init(leader.Transform, new(0.4f, 0));
            // Pushes the leader alone; if the follower moves, that is the work of its block.
            place.Every(Beat, () => leader.Transform.PunchPosition(new(20, 20, 0), 1, 2));
        }),
        (nameof(MoveToTargetWithStraightPath), place =>
        {
            var thing = Thing(place).Owner.Add<MoveToTargetWithStraightPath>();
            place.Every(Beat, () =>
            {
                // Read at each beat and in world measure, unlike the places given to Thing, which
                // count within the tile.
                var middle = place.Transform.Position;
                // Sets the thing back to the left first, because the last move left it on the
                // right; the next line takes this place as its start.
                thing.Transform.Position = middle - new Vector3(0.4f, 0, 0);
                thing.Move(thing.Transform.Position, middle + new Vector3(0.4f, 0, 0));
            });
        }),
        (nameof(EffectCameraShake), place =>
        {
            // Battles shake their camera, this page only a thing.
            var thing = Thing(place);
            // Answers the event in place of a camera. The strength is taken 60 times, as a thing
            // on the page needs a far larger push to be seen moving than a camera does.
            MessageBus.Subscribe<ShakeCameraEvent>(shake => thing.Transform.ShakePosition(shake.shakePreset.duration, 60 * shake.shakePreset.strength, shake.shakePreset.vibrato)).AddTo(_subscriptions);
            place.Every(Beat, place.Add<EffectCameraShake>().Shake);
        }),
        (nameof(FadeOverTimeEffect), place => place.Every(Beat + 1, () => Sprite(place).Owner.Add<FadeOverTimeEffect>())),
        (nameof(BehitEffectBlock), place =>
        {
            var hit = place.Add<BehitEffectBlock>();
            hit.spriteRenderer = Sprite(place);
            // Strikes once a second, half a beat.
            place.Every(Beat / 2, hit.CastEffect);
        }),
        (nameof(SetLayerFollow), place =>
        {
            // The right one is seen by whoever sees the left one.
            var (leader, follower) = (Sprite(place, -30), Sprite(place, 30));
            follower.Owner.Add<SetLayerFollow>().TargetRenderer = leader;
            // Remembers the layer the leader starts on, so that the timer below can bring it back.
            var seen = leader.Owner.Layer;
            // Takes the hidden layer out of the camera's view. Without this the leader would stay
            // in sight when it changes to that layer, and there would be nothing for the follower
            // to show.
            Camera.Running[0].Sees &= ~(1u << GameplayGeneralVariables.GAMEOBJECT_HIDDEN_LAYER);
            // Changes sides once a second: from the first layer to the hidden one, and from there
            // back.
            place.Every(Beat / 2, () => leader.Owner.Layer = leader.Owner.Layer == seen ? GameplayGeneralVariables.GAMEOBJECT_HIDDEN_LAYER : seen);
        }),
        (nameof(SetSortingLayerForParticle), place =>
        {
            var sparks = place.Part("Sparks", 70, 85, 10, 10).Add<ParticleEffect>();
            sparks.Recipe = new(Resources.Load<Sprite>("GUI/Icons/Bell")!) { Rate = 12, Size = 0.15f };
            // Lifts the sparks to the top layer, so that the page's own pictures don't cover them.
            place.Add<SetSortingLayerForParticle>().SetSortingLayerID(SortingLayer.Top);
            place.Every(Beat, sparks.Play);
        }),
        (nameof(SceneBehaviourEvent), place =>
        {
            var thing = Thing(place);
            var events = thing.Owner.Add<SceneBehaviourEvent>();
            // The picture has to catch touches itself, or the press would go past it and the
            // events below would stay silent.
            thing.BlocksTouches = true;
            // Smaller while held down, and back to full size on release.
            events.onMouseDown.Listeners.Add(() => thing.Transform.LocalScale = new(0.8f));
            events.onMouseUp.Listeners.Add(() => thing.Transform.LocalScale = Vector3.One);
        }),
        (nameof(SwipeDetector), place =>
        {
            // The detector sits on the tile and the words beside it, so the handlers only change
            // the text.
            var (words, strokes) = (Words(place), place.Add<SwipeDetector>());
            strokes.OnSwipeLeft += () => words.Text = "Left";
            strokes.OnSwipeRight += () => words.Text = "Right";
            strokes.OnSwipeUp += () => words.Text = "Up";
            strokes.OnSwipeDown += () => words.Text = "Down";
        }),
        (nameof(CanvasMultiAspectRatio), place => Thing(place).Owner.Add<CanvasMultiAspectRatio>()),
        (nameof(CameraMultiAspectRatio), place => Words(place).Text = $"{Camera.Running[0].Owner.Add<CameraMultiAspectRatio>().CameraOrthographicSizeCalculator():0.##}"),
        (nameof(RectTransformScaleWithScreenWidthBlock), place => Thing(place).Owner.Add<RectTransformScaleWithScreenWidthBlock>().withByRatio189 = 100),
        (nameof(SetRectTransformPositionOnEnable), place => Thing(place, 0).Owner.Add<SetRectTransformPositionOnEnable>()),
        (nameof(SafeScreenCasualMode), place =>
        {
            var notch = place.Add<SafeScreenCasualMode>();
            (notch.header, notch.headerOriginLocalPosition) = (Thing(place).RectTransform, new(70, 85, 0));
            // Works with the header and its home position, so both have to be assigned before this
            // call.
            notch.TryOptimizeHeaderTranform();
        }),
    ];

    protected override void OnCreated()
    {
        _ = GameSingleton.Instance;
        // Two frames after the singleton is first touched, so that what it sets going can run
        // before the blocks use it.
        Timers.AfterFrames(2, Build);
    }

    protected override void OnDestroyed() => _subscriptions.Dispose();

    private void Build()
    {
        var root = TestScreen.Canvas();
        root.Backdrop("GUI/Kit/Pegboard");
        var screen = root.Screen();
        // What isn't in the game yet knows nothing of its neighbours.
        root.Enter();
        foreach (var (i, (name, show)) in Blocks.Index())
        {
            // Five to a row, 143 apart sideways and 158 downwards. Block 7 is in column 7 % 5 = 2
            // and row 7 / 5 = 1, so it stands at x 74 + 286 = 360 and y 1196 - 158 = 1038.
            var tile = screen.Row(name, 74 + i % Columns * (Wide + 3), 1196 - i / Columns * (High + 8), Wide, High);
            // Puts a space before each capital, so that long names can break into lines: GUIBar
            // becomes G U I Bar.
            tile.Text("Name", Wide / 2, 24, Wide - 16, 36, Letters.OnPaper with { Size = 14 }, Letters.Ink).Text = string.Concat(name.Select(letter => char.IsUpper(letter) ? $" {letter}" : $"{letter}"));
            // Comes last, when the tile is already part of the entered page, so a block that looks
            // for its parents or starts on being enabled finds them.
            show(tile);
        }
    }

    /// <summary>
    /// Counts from the tile's lower left corner; left out, x is the middle of the tile.
    /// </summary>
    private static Image Thing(SceneObject place, float x = Wide / 2) => place.Icon("Bell", x, 90, 44);

    /// As in the field.
    private static SpriteRenderer Sprite(SceneObject place, float x = 0)
    {
        // A plain object without a rectangle, so its place counts from the middle of the tile: 15
        // above it is the height 90 that Thing uses, as 150 / 2 + 15 = 90.
        var thing = place.With(new("Thing"));
        var picture = thing.Add<SpriteRenderer>();
        (picture.Sprite, picture.Size, picture.SortingLayer, thing.Transform.LocalPosition) = (Resources.Load<Sprite>("GUI/Icons/Bell"), new(44), SortingLayer.Top, new(x, 15, 0));
        return picture;
    }

    private static Label Words(SceneObject place)
    {
        var words = place.Text("Words", Wide / 2, 90, Wide - 20, 40, Letters.OnPaper with { Size = 24 }, Letters.Ink);
        // Stands there until a block writes its own text over it; in the swipe tile it tells the
        // visitor what to do.
        words.Text = "Swipe";
        return words;
    }

    private static Button Sign(SceneObject place) => place.Sign("Press", Meaning.Neutral, Wide / 2, 90, Wide - 20, 60, "TITLE_OK");
    /// <summary>
    /// Off for one second and on for the next, so a block that acts on being enabled starts again
    /// every two. The timer belongs to the place, since the thing is inactive half the time.
    /// </summary>
    private static void Blink(SceneObject place, SceneObject thing) => place.Every(Beat / 2, () => thing.SetActive(!thing.ActiveSelf));
}
