using System.Numerics;

namespace Quarvel.Client.Battle;

/// Who walked home brings back part of his lamp-fire. The number flies from him to the lamp.
public sealed class FireHome : Component
{
    private const float Rise = 0.45f, RiseSeconds = 0.4f, FlightSeconds = 0.55f;

    public WorldLabel number = null!;

    public static void Fly(float fire, Vector3 from)
    {
        if (GameplayUIRoot.Existing?.gameplayFooterController.GetInChildren<LampWarning>() is not { } bar || Pool.Spawn("Prefabs/FX/FireHome", null, from)?.Get<FireHome>() is not { } flying) return;
        flying.number.Text = $"+{fire:0.#}";
        var lamp = new Vector3(GameplayCamera.Instance.Camera.ToWorld(Pointer.PlaceOf(bar.lamp.Owner)), 0);
        flying.Transform.LocalScale = Vector3.One;
        flying.Transform.MoveTo(from + new Vector3(0, Rise, 0), RiseSeconds).Eased(Ease.OutCubic).OnComplete(() =>
        {
            flying.Transform.ScaleTo(0.7f, FlightSeconds);
            flying.Transform.MoveTo(lamp, FlightSeconds).Eased(Ease.InCubic).OnComplete(() =>
            {
                bar.Shake();
                Pool.Recycle(flying.Owner);
            });
        });
    }
}

[Template("Prefabs/FX/FireHome")]
internal static class FireHomeTemplate
{
    private static SceneObject Build()
    {
        // Above the hand as well, where the lamp is.
        var fire = new SceneObject("FireHome") { Layer = HudParts.HudLayer };
        var number = fire.With(new("Number") { Layer = HudParts.HudLayer }).Add<WorldLabel>();
        (number.Style, number.SortingLayer) = (HudParts.OverStreet with { Size = 34, Outline = 5 }, SortingLayer.Top);
        var flame = fire.With(new("Flame") { Layer = HudParts.HudLayer }).Add<SpriteRenderer>();
        (flame.Sprite, flame.Size, flame.SortingLayer) = (Resources.Load<Sprite>("GUI/Icons/Mana"), new(0.46f), SortingLayer.Top);
        flame.Transform.LocalPosition = new(0.5f, 0.04f, 0);
        fire.Add<FireHome>().number = number;
        return fire;
    }
}
