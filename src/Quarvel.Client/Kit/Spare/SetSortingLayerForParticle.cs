/*
 * Sets the order or sorting layer of all particle effects below an object, from a list gathered on
 * first use and kept.
 */
namespace Quarvel.Client.Kit;

/// Moves all particles of an object between the things around it.
public sealed class SetSortingLayerForParticle : Component
{
    private List<ParticleEffect>? _particleSystemRenderers;

    private List<ParticleEffect> Particles => _particleSystemRenderers ??= Owner.GetAllInChildren<ParticleEffect>(true);

    /// <summary>
    /// Needed after particle children come or go; the next setter then gathers them anew.
    /// </summary>
    public void Refresh() => _particleSystemRenderers = null;

    public void SetSortingOrderId(int layerId) => Particles.ForEach(particles => particles.Order = layerId);
    public void SetSortingLayerID(SortingLayer layer) => Particles.ForEach(particles => particles.SortingLayer = layer);
}
