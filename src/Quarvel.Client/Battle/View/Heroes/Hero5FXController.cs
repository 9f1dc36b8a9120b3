namespace Quarvel.Client.Battle;

/// Light around the dear cards of Aurel's side. It stays just in front of its unit.
public sealed class Hero5FXController : Component
{
    // Pieces of the template
    public readonly List<ParticleEffect> listParticle = [];
    public readonly List<Renderer> listParticleRenderer = [];

    public Renderer? troopSpriteRenderer;

    public void ScaleParticleSize(float scaleNum)
    {
        foreach (var particles in listParticle) particles.StartSize = new(scaleNum);
    }

    protected override void OnLateUpdate()
    {
        if (troopSpriteRenderer.OrNull() is not { } troop) return;
        for (var i = 0; i < listParticleRenderer.Count; i++)
        {
            var particles = listParticleRenderer[i];
            (particles.SortingLayer, particles.Order, particles.Owner.Layer) = (troop.SortingLayer, troop.Order + 1 + i, troop.Owner.Layer);
        }
    }
}
