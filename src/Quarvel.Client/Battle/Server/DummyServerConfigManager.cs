using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

/// The client's own sheets for battles that run inside the game, as they are when it is made.
public sealed class DummyServerConfigManager() : SheetConfigManager(ShortBattle.Shorten(GameSingleton.Instance.Data.Sheets))
{
    private static TutorialManager Tutorial => GameSingleton.Instance.TutorialManager;

    public override int[,]? GetRawMapData(int mapId) => GameSingleton.Instance.MapDatabaseManager.GetCurrentMapData(mapId);
    public override bool IsDoingTutorial() => !Tutorial.TutorialOver;
    public override float GetCastleHpScaleValue(int teamId) => GameSingleton.Instance.GameConfigManager.GetCastleHpScaleValue(teamId);

    /// The first two lessons begin with a full lamp.
    public override int GetDefaultManaValue() =>
        !Tutorial.TutorialOver && Tutorial.BattleCount is 1 or 2 ? manaOutputProfiles[0].maxMana : base.GetDefaultManaValue();
}
