namespace Quarvel.Client.App;

/// The start-up is to wait for one thing more.
public readonly record struct AddConditionEvent(EConditions conditionId);
