namespace Quarvel.Client.App;

/// An effect at a moment of the opening.
public sealed record EffectTimeLine(int effectID, float effectTimeLine);

/// Seconds from the start at which a pack opens, the screen flashes (0 for never) and the first card comes.
public sealed record CardPackTimelineConfigData(CardPackType type, float openPackTimeLine = 1, float whiteFlashScreenTimeLine = 1.2f, float openPackDoneTimeLine = 1.7f)
{
    public List<EffectTimeLine> listEffectTimeLine { get; init; } = [];
}

public sealed class CardPackTimelineConfig
{
    public List<CardPackTimelineConfigData> dataConfigs = [.. Enum.GetValues<CardPackType>().Select(type => new CardPackTimelineConfigData(type))];
}
