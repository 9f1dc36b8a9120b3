namespace Quarvel.Simulation;

/// The simulator's way to its players. Receivers keep the arrays.
public interface DataTransfer
{
    void SendData(int[] data);
    /// A packed input on its way in: decode it and hand it to `BattleSimulator.OnGetUserInput`.
    void OnReciveData(int[] data);
    void SendDataGameover(int[] data);
    /// Comes before the last snapshot of a fallen castle, and alone when the time is over.
    void OnEndGame();
    void SendChat(int idChat, int teamId);
}
