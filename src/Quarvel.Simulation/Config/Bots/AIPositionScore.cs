namespace Quarvel.Simulation;

public sealed class AIPositionScore : ConfigSheet<AIPositionScoreData>;

public sealed class AIPositionScoreData
{
    public int Index { get; set; }
    /// A card, or a group of cards.
    public int Id { get; set; }
    public string Unittype { get; set; } = "";
    /// Below 0 the card's own priority counts.
    public int Priority { get; set; }
    public AIPlayStyle AIPLAYSTYLE { get; set; }
    /// Neighbouring rows of one option are one position.
    public int Spawnoption { get; set; }
    public AISpawnPosEnum AISPAWNPOSENUM { get; set; }
    public bool Airunittarget { get; set; }
    public bool Groundunittarget { get; set; }
    public bool Buildingunittarget { get; set; }
    public int Posweight { get; set; }
    /// Pairs of x and y.
    public float[] Offsetfrompos { get; set; } = [];
    public int Combobonuswhendeploywith { get; set; }
    public int Combobonus { get; set; }
}
