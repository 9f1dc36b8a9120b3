namespace Quarvel.Engine;

/// Lower numbers are started and updated first; without it a class has 0.
[AttributeUsage(AttributeTargets.Class)]
public sealed class RunsAttribute(int order) : Attribute
{
    public int Order => order;
}
