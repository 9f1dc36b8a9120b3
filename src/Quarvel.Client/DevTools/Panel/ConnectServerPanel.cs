/*
 * Fills the panel's server page with an address field, buttons for known servers, a switch for own
 * sheets and a text about the state. TestConfigMono calls Build once, and OnEnabled refreshes the
 * values whenever the page appears. The server buttons merely fill the field; Connect checks the
 * address, stores it and moves the game.
 */
using System.Text.Json;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.DevTools;

/// Which server the game plays on, and what no screen tells. The known servers stand in data/servers.json.
internal sealed class ConnectServerPanel : Component
{
    private const string Chosen = "SERVERIP";
    private const float RowHeight = 70;

    private TextInput serverIpField = null!;
    private Toggle toggleUseOfflineConfig = null!;
    private Label _state = null!;

    public static void Build(SceneObject page, float height)
    {
        var panel = page.Add<ConnectServerPanel>();
        var y = height - 60;
        panel.serverIpField = page.Field("Address", 250, y, 340, 60);
        (panel.serverIpField.Limit, panel.serverIpField.BeginsAnew) = (253, true);
        page.Sign("Connect", Meaning.Main, 540, y, 200, 64).Named("Connect").Clicked += panel.Connect;

        // The file has to exist and hold one flat object of names and addresses, or building the
        // panel ends with an exception.
        var known = JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(Path.Combine(GameFiles.Root, "servers.json")))!;
        // Without a remote configuration this button empties the field, and Connect then lets the
        // game find a server.
        known["Remote"] = PlatformServicesProvider.Instance.RemoteConfigService?.GetStringValue(RemoteConfigKeys.KEY_IP_SERVER) ?? "";
        foreach (var (i, (name, address)) in known.Index())
            page.Sign(name.Replace(" ", ""), Meaning.Neutral, 90 + i * 130, y - RowHeight, 124, Ui.SmallSign).Named(name).Clicked += () => panel.serverIpField.Text = address;

        panel.toggleUseOfflineConfig = page.TitledSwitch("Own sheets", 80, y - 2 * RowHeight);
        panel.toggleUseOfflineConfig.Changed += GameSingleton.Instance.GameConfigManager.UseOwnSheets;
        panel._state = page.Text("State", 350, (y - 2.6f * RowHeight) / 2, 620, y - 2.6f * RowHeight, Letters.OnPaper with { Size = 23, Align = TextAlign.Left }, Letters.Ink);
    }

    protected override void OnEnabled()
    {
        // This can run before Build has set the fields, and then there is nothing to fill.
        if (serverIpField is null) return;
        serverIpField.Text = Preferences.GetString(Chosen);
        // Set quietly, so that merely showing the page doesn't call UseOwnSheets.
        toggleUseOfflineConfig.SetQuietly(TestConfig.Instance.UseOwnSheets);
        _state.Text = TestState.Describe();
    }

    /// Without an address the game asks for one.
    private void Connect()
    {
        var address = serverIpField.Text.Trim();
        // Empty is allowed and means no fixed server. A text such as "two words" is no host name
        // and stops here, before anything is stored.
        if (address != "" && Uri.CheckHostName(address) == UriHostNameType.Unknown)
        {
            LogMessage.LogError("This is no address: " + address);
            return;
        }
        Preferences.SetString(Chosen, address);
        TestConfigMono.Instance.Close();
        if (address == "") TCPServer.Instance.FindServer();
        else TCPServer.Instance.Move(address);
    }
}
