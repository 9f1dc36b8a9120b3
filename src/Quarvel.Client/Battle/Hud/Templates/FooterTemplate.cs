/*
 * Builds the lower part of the battle screen: the hand, with one hero slot and the normal slots,
 * and the mana display above it. BuildSlot makes both kinds of card from the same parts and wires
 * them into the button; only the hero also gets a cooldown. BuildMana lines up ten flames, a thin
 * oil bar and the frame that marks a cost, which share FirstFlame and FlameStep or depend on them.
 * Parts added later lie over earlier ones, so the order of the calls matters throughout.
 */
using System.Numerics;
using Quarvel.Client.Kit;
using static Quarvel.Client.Battle.HudParts;

namespace Quarvel.Client.Battle;

/// The counter with the hand, and the flames above it.
internal static class FooterTemplate
{
    public const float Height = 230, Width = 720;

    private const float CardSize = 0.9f, HeroSize = 0.84f;
    /// <summary>
    /// Flame i has its middle at 120 + i * 62, from 120 for the first to 678 for the tenth. The oil
    /// bar's start and length are written out in BuildMana and must be changed along with these.
    /// </summary>
    private const float FirstFlame = 120, FlameStep = 62, FlameY = 219;
    private static readonly Vector2 Face = new(176, 212);

    /// One plans ahead with cards that can't be paid yet: they stay in colour.
    private static readonly Color Waiting = new(0.78f, 0.78f, 0.86f);

    public static SceneObject Build()
    {
        var footer = SceneObject.Rect("Footer");
        footer.RectTransform.At(0.5f, 0).Sized(Width, Height);
        var counter = footer.Picture("Counter", "GUI/Hud/Counter", Width / 2, Height - 145);
        counter.BlocksTouches = true;
        BuildMana(footer);

        var controller = footer.Add<GameplayFooterController>();
        // The hand covers the whole footer, so slots are placed in the footer's own coordinates.
        var hand = controller.gameplayCardDeck = footer.Part("Hand", Width / 2, Height / 2, Width, Height).Add<GameplayCardDeck>();
        hand.heroSlot = BuildSlot<GameplayButtonCardHero>(hand.Owner, "HeroSlot", GameplayCardDeck.HeroSlotID, 70.8f, 88, HeroSize);
        // A card of 140 is 126 wide at scale 0.9, which leaves 15 between slots 141 apart. Slot 0
        // spans 154 to 280, clear of the hero, which ends at about 130.
        for (var i = 0; i < DataPacker.numOfCardInHand; i++)
            hand.normalCardSlot.Add(BuildSlot<GameplayButtonCardTroop>(hand.Owner, $"Slot{i}", i, 217 + i * 141, 94.8f, CardSize));
        return footer;
    }

