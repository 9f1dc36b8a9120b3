namespace Quarvel.Client.App;

/// <summary>An effect at a moment of the opening.</summary>
public sealed record EffectTimeLine(int effectID, float effectTimeLine);

/// <summary>Seconds from the start at which a pack opens, the screen flashes and all is done.</summary>
public sealed record CardPackTimelineConfigData(CardPackType type, float openPackTimeLine, float whiteFlashScreenTimeLine, float openPackDoneTimeLine, List<EffectTimeLine> listEffectTimeLine);

public sealed class CardPackTimelineConfig
{
    /// <summary>Better packs take a little longer to open.</summary>
    public List<CardPackTimelineConfigData> dataConfigs = [.. Enum.GetValues<CardPackType>().Select(type =>
    {
        var suspense = type >= CardPackType.MagicalPack ? 0.4f : 0;
        return new CardPackTimelineConfigData(type, 0.6f + suspense, 0.9f + suspense, 1.2f + suspense, []);
    })];
}
