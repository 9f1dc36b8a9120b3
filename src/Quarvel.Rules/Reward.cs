namespace Quarvel.Rules;

/// Something given to a player: gold, gems, keys, copies of a card, or packs to open.
public readonly record struct Reward(RewardType Type, int Id, int Quantity);
