namespace Quarvel.Server;

internal sealed class BattleHistory
{
    public int Trophies { get; set; }
    public int MaxTrophies { get; set; }
    public int Arena { get; set; } = 1;
    public int Wins { get; set; }
    public int Losses { get; set; }
    public int Retreats { get; set; }
    public int TutorialWins { get; set; }

    /// Battles by gameplay mode.
    public int[] Played { get; set; } = new int[5];

    /// The last five results as bits; the rules read them.
    public int LastResults { get; set; } = CalculateUserScoreHelper.AllLost;

    /// Ids of the last opponents.
    public List<string> Met { get; set; } = [];

    /// How good a newcomer's next opponent is; the rules count it.
    public int Step { get; set; }

    public TimeSpan PlayTime { get; set; }

    /// The battle that the player is in, or "".
    public string Table { get; set; } = "";

    /// When he last looked for an opponent.
    public DateTime Sought { get; set; }

    /// When he last didn't come to a table that was laid for him.
    public DateTime Missed { get; set; }

    /// The last one, until its player asks for something: before that he may not have heard of its end.
    public BattleEnd? Unheard { get; set; }

    /// The last battles that were counted, so that none counts twice.
    public List<string> Counted { get; set; } = [];
}
