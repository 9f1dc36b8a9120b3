/*
 * Builds three pieces of the home screen in code: the battle tab page, the player's panel with its
 * trophy road, and the road bar of the tutorial. Each Build makes a root object, hangs pictures,
 * texts and touch areas on it, and puts the pieces into the public fields of the components that
 * drive them, so these fields are filled before the root is returned. Tape and BuildReward take
 * their panel and place as arguments, and their defaults fit the player's panel.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

[Template("Prefabs/Lobby/BattleTab")]
internal static class BattleTabTemplate
{
    private static SceneObject Build()
    {
        var page = SceneObject.Rect("BattleTab");
        var tab = page.Add<BattleTab>();
        var place = page.Part("Place", 0, 0, 0, 0);
        place.RectTransform.At(0.5f, 0.5f, -4, -198);
        tab.place = place.Add<LivingPlace>();
        var square = page.Part("Square", 0, 0, 0, 0);
        square.RectTransform.At(0.5f, 0, -4, 416);
        tab.hero = HeroOnSquare.Build(square, 0, 0, 3.1f);
        // The touch area is 200 by 300 as it stands: the scale of 3.1 lies on the figure alone,
        // not on the object that holds this area.
        tab.hero.AnswerTouches(200, 300);
        var words = page.Part("Words", 0, 0, 368, 108);
        words.RectTransform.At(0.5f, 0, 16, 750);
        tab.words = words.Add<HeroWords>();
        tab.words.bubble = words.Bubble("Bubble", 184, 54, 368, 108, new(170, -36), 28);
        tab.words.AnswerTouches();
        // Must start hidden. HeroWords.Refresh returns early while the words are unchanged, and at
        // first both are null, so it would not hide an empty bubble by itself.
        words.SetActive(false);
        var hedge = page.Part("Hedge", 0, 0, 110, 120);
        hedge.RectTransform.At(0.5f, 0.5f, 238, -200);
        hedge.Add<SlyHedge>().Make();
        var offers = page.Part("Offers", 0, 0, 0, 0);
        offers.RectTransform.At(0.5f, 1, 270, -372);
        tab.offers = offers.Add<LobbyIconOfferGroupController>();
        return page;
    }
}

[Template("Prefabs/Popups/BattleTab/PlayerInfor")]
internal static class PlayerInforTemplate
{
    /// Its parts are counted from the upper edge of the screen, below the rail.
    private const float Top = 98, Tall = 124, Middle = 66;

    private static SceneObject Build()
    {
        var panel = SceneObject.Rect("PlayerInfor");
        panel.RectTransform.At(0.5f, 1, 0, -Top).Sized(720, Tall);
        var profile = panel.Add<PlayerProfileAvatarGroup>();
        // Each string is 70 high around 126, so it reaches from 91 to 161: its foot is tucked 5
        // behind the strip's upper edge at 96, and its head rises above the panel, which is 124
        // high.
        foreach (var x in new[] { 235, 597 }) panel.Part("String", x, Middle + 60, 3, 70).Add<Image>().Color = Color.Hex("#6B4A35");
        panel.Piece("Strip", "Strip", 340, Middle, 560, 60).BlocksTouches = false;
        panel.Icon("Trophy", 146, Middle + 1, 44);
        var road = profile.normalRoadBar = panel.Add<NormalRoadBar>();
        road.currentToThresholdTrophy = panel.Text("Trophies", 219, Middle, 92, 44, Letters.OnSign with { Size = 31, Align = TextAlign.Left }, Letters.Ink).Block();
        panel.Piece("Slot", "Slot", 422, Middle, 292, 28).BlocksTouches = false;
        // Both tapes lie in the same slot. The pale one, for the highest trophies, is added first
        // so that the one for the current trophies lies over it and leaves only the difference to
        // be seen.
        road.currentMaxTrophyBar = Tape(panel, "Measure_Pale", false);
        road.currentTrophyBar = Tape(panel, "Measure", true);
        BuildReward(panel, road.rewardGroup = panel.Add<RewardGroup>());
        profile.playerAvatarSetter = panel.Portrait("Face", 64, Middle, 104);
        var flag = panel.Part("Flag", 102, Middle - 36, 50, 35);
        profile.playerFlag = flag.Add<SetCountryFlagBlock>();
        profile.playerFlag.setImageBlock = flag.Add<Image>().Block();
        var face = panel.Part("ProfileButton", 64, Middle, 116, 116);
        face.TouchArea();
        face.Add<Button>().Clicked += () => LeaderBoardItemUi.RequestProfile(Player.Account.UserId);
        // This area reaches from 120 to 700 and the profile button from 6 to 122, so the two share
        // the strip almost without overlap. Widening either one takes touches from the other.
        var way = panel.Part("RoadButton", 410, Middle, 580, 96);
        way.TouchArea();
        way.Add<OpenRoadmapButton>().button = way.Add<Button>();
        return panel;
    }

    /// The tape itself keeps its length; it is drawn out of the slot.
    internal static CustomProgressBar Tape(SceneObject panel, string picture, bool hasEnd, float x = 422, float y = Middle)
    {
        const float Long = 292, High = 28;
        var place = panel.Part(picture, x, y, Long, High);
        var fill = place.Part("Fill", 0, High / 2, Long, High);
        // With the pivot on the left edge, a change of width moves only the right end.
        fill.RectTransform.Pivot = new(0, 0.5f);
        // The window stretches with the fill and cuts off what lies beyond it, while the picture
        // inside keeps its full size. With a fill 146 wide, the left half of the 292 long tape is
        // seen, not a squeezed whole.
        var window = fill.With(SceneObject.Rect("Window"));
        window.RectTransform.Stretch();
        window.Add<RectMask>();
        window.Picture("Tape", "GUI/Kit/" + picture, Long / 2, High / 2);
        if (hasEnd)
        {
            // The end hangs on the fill and not in the window, or the mask would cut it. Anchored
            // to the right edge, it travels with the fill.
            var end = fill.Picture("End", "GUI/Home/TapeEnd", 0, 0).RectTransform;
            (end.AnchorMin, end.AnchorMax, end.AnchoredPosition) = (new(1, 0.5f), new(1, 0.5f), Vector2.Zero);
        }
        var bar = place.Add<CustomProgressBar>();
        (bar.background, bar.fill, bar.maxFillValue) = (place.RectTransform, fill.RectTransform, Long);
        return bar;
    }

    /// <summary>
    /// Lays glow, box, picture, star and badge over one another around x, y, in this order, and
    /// hands them to the reward group, which needs them to switch its looks.
    /// </summary>
    internal static void BuildReward(SceneObject panel, RewardGroup reward, float x = 640, float y = Middle)
    {
        var glow = panel.Picture("Glow", "GUI/Kit/Glow", x, y, new(190, 170));
        glow.Color = Color.Hex("#8FF3E2").Faded(0.75f);
        var box = panel.Picture("NextReward", "GUI/Kit/Box_Cream", x, y);
        // The cream sprite the box is built with is also kept as the look for a reward that can't
        // be collected, so only the green one is loaded here.
        reward.backgroundSprite = box;
        (reward.collectableSprite, reward.cantCollectSprite) = (Resources.Load<Sprite>("GUI/Kit/Box_Green"), box.Sprite);
        var picture = panel.Icon("Cards", x, y + 2, 76);
        reward.currentReward = picture.Owner.Add<CurrentReward>();
        reward.currentReward.picture = picture.Block();
        reward.mysteryNoti = panel.Icon("Star", x, y + 2, 70).Owner;
        var news = panel.Badge("Ready", x + 50, y + 42);
        reward.rewardAmountText = news.Block();
        // Badge gives back only the label. Its parent is the whole badge, which has to be switched
        // to take the ground away together with the number.
        reward.rewardAmountObj = news.Owner.Parent;
        reward.glow = glow.Owner;
    }
}

[Template("Prefabs/Popups/BattleTab/TutorialRoadBar")]
internal static class TutorialRoadTemplate
{
    /// <summary>
    /// Seam is the height on the cloth at which chalk, thread and knobs all lie.
    /// </summary>
    private const float Long = 476, Seam = 60;

    private static SceneObject Build()
    {
        var cloth = SceneObject.Rect("TutorialRoadBar");
        cloth.RectTransform.At(0.5f, 1, 0, -138).Sized(668, 148);
        cloth.Picture("Cloth", "GUI/Kit/Lessons", 334, 74);
        var road = cloth.Add<TutorialRoadBar>();
        cloth.Picture("Chalk", "GUI/Home/Chalk", 334, Seam);
        // Starts at 334 - 238 = 96, the left end of the chalk line, and grows to the right from
        // there because of the pivot set next.
        var fill = cloth.Part("Fill", 334 - Long / 2, Seam, Long, 22);
        fill.RectTransform.Pivot = new(0, 0.5f);
        var window = fill.With(SceneObject.Rect("Window"));
        window.RectTransform.Stretch();
        window.Add<RectMask>();
        window.Picture("Thread", "GUI/Home/Thread", Long / 2, 11);
        road.customProgressBar = cloth.Part("Progress", 334, Seam, Long, 22).Add<CustomProgressBar>();
        (road.customProgressBar.fill, road.customProgressBar.maxFillValue) = (fill.RectTransform, Long);
        // Stops 0, 1 and 2 land at 96, 334 and 572, the start, middle and end of the thread. The
        // spacing holds for three stops: a fourth would stand at 810, outside the cloth of 668.
        for (var i = 0; i < TutorialRoadBar.totalBattle; i++) road.checkPoints[i] = BuildStop(cloth, 334 + (i - 1) * Long / 2);
        // Hangs on the fill's right end, 44 back from it, so the hero walks along as the thread
        // grows; outside the window, the mask doesn't cut the picture.
        var hero = fill.Picture("Hero", "GUI/TutorialRoadBar/hero0", 0, 0, new(64, 64));
        (hero.RectTransform.AnchorMin, hero.RectTransform.AnchorMax, hero.RectTransform.AnchoredPosition) = (new(1, 0.5f), new(1, 0.5f), new(-44, 0));
        road.setIconHero = hero.Block();
        return cloth;
    }

    private static TutorialRoadCheckPoint BuildStop(SceneObject cloth, float x)
    {
        var place = cloth.Part("Stop", x, 90, 150, 150);
        var stop = place.Add<TutorialRoadCheckPoint>();
        var glow = place.Picture("Glow", "GUI/Kit/Glow", 75, 104, new(190, 160));
        glow.Color = Color.Hex("#FFE39A").Faded(0.9f);
        stop.glowEffect = glow.Owner;
        stop.pack = place.Picture("Pack", "GUI/CardPackPNG/PackPNG_0", 75, 106, new(104, 104));
        // The stop is 150 high around 90, so its lower edge lies at 15 on the cloth. Taking 15 off
        // puts the knob right on the seam.
        stop.knob = place.Picture("Knob", "GUI/Kit/CoatButton_Green", 75, Seam - 15);
        (stop.grayKnob, stop.yellowKnob, stop.greenKnob) = (Knob("Slate"), Knob("Gold"), Knob("Green"));
        stop.index = stop.knob.Owner.Text("Number", 40, 41, 44, 44, Letters.OverPictures with { Size = 32 }).Block();
        stop.collectedImage = place.Picture("Done", "GUI/Home/Done", 110, 130).Owner;
        place.TouchArea();
        place.Add<Button>().Clicked += stop.OnClick;
        return stop;

        static Sprite? Knob(string tone) => Resources.Load<Sprite>("GUI/Kit/CoatButton_" + tone);
    }
}
