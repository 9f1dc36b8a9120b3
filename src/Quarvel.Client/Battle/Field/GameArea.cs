using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// The outline of the field as the player sees it, own side at the bottom.
public static class GameArea
{
    public static readonly Vector2 bfBotLeft = new(-3.05f, -4), bfTopRight = new(3.05f, 5.4f);

    private const float redLineBot = -4.4f, redBoxLeft = 2.5f, redBoxTop = -2.5f;
    private const float Inset = 0.1f, Finger = 0.3f;

    /// Where a spell lands that is aimed outside.
    public static Vector2 GetClampedPositionOnBattlefield(Vector2 input)
    {
        var top = GameplayModeLocalData.Now.ShowExpansionRangeCondition() ? 0.2f : 0.75f;
        return Vector2.Clamp(input, bfBotLeft + new Vector2(Inset), bfTopRight - new Vector2(Inset, top));
    }

    public static bool IsPositionInBattlefield(Vector2 at) => at.X >= bfBotLeft.X && at.X <= bfTopRight.X && at.Y >= bfBotLeft.Y && at.Y <= bfTopRight.Y;

    /// Below it a card goes back into the hand. Heroes also have their own corner.
    public static bool IsPositionAboveRedLine(Vector2 at, TroopType type)
    {
        var isInHeroCorner = at.X > redBoxLeft && at.Y < redBoxTop;
        if (isInHeroCorner && type is TroopType.Hero or TroopType.HeroSkill && HeroCooldownLocalData.Now.GetHeroCooldownMode()) return false;
        return at.Y >= redLineBot;
    }

    /// Towers keep their distance from other towers and from mana springs.
    public static bool ValidateBuildablePosition(Vector2 position, float range, TroopType troopType)
    {
        if (troopType != TroopType.Tower) return true;
        var cards = GameSingleton.Instance.CardManager;
        foreach (var unit in Contexts.sharedInstance.game.entityList.ListActivEntity)
            if (cards.GetCardConfigData(unit.CardId, false)?.TROOPTYPE is TroopType.ManaSpring or TroopType.Tower
                && Vector2.DistanceSquared(unit.Position, position) < range * range)
                return false;
        return true;
    }

    /// Whoever of the shown units stands nearest to the pointer, and under it.
    public static BaseViewController? GetClickedObject()
    {
        var pointer = GameplayCamera.Instance.Camera.ToWorld(Pointer.Position);
        return GameTools.GetAllBaseViewControllers()
            .Where(view => view.CardConfig is { } card && Distance(view) <= Math.Max(card.Collisionradius, Finger))
            .MinBy(Distance);

        float Distance(BaseViewController view) => Vector2.Distance(view.BodyPosition.AsVector2(), pointer);
    }

    public static bool IsPointerOverGUI() => Pointer.IsOverUi;

    public static Vector2 GetWorldspaceCanvasPosition(Vector2 worldspacePosition) => worldspacePosition * 100;
}
