using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using static Quarvel.Client.Battle.GameplayGeneralVariables;

namespace Quarvel.Client.Tutorial;

/// A ring that blinks on the ground around the hall that has to fall.
[Template("TutorialV1/Prefabs/TargetIndicator")]
internal static class TargetIndicator
{
    private const float BlinkSeconds = 0.5f, Faint = 0.3f, Wide = 4, Tall = 2.7f;

    private static readonly Color Gold = Color.Hex("#FFC94A");

    private static SceneObject Build()
    {
        var mark = new SceneObject("TargetIndicator");
        var ring = mark.Add<SpriteRenderer>();
        (ring.Sprite, ring.Size, ring.Color, ring.SortingLayer) = (Resources.Load<Sprite>("GUI/Kit/Landing"), new Vector2(Wide, Tall), Gold, SortingLayer.Shadows);
        return mark;
    }

    /// It stays until the field is left.
    public static void ShowAtOpponentCastle()
    {
        var game = Contexts.sharedInstance.game;
        if (game.GetEntityWithEntityUID(CastleUid(GameSingleton.Instance.EnemyTeamID)) is not { } castle || Pool.Spawn("TutorialV1/Prefabs/TargetIndicator") is not { } mark) return;
        mark.Transform.Position = castle.transform.position;
        var ring = mark.Get<SpriteRenderer>()!;
        Tweens.Value(1, Faint, BlinkSeconds, part => ring.Color = Gold.Faded(part)).For(mark).Looped(backAndForth: true);
    }
}
