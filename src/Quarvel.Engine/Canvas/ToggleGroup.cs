namespace Quarvel.Engine;

/// Toggles of which only one is on: tabs, choices.
public sealed class ToggleGroup : Component
{
    public Toggle? Chosen
    {
        get
        {
            foreach (var member in Members)
                if (member.IsOn) return member;
            return null;
        }
    }

    internal List<Toggle> Members { get; } = [];

    /// The others hear that they are off before the chosen one hears that it is on.
    internal void Choose(Toggle chosen, bool quietly = false)
    {
        foreach (var member in Members.ToArray())
            if (member != chosen && member.IsOn) member.TurnOff(quietly);
    }
}
