using System.Numerics;
using Microsoft.Xna.Framework.Graphics;

namespace Quarvel.Engine;

internal record struct Vertex(Vector2 At, uint Color, Vector2 Texel) : IVertexType
{
    private static readonly VertexDeclaration Layout = new(
        new VertexElement(0, VertexElementFormat.Vector2, VertexElementUsage.Position, 0),
        new VertexElement(8, VertexElementFormat.Color, VertexElementUsage.Color, 0),
        new VertexElement(12, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0));

    readonly VertexDeclaration IVertexType.VertexDeclaration => Layout;
}
