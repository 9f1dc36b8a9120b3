using System.Numerics;

namespace Quarvel.Client.Battle;

public enum SuggestionType { DeployTroop, Retreat }

/// A hint of the tutorial: play this card here, or call everybody back.
[Game]
public sealed class SuggestionComponents : IComponent
{
    public SuggestionType suggestionType;
    public int cardId;
    public Vector3 deployPosition;
    public bool isRepeat;
}

[Game, Unique]
public sealed class ClearAllSuggestionComponent : IComponent;

[Game, Unique]
public sealed class PauseSuggestSystemComponent : IComponent;
