using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Online;

public sealed partial class LoginConnector
{
    private int serverConfigVersion;

    private static GameSingleton Game => GameSingleton.Instance;

    private void CheckVersions(Message answer)
    {
        var (client, server, oldestClient) = (Device.AppVersion, answer.Text(ParameterCode.ConfigVersion), answer.Text(ParameterCode.AndroidVersion));
        ServerLine.Now.Version = int.TryParse(server.Replace(".", ""), out var number) ? number : 0;
        LogMessage.Log($"clientVersion: {client} serverVersion: {server}");
        if (!GameConfigDatabase.Instance.GameConfigDatabaseRef.platformData.devBranch && VersionText.Compare(client, oldestClient) < 0)
            timing.Run(AfterLesson(() => AskToUpdate(client, oldestClient)));
        else
            PlatformServicesProvider.Instance.LoginConditionPass(LoginCondition.LastestClientVersion);
        if (VersionText.Compare(client, server) < 0)
        {
            LogMessage.LogError("The config version on the server is newer than the client, update the client to get the newest config!");
            return;
        }

        serverConfigVersion = answer.Int(ParameterCode.ConfigVersionCounter);
        var isSameClient = VersionText.Compare(Preferences.GetString(PlayerPrefKey.ClientVersion, "0"), client) >= 0;
        ServerLine.Now.HasCurrentSheets = isSameClient && Game.GameConfigManager.Version == serverConfigVersion;
        if (ServerLine.Now.HasCurrentSheets) return;
        Server.State = ConnectorStateEnum.GetConfig;
        Send(OperationsCode.Config);
    }

    /// He can't be let in before.
    private void AskToUpdate(string client, string oldestClient)
    {
        Server.Close();
        PopupManager.Instance.ShowForceUpdatePopup($"{Ui.Local("CONTENT_UPDATE_0", client)}\n{Ui.Local("CONTENT_UPDATE_1", oldestClient)}");
    }

    /// Who needs no server now hears of it when he does.
    private static IEnumerator AfterLesson(Action tell)
    {
        while (BattleSetup.NeedsNoLine) yield return null;
        tell();
    }

    /// They are remembered as current only when all of them could be used: otherwise the next start fetches them again.
    private IEnumerator TakeSheets(Message answer)
    {
        var reading = Task.Run(() => new SentSheets(answer));
        yield return Wait.Until(() => reading.IsCompleted);
        var sheets = reading.Result;
        SaveBots(answer.Texts(ParameterCode.BotData), answer.Ints(ParameterCode.BotDataSize));
        Game.MapDatabaseManager.SaveMapDataFromServer(serverConfigVersion, sheets.Maps);
        // The last to be kept: their number says that everything is here.
        if (!Game.GameConfigManager.OnGetDataFromServer(
            sheets.Cards, sheets.Skills, sheets.Constants, sheets.SkillValues, sheets.Art, sheets.DeployRules, sheets.Operations, sheets.Quests, serverConfigVersion)) yield break;
        Preferences.SetString(PlayerPrefKey.ClientVersion, Device.AppVersion);
        ServerLine.Now.HasCurrentSheets = true;
        LogMessage.Log("The server's sheets are in use");
    }

    /// Each profile came in as many pieces as its size says.
    private static void SaveBots(string[] pieces, int[] sizes)
    {
        var next = 0;
        for (var i = 0; i < sizes.Length; next += sizes[i++])
            SaveFiles.Save($"TutBot{i + 1}.data", string.Concat(pieces.Skip(next).Take(sizes[i])));
    }

    private void OnMaintenance(Message news)
    {
        Server.timeMaintenance = news.Int(ParameterCode.TimeMaintenance);
        if (Server.timeMaintenance >= 1)
        {
            Toast.Warn("MESSAGE_MAINTENANCE", Server.timeMaintenance);
            return;
        }
        timing.Run(AfterLesson(() =>
        {
            MessageBus.Publish(new ClearAllPopups());
            Server.isUnderMaintenace = true;
            PopupManager.Instance.ShowMaintainPopup(GameTime.Translate(news.Text(ParameterCode.DurationMaintenance)));
        }));
    }
}