    private static GameplayCardDeckSlot BuildSlot<T>(SceneObject hand, string name, int id, float x, float y, float size) where T : GameplayGeneralButtonCard, new()
    {
        var slot = hand.Part(name, x, y, 140, 176).Add<GameplayCardDeckSlot>();
        slot.Transform.LocalScale = new(size);
        slot.slotID = id;
        // The card holds the touch area and the button, the content all that is seen. Focus lifts
        // only the content, so the touch area stays where it is.
        var card = slot.Owner.With(SceneObject.Rect("Card"));
        card.RectTransform.Sized(140, 176);
        card.TouchArea();
        var button = card.Add<T>();
        slot.buttonCardReference = button;

        var content = card.With(SceneObject.Rect("Content"));
        content.RectTransform.Sized(140, 176);
        // The focus light has to come before the face, or it would cover the picture instead of
        // shining around it.
        button.focusEffects = BuildFocus(card, content);
        button.buttonImage = content.Picture("Face", "", 70, 88, Face);
        // This group repeats the face for a card that can't be paid yet: a tinted cover filled
        // from the top and a bright edge filled from the bottom. It starts hidden, and its
        // pictures have no sprite yet.
        button.avatarBWGroup = content.Part("Unpaid", 70, 88, 140, 176);
        button.avatarBWCover = button.avatarBWGroup.Picture("Cover", "", 70, 88, Face);
        (button.avatarBWCover.Fill, button.avatarBWCover.Grey, button.avatarBWCover.Color) = (Fill.FromTop, 0, Waiting);
        button.fillingEdge = button.avatarBWGroup.Picture("Edge", "", 70, 88, Face);
        (button.fillingEdge.Fill, button.fillingEdge.Color) = (Fill.FromBottom, Color.Hex("#7FFBEA"));
        button.avatarBWGroup.SetActive(false);
        // The cooldown is added before flask and cost, which therefore stay visible on top of it.
        if (button is GameplayButtonCardHero hero) BuildCooldown(hero, content);

        content.Picture("Flask", "GUI/Icons/Mana", 17, 158, new(60, 60));
        // The grey flask lies exactly over the coloured one, so showing it is enough to hide the
        // other.
        var grey = content.Picture("GreyFlask", "GUI/Icons/Mana", 17, 158, new(60, 60));
        grey.Grey = 1;
        button.grayManaIcon = grey.Owner;
        button.grayManaIcon.SetActive(false);
        button.manaCost = content.Text("Cost", 17, 154, 50, 40, OverStreet with { Size = 32 });
        button.attackTypeIcon = content.Picture("AttackType", "", 122, 160, new(40, 40));
        button.traitObject = content.Part("Trait", 70, 14, 128, 28);
        button.traitText = button.traitObject.Text("Text", 64, 14, 126, 26, OverStreet with { Size = 19 });
        return slot;
    }

    /// A chosen card is lifted and shines.
    private static BaseFocusEffect[] BuildFocus(SceneObject card, SceneObject content)
    {
        var (lift, shine) = (card.Add<FocusByTranslatePosition>(), card.Add<FocusByShowGameObjects>());
        (lift.contentHolder, lift.translateVector) = (content.Transform, new(0, 12, 0));
        shine.listGameObjectShow.Add(content.Picture("Focus", "GUI/Hud/Light", 70, 88, new(240, 280)).Owner);
        // This has to follow the Add above, so that the light is already in the list when the
        // focus is switched off.
        shine.SetFocus(false);
        return [lift, shine];
    }

    private static void BuildCooldown(GameplayButtonCardHero hero, SceneObject content)
    {
        var cover = content.Picture("Cooldown", "", 70, 88, Face);
        (cover.Grey, cover.Fill, cover.Color) = (0.6f, Fill.FromTop, new(0.62f, 0.62f, 0.7f));
        hero.avatarGrayGroup = cover;
        hero.textCooldown = cover.Owner.Text("Seconds", 88, 104, 120, 80, OverStreet with { Size = 60, Outline = 5 });
        cover.Owner.SetActive(false);
    }

