namespace Quarvel.Client.App;

/// An effect at a moment of the opening.
public sealed record EffectTimeLine(int effectID, float effectTimeLine);

/// Seconds from the start at which a pack opens, the screen flashes and all is done.
public sealed record CardPackTimelineConfigData(CardPackType type, float openPackTimeLine, float whiteFlashScreenTimeLine, float openPackDoneTimeLine, List<EffectTimeLine> listEffectTimeLine);

public sealed class CardPackTimelineConfig
{
    /// Better packs take a little longer to open.
    public List<CardPackTimelineConfigData> dataConfigs = [.. Enum.GetValues<CardPackType>().Select(type =>
    {
        var suspense = type >= CardPackType.MagicalPack ? 0.4f : 0;
        return new CardPackTimelineConfigData(type, 0.6f + suspense, 0.9f + suspense, 1.2f + suspense, []);
    })];
}
