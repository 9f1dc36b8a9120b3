namespace Quarvel.Simulation;

/// The kind of a packed message; the last snapshot of a battle says how it ended.
public enum DataType
{
    InputData = 0,
    SnapIngame = 1,
    SnapZeroWin = 2,
    SnapZeroLose = 3,
    SnapDraw = 4,
}
