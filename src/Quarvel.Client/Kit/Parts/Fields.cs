using System.Linq.Expressions;
using System.Reflection;

namespace Quarvel.Client.Kit;

internal static class Fields
{
    /// Puts a part into the field through which its screen fills it.
    public static void Keep<T, TPart>(this T screen, Expression<Func<T, TPart?>> field, TPart part)
    {
        var member = ((MemberExpression)field.Body).Member;
        if (member is FieldInfo plain) plain.SetValue(screen, part);
        else ((PropertyInfo)member).SetValue(screen, part);
    }
}
