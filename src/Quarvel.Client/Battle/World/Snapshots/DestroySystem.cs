/*
 * Runs as cleanup, so an entity marked during a step can still be found by the systems after the
 * marking.
 */
namespace Quarvel.Client.Battle;

/// Takes away what was marked, with its picture.
public sealed class DestroySystem(Contexts contexts) : ICleanupSystem
{
    private readonly Group<GameEntity> doomed = contexts.game.GetGroup(GameMatcher.Destroyed);
    private readonly Group<InputEntity> doomedInputs = contexts.input.GetGroup(InputMatcher.Destroyed);
    private readonly List<GameEntity> _buffer = [];

    public void Cleanup()
    {
        foreach (var entity in doomed.GetEntities(_buffer))
        {
            // The view is reached through the entity and so goes first; the finally removes the
            // entity even when the view throws.
            try
            {
                if (entity.hasView) entity.view.instance.DestroyView();
            }
            finally
            {
                entity.Destroy();
            }
        }
        foreach (var entity in doomedInputs.GetEntities()) entity.Destroy();
    }
}
