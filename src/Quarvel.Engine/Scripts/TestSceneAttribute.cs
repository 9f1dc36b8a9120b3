namespace Quarvel.Engine;

/// <summary>A scene for looking at things, opened by <c>./play --scene NAME</c>. Stands on a component that fills it, or on a static class with a <c>Build</c> method.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TestSceneAttribute(string name) : Attribute
{
    public string Name => name;
}
