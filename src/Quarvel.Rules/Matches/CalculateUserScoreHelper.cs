using System.Numerics;

namespace Quarvel.Rules;

public enum BattleResult
{
    Win,
    Lose,
    Draw,
}

/// How strong a player counts when opponents are looked for.
/// The last five results live in five bits, the newest on top; a set bit is a lost battle.
public sealed class CalculateUserScoreHelper(BaseServerConfigManager configManager)
{
    private const int numOfSavedResult = 5;
    private const int NewestLost = 1 << (numOfSavedResult - 1);

    /// Where everybody begins: with opponents who leave him time.
    public const int AllLost = (1 << numOfSavedResult) - 1;

    private const int TrophiesOfBeginners = 150;

    private readonly ConstantSearchValueHelper constantConfig = configManager.GetConstantsConfigData();

    public void UpdateWinLoseState(BattleResult battleResult, ref int winLoseState, int curTrophy)
    {
        if (curTrophy < TrophiesOfBeginners)
            winLoseState = AllLost;
        else if (battleResult == BattleResult.Win)
            winLoseState >>= 1;
        else if (battleResult == BattleResult.Lose)
            winLoseState = NewestLost + (winLoseState >> 1);
    }

    public float GetScore(int winLoseState, DeckData deck, int curTrophy) =>
        constantConfig.Winloseratescore[GetWinCountInLast5Battle(winLoseState)] * constantConfig.Winloserateweight
        + curTrophy * constantConfig.Trophyweight
        + GetDeckPower(deck) * constantConfig.Deckpowerweight;

    public float GetDeckPower(DeckData deck)
    {
        var rarityScore = constantConfig.Rarityscore;
        var power = rarityScore[(int)Rarity.Hero] * deck.heroData!.cardLevel;
        foreach (var card in deck.cardDatas)
            if (configManager.GetCardConfigData(card.cardId) is { } row)
                power += rarityScore[(int)row.RARITY] * card.cardLevel;
        return power;
    }

    public static BattleResult GetLastBattleResult(int state) => (state & NewestLost) != 0 ? BattleResult.Lose : BattleResult.Win;

    public static int GetWinCountInLast5Battle(int state) => numOfSavedResult - BitOperations.PopCount((uint)(state & AllLost));

    /// Won battles in a row, up to five.
    public static int GetWinStreak(int state)
    {
        state &= AllLost;
        return state == 0 ? numOfSavedResult : numOfSavedResult - 1 - BitOperations.Log2((uint)state);
    }
}
