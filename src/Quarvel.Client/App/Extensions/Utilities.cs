namespace Quarvel.Client.App;

public static class Utilities
{
    /// Adds the component class of that name; data name some of them.
    public static Component? CreateComponent(SceneObject owner, string componentName) => owner.Add(componentName);

    /// An object of the class with that name; a name that no class has gives the usual one.
    public static T? CreateCustomScript<T>(string scriptName) where T : class, new() =>
        typeof(T).Assembly.GetTypes().FirstOrDefault(type => type.Name == scriptName) is { } found ? Activator.CreateInstance(found) as T : new T();

    public static T? LoadDataAsset<T>(string filePath) where T : class => Resources.Load<T>(filePath);
}
