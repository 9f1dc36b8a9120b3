/*
 * Builds the whole scene of a battle: the camera, the world, the objects that carry the battle's
 * systems, the playground with fog and grid, and the HUD. Build makes the camera first because the
 * fog needs it, and the input last because InputFilter needs the footer controller that
 * BuildScreen returns. In BuildScreen the parts are made in the order in which they depend on each
 * other, and then GameplayUIRoot receives the references to them.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using static Quarvel.Client.Battle.HudParts;

namespace Quarvel.Client.Battle;

/// The scene of a battle.
[Template("Scenes/Gameplay")]
internal static class GameplayTemplate
{
    private const int AboveField = 10;

    public static SceneObject Build()
    {
        var scene = new SceneObject("Gameplay");
        // The camera is fetched from the object just hung in, so its template must put a
        // GameplayCamera on the root.
        var eyes = scene.With(GameplayCameraTemplate.Build()).Get<GameplayCamera>()!;

        var world = scene.With(new("World"));
        var map = world.With(new("Map"));
        world.Add<EngineConfigService>().mapParent = map;
        world.Add<BattleWorldController>();
        scene.With(new("Units")).Add<PoolHelper>();
        scene.With(new("Reports")).Add<GameplayAnalyticsTracking>();
        scene.With(new("Home")).Add<SleepOfHome>();
        scene.With(new("LocalServer")).Add<TutorialAndOfflineSystem>();
        scene.With(new("Prediction")).Add<ExtrapolateViewSystem>();
        scene.With(new("Effects")).Add<EffectCasterSystem>();
        var playground = scene.With(new("Playground"));
        playground.Add<PlaygroundManager>().fogOfWar = playground.With(GameplayCameraTemplate.BuildFog(eyes));
        BuildGrid(playground);

        var footer = BuildScreen(scene);
        scene.With(new("Input")).Add<InputFilter>().gameplayFooterController = footer;
        return scene;
    }

    private static void BuildGrid(SceneObject playground)
    {
        var land = playground.Add<GameplayGrid>();
        land.grid = playground.With(new("Grid"));
        land.minLocalPosition = BattleConfigs.LocalCenter.Y + BattleConfigs.CASTLE_POS_Y + 0.17f;

        var shade = playground.With(new("ForbiddenLand")).Add<SpriteRenderer>();
        (shade.SortingLayer, shade.Order) = (SortingLayer.Shadows, -1);
        // The shade lies at order -1 in the Shadows layer, under marks such as the grid cell, so
        // it doesn't hide them.
        shade.Owner.Add<ForbiddenLand>().shade = shade;
    }

    private static GameplayFooterController BuildScreen(SceneObject scene)
    {
        var view = scene.With(new("HudCamera"));
        // This camera sees the single layer HudLayer and draws at depth 10, over the field. Parts
        // of the HUD in another layer would be missing from its picture.
        var camera = view.Add<Camera>();
        (camera.Depth, camera.Sees) = (AboveField, 1u << HudLayer);
        view.Add<HudCamera>();
        view.Add<CameraUi>();

        var screen = scene.With(SceneObject.Rect("Hud"));
        screen.Add<Canvas>().Camera = camera;
        var bar = screen.Add<ControlBar>();
        var dusk = HeaderTemplate.BuildDusk(screen);
        var danger = HeaderTemplate.BuildDanger(screen);
        var footer = screen.With(FooterTemplate.Build());
        danger.Owner.Add<HallAlarm>().edges = danger;
        // The header takes bar, footer, danger and dusk, so all four must exist by now. The
        // player's name goes into the footer and moves with it.
        var header = screen.With(HeaderTemplate.Build(bar, footer, danger, dusk));
        (bar.playerFlag, bar.playerName) = HeaderTemplate.BuildName(footer, "Player", "GUI/Hud/BluePlate", 112, 284);
        (bar.headerGroup, bar.footerGroup) = (header.RectTransform, footer.RectTransform);
        (bar.headerGroupHidePos, bar.footerGroupHidePos) = (new(0, HeaderTemplate.Height + ControlsTemplate.BelowHeader, 0), new(0, -FooterTemplate.Height - 140, 0));
        (header.RectTransform.AnchoredPosition3D, footer.RectTransform.AnchoredPosition3D) = (bar.headerGroupHidePos, bar.footerGroupHidePos);

        // Both groups already stand at their hide positions. The footer's is 230 + 140 = 370 down,
        // because the name plate at 284 and the chat button at 294 rise above its height of 230.
        ControlsTemplate.Build(header, footer);
        var root = screen.Add<GameplayUIRoot>();
        // This finds the controller that ControlsTemplate.Build has just added, so it can't be
        // moved before that call.
        root._retreatButtonController = header.GetInChildren<RetreatButtonController>(true)!;
        root.WorldspaceCanvas = BuildFieldCanvas(scene);
        root.ControlPopup = bar;
        root.gameplayFooterController = footer.Get<GameplayFooterController>()!;
        // The test panel needs both the setting and a template that yields an object; without
        // either the HUD is built without it.
        if (TestConfig.Instance.GameplayUITest && Templates.Build("Prefabs/Test/BattlePanel") is { } panel) screen.With(panel);
        // The layer is set last, when header, footer and test panel already hang under the screen.
        screen.SetLayer(HudLayer);
        return root.gameplayFooterController;
    }

    /// What players say lies over the units.
    private static WorldspaceCanvas BuildFieldCanvas(SceneObject scene)
    {
        var field = scene.With(SceneObject.Rect("FieldCanvas"));
        field.RectTransform.Sized(720, 1280);
        // The scale turns the canvas of 720 by 1280 into 7.2 by 12.8 units of the world.
        field.Transform.LocalScale = new(0.01f);
        field.Add<Canvas>().SortingLayer = SortingLayer.Popups;
        field.SetLayer(HudLayer);
        scene.With(new("Chat")).Add<GameplayChatController>();
        return field.Add<WorldspaceCanvas>();
    }
}
