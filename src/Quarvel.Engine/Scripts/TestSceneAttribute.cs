namespace Quarvel.Engine;

/// <summary>On a component that fills a scene of its own, for looking at things: <c>./play --scene NAME</c>.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TestSceneAttribute(string name) : Attribute
{
    public string Name => name;
}
