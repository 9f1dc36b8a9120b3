using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

public static class CastleStrength
{
    extension(GameConfigManager config)
    {
        /// <summary>New players meet weaker castles.</summary>
        public float GetCastleHpScaleValue(int teamId)
        {
            var tutorial = GameSingleton.Instance.TutorialManager;
            return tutorial.TutorialOver || BattleSetup.Now.GameMode == GameMode.PlayWithFriend ? 1 : tutorial.GetCastleHpScaleValue(teamId);
        }
    }
}
