/*
 * Declares what a tutorial battle's pack holds: card ids and card values in two arrays, plus gold,
 * gems and a pack type.
 */
namespace Quarvel.Simulation;

public sealed class TutorialCardPackConfig : ConfigSheet<TutorialCardPackConfigData>;

public sealed class TutorialCardPackConfigData
{
    /// The tutorial battle's index.
    public int Id { get; set; }
    public int[] Cardid { get; set; } = [];
    public int[] Cardvalue { get; set; } = [];
    public int Goldvalue { get; set; }
    public int Gemvalue { get; set; }
    public CardPackType CARDPACKTYPE { get; set; }
}
