namespace Quarvel.Client.Cards;

/// One number of a card, as it is written on its drawer.
public sealed record CardStat(Sprite? Icon, string Title, string Value)
{
    /// What the next level adds.
    public string Gain { get; init; } = "";

    /// A second value with a clock before it.
    public string Time { get; init; } = "";

    /// Somebody who comes along, with numbers of his own.
    public CardConfigData? Companion { get; init; }

    /// At which level he comes.
    public int CompanionLevel { get; init; }
}
