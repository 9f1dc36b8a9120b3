using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A street lamp burns in the colour of whoever holds it.
public sealed class ManaSpringAnimationControllerV2 : BaseCharacterAnimationControllerV2
{
    /// `teamOwn`: For each team whether it holds the lamp.
    public string GetAnimationName(bool[] teamOwn)
    {
        var owner = Array.IndexOf(teamOwn, true);
        if (owner < 0) return "Neutral";
        if (teamOwn.Count(owns => owns) > 1) return "Dual";
        return GameSingleton.Instance.IsMyTeam(owner) ? "Blue" : "Red";
    }
}
