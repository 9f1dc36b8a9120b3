/*
 * Scales castle health by 1 after the tutorial or against a friend, and otherwise by what the
 * tutorial sets for that team.
 */
using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

public static class CastleStrength
{
    extension(GameConfigManager config)
    {
        /// New players meet weaker castles.
        public float GetCastleHpScaleValue(int teamId)
        {
            var tutorial = GameSingleton.Instance.TutorialManager;
            return tutorial.TutorialOver || BattleSetup.Now.GameMode == GameMode.PlayWithFriend ? 1 : tutorial.GetCastleHpScaleValue(teamId);
        }
    }
}
