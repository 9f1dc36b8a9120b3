namespace Quarvel.Client.App;

/// <summary>Something that the start-up waits for has come.</summary>
public readonly record struct ConditionPassEvent(EConditions conditionId, bool isPassed);
