namespace Quarvel.Simulation;

/// How a battle ended; nobody has won a draw.
public sealed record BattleOutcome(int? WinnerTeam, int Frames, int[] LastSnapshot)
{
    public static BattleOutcome Read(int[] lastSnapshot, int frames) => new(
        DataPacker.GetTypeOfData(lastSnapshot[0]) switch
        {
            DataType.SnapZeroWin => 0,
            DataType.SnapZeroLose => 1,
            _ => null,
        },
        frames,
        lastSnapshot);
}
