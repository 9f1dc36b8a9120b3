namespace Quarvel.Engine;

/// On a static class with a `Build` method that makes the object which is found under this path.
/// A path that ends in * covers all that begin like it; `Build` then takes the rest as a text, and may give null.
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path => path;
}
