/*
 * Counts a lesson won by the device's own report, with its reward and trophies, and ignores other
 * results without an answer.
 */
namespace Quarvel.Server;

/// The device played a lesson; only the first three victories count.
internal sealed class GameOverTutorial : IOperation
{
    public void Run(Player player, Message request)
    {
        var battles = player.Record.Battles;
        if ((DataType)request.Int(ParameterCode.Result) != DataType.SnapZeroWin || battles.TutorialWins >= Player.LessonPacks)
            return;
        // Taken before the count rises, so the first victory asks for reward 0.
        var reward = player.TakeWinReward(battles.TutorialWins);
        battles.TutorialWins++;
        battles.Wins++;
        player.TellWinReward(reward);
        player.ChangeTrophies(TrophyRules.Lesson);
    }
}
