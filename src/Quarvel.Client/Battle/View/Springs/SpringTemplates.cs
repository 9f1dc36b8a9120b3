/*
 * Builds three scene objects in code: the lamp, the fallen lantern and the lens. Each Build method
 * creates the figure or place, adds the view that will drive it and fills that view's public
 * fields, which have no other source here. The lamp and the lantern need their card's row and give
 * null without it; the lens is built without one. Order within the arrays matters, since the views
 * pick rings by team id and fires by side.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

[Template("Prefabs/CharacterPrefabs/10000Prefab")]
internal static class StreetLampTemplate
{
    /// <summary>
    /// Height of the fire above the lamp's foot; the light on the ground uses it again to get back
    /// down.
    /// </summary>
    private const float HeadHeight = 0.66f;

    private static SceneObject? Build()
    {
        if (GameSingleton.Instance.CardManager.GetCardConfigData(Fixtures.Lamp, false) is not { } row) return null;
        var figure = CharacterParts.Figure(Fixtures.Lamp, row);
        // The lamp's view shows the owner only on a controller of this very type. nameof keeps the
        // text right if the type is renamed.
        figure.customAnimationController = nameof(ManaSpringAnimationControllerV2);
        var lamp = figure.Owner;
        var view = lamp.Add<ManaSpringViewController>();
        // One ring for each team id, of different widths, so that both can be seen when both teams
        // light the lamp at once.
        view.deployBars = [BuildBar(lamp, 0.84f), BuildBar(lamp, 1.04f)];
        var effects = view._effectController = lamp.Add<ManaspringEffectController>();
        var glow = Sprites("Glow");
        // Ours first, then the other side: ManaspringEffectController.Index counts on this order
        // in both effect arrays.
        Color[] towns = [GameplayGeneralVariables.COLOR_DEPLOY_ALLY, GameplayGeneralVariables.COLOR_DEPLOY_ENEMY];
        effects.activeEffect = [.. towns.Select(town => BuildSparks(lamp, town, new(glow)
        {
            Loops = true, Rate = 9, Life = (0.8f, 1.3f), Speed = (0.15f, 0.4f), Size = (0.1f, 0.18f), Shape = ParticleShape.Disc, Radius = new(0.14f, 0.08f), Gravity = new(0, 0.6f), SizeOverLife = [0, 1, 0],
        }))];
        // Runs over the finished array, because each shine takes its place and colour from a fire
        // that must exist already.
        foreach (var fire in effects.activeEffect) BuildShine(fire, glow);
        // Same two slots as the fires, played when a team's lighting ends.
        effects.finishTransfromEffect = [.. towns.Select(town => BuildSparks(lamp, town, new(glow)
        {
            Duration = 0.3f, Bursts = [(0, 26)], Life = (0.5f, 0.9f), Speed = (0.8f, 1.9f), Drag = 2, Size = (0.08f, 0.15f), Shape = ParticleShape.Disc, Radius = new(0.05f, 0.05f), SizeOverLife = [1, 1, 0],
        }))];
        return lamp;
    }

    /// A ring around the lamp's foot.
    private static ManaSpringTransformProgressBar BuildBar(SceneObject lamp, float width)
    {
        var ring = lamp.With(new("Lighting") { Layer = lamp.Layer });
        // The gauge's height is its width times Cir2EllipseScaleValue, which makes the ring lie on
        // the ground as an ellipse.
        var gauge = ring.Add<GaugeRenderer>();
        (gauge.Sprite, gauge.Size, gauge.Fill, gauge.SortingLayer) = (Resources.Load<Sprite>("GUI/Hud/Arrival"), new(width, width * BattleConfigs.Cir2EllipseScaleValue), Fill.Clockwise, SortingLayer.Shadows);
        gauge.Background = Color.Black.Faded(0.25f);
        var bar = ring.Add<ManaSpringTransformProgressBar>();
        // The bar writes colour and amount straight to this gauge, so it must be set before Init
        // is called.
        bar._spriteRenderer = gauge;
        return bar;
    }

    /// Light on the ground, that swells and falls.
    private static void BuildShine(ParticleEffect fire, Sprite[] glow)
    {
        var shine = fire.Owner.Sparks(new(glow)
        {
            Loops = true, Rate = 1.5f, Life = 2, Speed = 0, Size = 1.5f, Stretch = BattleConfigs.Cir2EllipseScaleValue, ColorOverLife = [Color.Clear, Color.White.Faded(0.4f), Color.Clear],
        }, SortingLayer.Shadows);
        (shine.StartColor, shine.PlaysWhenEnabled) = (fire.StartColor, false);
        // Counted from the fire, which hangs at 0.66: 0.66 - 0.66 puts the light at the lamp's
        // foot.
        shine.Transform.LocalPosition = new(0, -HeadHeight, 0);
    }

    private static ParticleEffect BuildSparks(SceneObject lamp, Color town, ParticleRecipe recipe)
    {
        // The town's colour goes 35 percent of the way to white, so a channel of 0.2 becomes 0.48.
        // The sparks don't start when enabled; they wait until the effect controller plays them.
        var sparks = lamp.Sparks(recipe);
        (sparks.StartColor, sparks.PlaysWhenEnabled) = (Color.Lerp(town, Color.White, 0.35f), false);
        sparks.Transform.LocalPosition = new(0, HeadHeight, 0);
        return sparks;
    }
}

[Template("Prefabs/CharacterPrefabs/10002Prefab")]
internal static class FallenLanternTemplate
{
    private static SceneObject? Build()
    {
        if (GameSingleton.Instance.CardManager.GetCardConfigData(Fixtures.Lantern, false) is not { } row) return null;
        var figure = CharacterParts.Figure(Fixtures.Lantern, row);
        figure.Owner.Add<ManaDropViewController>();
        figure.Owner.Ground("Summoning Circle", 0.3f).Color = Color.White.Faded(0.5f);
        return figure.Owner;
    }
}

[Template("Prefabs/CharacterPrefabs/10003Prefab")]
internal static class LensTemplate
{
    private const int Lamps = 3;

    private static SceneObject Build()
    {
        var place = Lasting("LighthouseLens");
        var view = place.Add<Troop10003ViewController>();
        var cannon = place.Add<ChargeCannon>();
        view.crystalArcaneViewController = place.Add<CrystalArcaneViewController>();
        // The troop's view keeps no cannon of its own and speaks to the crystal's view, so the
        // cannon has to be handed on here.
        view.crystalArcaneViewController.chargeCannon = cannon;

        cannon.ground = place.With(new("Ground") { Layer = place.Layer }).Add<SpriteRenderer>();
        (cannon.ground.Sprite, cannon.ground.SortingLayer, cannon.ground.Size) = (Sprites("Glow").FirstOrDefault(), SortingLayer.Shadows, new(2.2f, 2.2f * BattleConfigs.Cir2EllipseScaleValue));
        cannon.lens = BuildFigure(place, "Neutral", FigureScale);
        cannon.lens.Owner.Add<SmartSortingLayer>();
        // Three charge lamps side by side, sorted in the Air layer while the lens itself stays in
        // the default one.
        cannon.chargeStatus = [.. Enumerable.Range(0, Lamps).Select(i =>
        {
            var lamp = BuildFigure(place, "Charge_Neutral", FigureScale);
            // Places 0, 1 and 2 give -0.2, 0 and 0.2. The 1 is the middle of three, so another
            // number of lamps would need another middle.
            lamp.Transform.LocalPosition = new((i - 1) * 0.2f, -0.14f, 0);
            lamp.SortingLayer = SortingLayer.Air;
            return lamp;
        })];
        cannon.firePos = place.With(new("Muzzle")).Transform;
        cannon.firePos.LocalPosition = new(0, 0.32f, 0);

        var beam = place.With(new("Beam") { Layer = place.Layer });
        // Switched off before the laser component is added, so the beam isn't active from the
        // moment the lens is built.
        beam.SetActive(false);
        cannon.lazer = beam.Add<LazerControllerType2>().Built();
        return place;
    }

    /// <summary>
    /// The movement's name also names the scene object; figures differ in that movement, all wear
    /// the lens's pictures.
    /// </summary>
    private static FigureRenderer BuildFigure(SceneObject place, string movement, float size)
    {
        var figure = place.With(new(movement) { Layer = place.Layer }).Add<FigureRenderer>();
        (figure.SortingLayer, figure.Transform.LocalScale) = (SortingLayer.Default, new(size));
        figure.Player.Wear(GamePictures.Figure(Fixtures.Lens, true));
        figure.Player.Play(movement);
        return figure;
    }
}
