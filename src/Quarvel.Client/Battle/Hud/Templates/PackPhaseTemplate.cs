/*
 * Builds the page on which a won card pack is opened, and the key picture that flies over it.
 * Build puts an EndGamePhaseCardPack on the panel, fills its fields with the pack, counters and
 * buttons, and sends their clicks to its methods. BuildOption makes each of the two choices
 * offered besides opening, with its own clicks going to its PhaseCardpackOption. The phase has to
 * be added before the buttons, since their clicks refer to it.
 */
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Battle;

/// The last page of a won battle: the hero dances on the pack.
internal static class PackPhaseTemplate
{
    private const float Middle = 360, Floor = 430;
    private const int MostKeys = 5;

    public static EndGamePhaseCardPack Build(SceneObject panel)
    {
        // Opaque and closed to touches, so the page behind neither shows nor reacts where this
        // picture covers it.
        var back = panel.Picture("Valley", "GUI/LobbyBackground/Victory", Middle, 640, new(960, 1570));
        (back.BlocksTouches, back.IsOpaque) = (true, true);
        var phase = panel.Add<EndGamePhaseCardPack>();
        panel.Picture("Glow", "GUI/Kit/Glow", Middle, 660, new(900, 900)).Color = Color.Hex("#FFE9A8");
        var rays = panel.Picture("Rays", "GUI/Alley/Rays", Middle, 620, new(1500, 1500));
        rays.Alpha = 0.4f;
        // One full turn in 60 seconds, 6 degrees a second. As 360 degrees looks the same as 0, the
        // loop has no visible jump.
        rays.Owner.Add<TweenPlayer>().Make = light => Tweens.Value(0f, 360, 60, angle => light.Transform.LocalAngles = new(0, 0, angle)).Looped();

        var pack = phase.rewardItemCardpack = panel.Part("Pack", 350, Floor, 10, 10).Add<RewardItemCardpack>();
        pack.packVisual = pack.Owner.Pack("Picture", 5, 0, RewardItemCardpack.Size);
        pack.hero = pack.Owner.Part("Hero", 12, 300, 10, 10).Add<FigureImage>();
        (pack.hero.BlocksTouches, pack.hero.Transform.LocalScale) = (false, new(2.2f));
        pack.chain = pack.Owner.Picture("Chain", "GUI/Alley/Chain", 5, 140).Owner;
        // Every padlock is made at 0, 0, so they lie on one spot until they are laid out. A pack
        // that asks for more than MostKeys of them needs a higher constant here.
        pack.keysObjectUI = [.. Enumerable.Range(0, MostKeys).Select(i => pack.Owner.Icon("Padlock", 0, 0, 82).Owner)];
        // An area without a picture over pack and hero takes the taps. The hero lets touches
        // through, so it does not get in the way, and the name plate below leads to the same
        // information.
        var look = pack.Owner.Part("Look", 5, 150, 330, 300);
        look.TouchArea();
        look.Add<Button>().Clicked += phase.ShowInfo;

        var plate = panel.Sign("PackName", Meaning.Neutral, Middle, 346, 440, Ui.SmallSign, icon: "GUI/Kit/Sign_Info");
        plate.Clicked += phase.ShowInfo;
        pack.packNameText = plate.Caption();

        panel.Rail();
        // The counters come after the rail, as they are meant to lie on it.
        panel.Counter<GemValueUi>("Gems", ResourceType.Gem, 515, 1215, 150, more: false);
        var keys = panel.Counter<KeyValueUi>("Keys", ResourceType.Key, 656, 1215, 104, more: false);
        keys.CountKeys().Clicked += () => PopupManager.Instance.ShowKeyInfoPopup();
        (phase.resourcesKeyPosition, phase.keyRequiredPosition) = (keys.icon!.Transform, pack.chain.Transform);

        var open = panel.Sign("OpenPackButton", Meaning.Main, Middle, 190, 600, 124, "TITLE_OPEN_PACK", price: true);
        open.Clicked += phase.OnClick_OpenPackButton;
        (phase.openButton, phase.buttonTapToOpenCardPack) = (open, open.Owner);
        // Both options take the same place on the panel, so they would cover each other if they
        // were shown together.
        phase.option1 = BuildOption(panel, "SkipOffer", "TITLE_SKIP_PACK");
        phase.option2 = BuildOption(panel, "HomeOffer", "TITLE_HOME");
        // Only the first option gets a price tag. It hangs on the panel and not on the option, so
        // hiding the option does not hide the tag.
        phase.option1.priceTag = panel.Row("ShopPrice", 88, 560, 150, 92);
        phase.option1.priceTag.Text("Text", 75, 66, 138, 30, Letters.OnSign with { Size = 20 }, Letters.Faint).Says("PACK_IN_SHOP");
        phase.option1.priceTag.Icon("Gem", 38, 32, 44);
        phase.option1.priceTagValue = phase.option1.priceTag.Text("Value", 94, 32, 76, 40, Letters.OnSign with { Size = 28 }, Letters.Ink);
        return phase;
    }

    private static PhaseCardpackOption BuildOption(SceneObject panel, string name, string leave)
    {
        var option = panel.Part(name, Middle, 150, 700, 300).Add<PhaseCardpackOption>();
        // The name is put in front so that the buttons of the two options can be told apart.
        // Inside the 700 wide option this one covers 219 to 689 and the leaving one 12 to 196,
        // with 23 units between them.
        var refill = option.Owner.Sign(name + "Refill", Meaning.Confirm, 454, 62, 470, 92, price: true);
        refill.Clicked += option.OnClick_OpenPackAndRefillKey;
        (option.refillKeyText, option.refillButton) = (refill.Caption(), refill);
        option.nextKey = option.Owner.Tag("NextKey", 330, 280, 480, 44, "Clock").Countdown();
        option.Owner.Mark("MoreKeys", "Plus", 600, 280).Clicked += () => PopupManager.Instance.ShowKeyInfoPopup();
        // The button carries no words yet; the text key travels with it in leaveWord.
        var way = option.Owner.Sign(name + "Leave", Meaning.Neutral, 104, 62, 184, 92);
        way.Clicked += option.OnClick_SkipPack;
        (option.leaveButton, option.leaveWord) = (way, leave);
        return option;
    }
}

[Template("Prefabs/Popups/Gameplay/FlyingKey")]
internal static class FlyingKeyTemplate
{
    public static SceneObject Build()
    {
        var key = SceneObject.Rect("FlyingKey");
        key.RectTransform.Sized(90, 90);
        // Touches pass through the key, so its flight does not block a button.
        var picture = key.Add<Image>();
        (picture.Sprite, picture.BlocksTouches) = (Resources.Load<Sprite>("GUI/Icons/Key"), false);
        return key;
    }
}
