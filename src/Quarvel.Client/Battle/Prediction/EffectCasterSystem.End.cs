namespace Quarvel.Client;

public sealed partial class EffectCasterSystem
{
    public void OnGameState(GameEntity entity, GameState value) => CacheTool.gameplayCacheData.gameState = value;
}
