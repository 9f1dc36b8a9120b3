/*
 * Keeps the running components and calls each only in the steps that its class overrides.
 * Component.Wake joins a component here and Sleep takes it out. TraitsOf looks up by reflection,
 * once for each class, which steps it overrides and its order; Join uses this to choose the step
 * lists. First starts are kept apart in Newborn until StartNewborn runs.
 */
using System.Reflection;

namespace Quarvel.Engine;

/// The components that take part in frames, by what their classes override.
internal static class Frames
{
    [Flags]
    private enum Steps { None, Fixed = 1, Frame = 2, Late = 4 }

    private static readonly Dictionary<Type, (Steps Steps, int Order)> Traits = [];
    private static readonly PerRun<Members> Own = new(() => new());

    private static List<Component> Newborn => Own.Value.Newborn;
    private static HashSet<Component> All => Own.Value.All;
    private static StepList Fixed => Own.Value.Fixed;
    private static StepList Frame => Own.Value.Frame;
    private static StepList Late => Own.Value.Late;

    public static void Join(Component component)
    {
        var (steps, order) = TraitsOf(component.GetType());
        All.Add(component);
        // One that is switched off and on before its start is listed twice; StartNewborn's test of
        // IsStarted keeps it to one start.
        if (!component.IsStarted) Newborn.Add(component);
        if (steps.HasFlag(Steps.Fixed)) Fixed.Add(component, order);
        if (steps.HasFlag(Steps.Frame)) Frame.Add(component, order);
        if (steps.HasFlag(Steps.Late)) Late.Add(component, order);
    }

    public static void Leave(Component component)
    {
        // Newborn is left as it is: StartNewborn passes over whatever no longer runs.
        All.Remove(component);
        Fixed.Remove(component);
        Frame.Remove(component);
        Late.Remove(component);
    }

    /// Also starts what is born while others start.
    public static void StartNewborn()
    {
        while (Newborn.Count > 0)
        {
            // The sort is stable, so equal orders start as they joined. The list is copied and
            // cleared first, so a component born during a start goes into the next round, even if
            // its order is lower.
            var batch = Newborn.OrderBy(c => TraitsOf(c.GetType()).Order).ToArray();
            Newborn.Clear();
            foreach (var component in batch)
                if (component is { IsStarted: false, IsRunning: true }) component.Start();
        }
    }

    public static void RunFixed() => Fixed.Run();
    public static void RunFrame() => Frame.Run();
    public static void RunLate() => Late.Run();

    public static void Pause(bool paused)
    {
        // Works on a copy, since a callback may switch components on or off and so change the set.
        foreach (var component in All.ToArray()) component.Pause(paused);
    }

    public static void Quit()
    {
        foreach (var component in All.ToArray()) component.Quit();
    }

    /// The first running component of that class or interface.
    public static T? Find<T>() where T : class
    {
        foreach (var component in All)
            if (component is T found) return found;
        return null;
    }

    private static (Steps Steps, int Order) TraitsOf(Type type)
    {
        if (Traits.TryGetValue(type, out var known)) return known;
        // A class that overrides only OnUpdate gets Frame and never enters the other two lists.
        var steps = (Overrides("OnFixedUpdate") ? Steps.Fixed : 0) | (Overrides("OnUpdate") ? Steps.Frame : 0) | (Overrides("OnLateUpdate") ? Steps.Late : 0);
        return Traits[type] = (steps, type.GetCustomAttribute<RunsAttribute>()?.Order ?? 0);

        // Reflection gives the most derived version, so Component as the declaring type means that
        // no class below it overrides the method.
        bool Overrides(string name) =>
            type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)!.DeclaringType != typeof(Component);
    }

    private sealed class Members
    {
        public readonly List<Component> Newborn = [];
        public readonly HashSet<Component> All = [];
        public readonly StepList Fixed = new(c => c.FixedUpdate()), Frame = new(c => c.Update()), Late = new(c => c.LateUpdate());
    }
}
