using System.Diagnostics.CodeAnalysis;

namespace Quarvel.Engine;

/// A destroyed object is as good as none; ask these before using one that you kept.
public static class Life
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDestroyed: false };
    public static bool Exists([NotNullWhen(true)] this Component? part) => part is { IsDestroyed: false, Owner.IsDestroyed: false };

    /// Null when it is destroyed, so that ?. and ?? can follow.
    public static SceneObject? OrNull(this SceneObject? thing) => thing.Exists() ? thing : null;
    public static T? OrNull<T>(this T? part) where T : Component => part.Exists() ? part : null;
}
