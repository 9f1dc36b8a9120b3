namespace Quarvel.Client.App;

/// Something that the start-up waits for has come.
public readonly record struct ConditionPassEvent(EConditions conditionId, bool isPassed);
