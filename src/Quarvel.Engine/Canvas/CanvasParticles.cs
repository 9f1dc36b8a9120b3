namespace Quarvel.Engine;

/// Draws an effect in its place among the pictures of a canvas, so that masks cut it and groups fade it.
internal sealed class CanvasParticles : Graphic
{
    public CanvasParticles() => BlocksTouches = false;

    public override void Draw(Painter painter, Color tint) => Get<ParticleEffect>()?.Draw(painter, tint);
}
