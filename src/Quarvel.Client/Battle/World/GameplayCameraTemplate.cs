/*
 * Builds the camera rig, the fog picture and the holes in the fog. The main camera sees the ground
 * layer, the fog camera draws the holes into a 135 by 240 target, and BuildFog uses that target as
 * the mask of a picture on the ground layer. The reveal camera, at depth 1, shows the remaining
 * layers except those of hidden units and the HUD.
 */
namespace Quarvel.Client.Battle;

/// The ground is drawn first, then the fog, then everybody whom the player sees.
[Template("Prefabs/GameplayCamera")]
internal static class GameplayCameraTemplate
{
    private const int Ground = GameplayGeneralVariables.GROUND_LAYER, Hidden = GameplayGeneralVariables.GAMEOBJECT_HIDDEN_LAYER, Holes = GameplayGeneralVariables.FOG_HOLES_LAYER;

    public static SceneObject Build()
    {
        var view = new SceneObject("GameplayCamera");
        var eyes = view.Add<GameplayCamera>();
        eyes.mainCam = view.Add<Camera>();
        (eyes.mainCam.Sees, eyes.mainCam.Background) = (1u << Ground, Color.Hex("#6FA56B"));
        eyes.revealCam = view.With(new("Revealed")).Add<Camera>();
        (eyes.revealCam.Depth, eyes.revealCam.Sees) = (1, ~(1u << Ground | 1u << Hidden | 1u << Holes | 1u << HudParts.HudLayer));
        eyes.fogCam = view.With(new("Fog")).Add<Camera>();
        (eyes.fogCam.Sees, eyes.fogCam.Target) = (1u << Holes, new(135, 240));
        return view;
    }

    /// <summary>
    /// Needs a rig whose fogCam already has its target, as Build makes it, since that target
    /// becomes the mask.
    /// </summary>
    public static SceneObject BuildFog(GameplayCamera eyes)
    {
        var fog = new SceneObject("Fog") { Layer = Ground };
        var picture = fog.Add<FogRenderer>();
        (picture.Mask, picture.SortingLayer) = (eyes.fogCam.Target, SortingLayer.Fog);
        return fog;
    }
}

/// A hole in the fog, one unit wide in each direction.
[Template("Prefabs/FX/DefogAreaObj")]
internal static class ClearFogTemplate
{
    private static SceneObject Build()
    {
        var hole = new SceneObject("Clearing");
        var picture = hole.Ground("Clearing", 1.12f);
        (picture.Color, picture.From, picture.GrowSeconds, picture.Growth) = (Color.Black, 0.4f, 0.35f, Ease.OutQuad);
        picture.Size = new(1.12f);
        // Of the rig's cameras only fogCam is set to see this layer; there the black hole stands
        // against the white background that TurnOnFog sets, and black is what clears the fog.
        hole.SetLayer(GameplayGeneralVariables.FOG_HOLES_LAYER);
        hole.Add<ClearFogObjViewController>();
        return hole;
    }
}

public sealed class ClearFogObjViewController : BaseViewController;