    private static void BuildMana(SceneObject footer)
    {
        var bar = footer.Part("Mana", Width / 2, Height / 2, Width, Height);
        var mana = bar.Add<UiMana>();
        // The three blazes come before pipe and flames so that they burn behind them. All three
        // are switched off below.
        mana.manaBoostFx = bar.Picture("Boost", "GUI/Hud/Blaze", 420, FlameY, new(700, 80)).Owner;
        mana.manaDoubleBoostFx = bar.Picture("DoubleBoost", "GUI/Hud/Blaze", 420, FlameY, new(720, 130)).Owner;
        mana.fxFullFill = bar.Picture("Full", "GUI/Hud/Blaze", 420, FlameY, new(720, 100)).Owner;
        mana.fxFullFill.Add<TweenPlayer>().Make = glow => glow.Get<Image>()!.FadeTo(0.35f, 0.5f).Looped(backAndForth: true);
        foreach (var effect in new[] { mana.manaBoostFx, mana.manaDoubleBoostFx, mana.fxFullFill }) effect.SetActive(false);
        bar.Picture("Pipe", "GUI/Hud/Pipe", 371, 192);

        var slider = mana.dummyManaSlider = bar.Part("Oil", 0, 0, 10, 10).Add<DummyManaSlider>();
        var oil = bar.Part("OilBar", 92, 191, 0, 4).Add<Image>();
        // With the pivot at its left end the oil grows to the right only. It starts at 92, the
        // left edge of the first flame (120 - 28), and at its full 612 it reaches 704, close to
        // the last flame's edge at 706.
        oil.RectTransform.Pivot = new(0, 0.5f);
        (oil.Color, oil.BlocksTouches) = (Color.Hex("#9BFFF0"), false);
        (slider.dummySlider, slider.dummySliderMaxWidth, slider.dummySliderHeight) = (oil.RectTransform, 612, 4);

        for (var i = 0; i < 10; i++) mana.manaFillBarList.Add(BuildFlame(bar, i));
        mana.UiManaStroke = BuildStroke(bar);
        var lamp = bar.Picture("Flask", "GUI/Icons/Mana", 44, 222, new(108, 108));
        var warning = bar.Add<LampWarning>();
        (warning.lamp, warning.words) = (lamp.RectTransform, bar.Text("Warning", Width / 2 + 20, 322, 560, 48, OverStreet with { Size = 34, Outline = 5 }, Color.Hex("#FFE3DC")));
        // The words are there from the start but invisible; LampWarning holds them together with
        // the lamp.
        warning.words.Alpha = 0;
        mana.manaValueText = bar.Text("Value", 44, 214, 84, 60, OverStreet with { Size = 50, Outline = 5 });
        mana.manaValueText.Text = "0";
    }

    private static UIManaUnit BuildFlame(SceneObject bar, int i)
    {
        var unit = bar.Part($"Flame{i}", FirstFlame + i * FlameStep, FlameY, 56, 53).Add<UIManaUnit>();
        unit.barMaxWidth = 56;
        unit.Owner.Picture("Cold", "GUI/Hud/BurnerCold", 28, 26.5f);
        unit.unitProgressBar = unit.Owner.Part("Progress", 28, 26.5f, 0, 53).RectTransform;
        // The flame hangs in the progress bar, which starts with width 0. It is anchored to the
        // bar's middle and has its pivot at its foot, so it stays centred as the bar widens and
        // grows upwards. CatchingFlame gets the bar and its full width of 56 to compare.
        var catching = unit.unitProgressBar.Owner.With(SceneObject.Rect("Catching"));
        catching.RectTransform.At(0.5f, 0, 0, 5).Sized(40, 44);
        catching.RectTransform.Pivot = new(0.5f, 0);
        var flame = catching.Add<Image>();
        (flame.Sprite, flame.BlocksTouches, flame.Alpha) = (Resources.Load<Sprite>("GUI/Hud/Flame"), false, 0.75f);
        var growth = catching.Add<CatchingFlame>();
        (growth.progress, growth.full) = (unit.unitProgressBar, unit.barMaxWidth);
        unit.unitFillBar = unit.Owner.Picture("Lit", "GUI/Hud/BurnerLit", 28, 26.5f).Owner;
        // Lit and Progress both start hidden, which leaves only the cold burner to be seen.
        unit.unitFillBar.SetActive(false);
        unit.unitProgressBar.Owner.SetActive(false);
        return unit;
    }

    private static UiManaStroke BuildStroke(SceneObject bar)
    {
        var stroke = bar.Part("Cost", Width / 2, Height / 2, Width, Height).Add<UiManaStroke>();
        stroke.Step = FlameStep;
        stroke.oneAndOnlyNode = Piece("One", 0);
        stroke.edgeLeft = Piece("Left", 0);
        // Left end, eight middles and right end make ten pieces, one for each flame. As built, the
        // right end shares place 1 (x 182) with the first middle.
        stroke.middles = [.. Enumerable.Range(1, 8).Select(i => Piece("Middle", i))];
        stroke.edgeRight = Piece("Right", 1);
        return stroke;

        // The name also picks the sprite: "Left" loads GUI/Hud/CostLeft.
        ManaStrokeUnit Piece(string name, int place) => stroke.Owner.Picture(name, "GUI/Hud/Cost" + name, FirstFlame + place * FlameStep, FlameY + 1).Owner.Add<ManaStrokeUnit>();
    }
}
