namespace Quarvel.Engine;

/// <summary>On a static class with a <c>Build</c> method that makes the object which is found under this path.
/// A path that ends in * covers all that begin like it; <c>Build</c> then takes the rest as a text, and may give null.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path => path;
}
