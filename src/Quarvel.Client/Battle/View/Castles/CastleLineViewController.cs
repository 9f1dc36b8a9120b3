/*
 * Sets up the two flags of a castle's border once, when the view is initialised. Side and both end
 * points come from the entity's castleLine, which must already be present.
 */
namespace Quarvel.Client.Battle;

/// Flags at both ends of a castle's land.
public sealed class CastleLineViewController : BaseViewController
{
    public readonly SpriteRenderer[] _spriteFlag = new SpriteRenderer[2];

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        SetupFlag();
    }

    private void SetupFlag()
    {
        var line = entity!.castleLine;
        var flag = Resources.Load<Sprite>("GUI/GamePlay/" + (gameSingleton.IsMyTeam(line.teamId) ? "blueFlag" : "redFlag"));
        for (var end = 0; end < _spriteFlag.Length; end++)
        {
            _spriteFlag[end].Sprite = flag;
            _spriteFlag[end].Transform.Position = new(line.controlPoints[end], 0);
            // Each flag sorts by its own end's Y, so the two may get different orders.
            _spriteFlag[end].Order = Renderer.OrderAt(line.controlPoints[end].Y);
        }
    }
}
