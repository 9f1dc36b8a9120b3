namespace Quarvel.Engine;

/// A scene for looking at things, opened by `./play --scene NAME`. Stands on a component that fills it, or on a static class with a `Build` method.
[AttributeUsage(AttributeTargets.Class)]
public sealed class TestSceneAttribute(string name) : Attribute
{
    public string Name => name;
}
