/*
 * Tests how sheets sent by a server replace the built-in configuration, when they are used again
 * at a later start and when they are refused. Most tests open a GameRun, pass sheets through Send
 * or a server answer, and read the result back from the config manager. A start is imitated by
 * calling Init. Kept sheets come back in these tests once the ClientVersion preference equals the
 * running version, so that preference has to be set before Init.
 */
using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public class ConfigTests
{
    /// <summary>
    /// Parts are compared as numbers: in 1.10.0 against 1.9.9 the 10 beats the 9, though as text it
    /// would lose. Missing parts count as zero, so 1.0 equals 1.0.0.
    /// </summary>
    [Theory]
    [InlineData("2.0", "1.2.10", 1)]
    [InlineData("1.10.0", "1.9.9", 1)]
    [InlineData("1.0", "1.0.0", 0)]
    [InlineData("0", "1.0.0", -1)]
    public void Versions_are_compared_part_by_part(string a, string b, int order) => Assert.Equal(order, VersionText.Compare(a, b));

    [Fact]
    public void The_servers_cards_replace_the_built_in_ones_and_come_back_at_the_next_start()
    {
        using var run = new GameRun();
        var cards = Cards(run);
        // The clone keeps the edit away from the card in use, so that only sending can bring the 9
        // into the config.
        var changed = Cloner.DeepClone(cards[0])!;
        changed.Manacost = 9;
        var spells = run.Config.SkillSpellConfig;

        // The cards go out reversed with the first one last, so the order found below can't simply
        // be that of sending.
        Send(run, cards: [.. cards.Skip(1).Reverse(), changed]);

        Assert.Equal(cards.Select(card => card.Index), run.Config.CardConfig.Select(card => card.Index));
        Assert.Equal(9, run.Config.CardConfig[0].Manacost);
        // Send passed null for this sheet, which leaves the present one in place.
        Assert.Equal(spells.Length, run.Config.SkillSpellConfig.Length);

        var nextStart = new GameConfigManager();
        nextStart.Init();
        Assert.NotEqual(9, nextStart.CardConfig[0].Manacost);

        // Sent once more, so that the second start doesn't depend on what the first Init left
        // behind.
        Send(run, cards: [.. cards.Skip(1), changed]);
        Preferences.SetString(PlayerPrefKey.ClientVersion, Device.AppVersion);
        nextStart.Init();
        Assert.Equal(9, nextStart.CardConfig[0].Manacost);
    }

    [Fact]
    public void What_a_server_sent_once_hides_no_card_that_was_added_since()
    {
        using var run = new GameRun();
        Preferences.SetString(PlayerPrefKey.ClientVersion, Device.AppVersion);
        var cards = Cards(run);
        // The last card is left out, which plays the part of a card added after the server's sheet
        // was made.
        run.Config.OnGetDataFromServer(cards[..^1], null, null, null, null, null, null, version: 7);
        run.Config.Init();
        Assert.Equal((cards.Count - 1, 7), (run.Config.CardConfig.Length, run.Config.Version));

        var kept = SaveFiles.Load<ConfigsDatabase>("ConfigsDatabase")!;
        // With another value here the kept sheets no longer fit the built-in ones, and Init falls
        // back to those: all cards are there and the version is 0.
        kept.besideSheets = "those of yesterday";
        SaveFiles.Save("ConfigsDatabase", kept);
        run.Config.Init();

        Assert.Equal((cards.Count, 0), (run.Config.CardConfig.Length, run.Config.Version));
    }

    [Fact]
    public void After_the_server_sent_a_sheet_everybody_tells_the_same()
    {
        using var run = new GameRun();
        var cards = Cards(run);
        var before = GameSingleton.Instance.CardManager.GetCardConfigData(cards[20].Id)!.Manacost;
        // Cards returned a new list, so this replaces the entry there and not in the config.
        cards[20] = Cloner.DeepClone(cards[20])!;
        cards[20].Manacost = before + 1;

        Send(run, cards);

        Assert.Equal(before + 1, GameSingleton.Instance.CardManager.GetCardConfigData(cards[20].Id)!.Manacost);
        // The dummy server's manager is created only after the sending, so it too has to take up
        // the sent sheet.
        Assert.Equal(before + 1, new DummyServerConfigManager().GetCardConfigData(cards[20].Id)!.Manacost);
    }

    [Fact]
    public void The_server_can_withdraw_all_offers()
    {
        using var run = new GameRun();
        Assert.NotEmpty(run.Config.GetAllOfferConfig());

        Send(run);
        // Null offers mean that nothing was sent and change nothing; an empty list withdraws them
        // all.
        Assert.NotEmpty(run.Config.GetAllOfferConfig());
        Send(run, offers: []);
        Assert.Empty(run.Config.GetAllOfferConfig());
    }

    [Fact]
    public void Sheets_that_would_break_the_game_are_refused()
    {
        using var run = new GameRun();
        var (cards, mana) = (Cards(run).Count, run.Config.GetManaOutputProfile(0).maxMana);

        // Unlike offers, cards may not be empty, and the constants are refused as soon as the
        // first row is missing.
        Send(run, cards: []);
        Send(run, constants: [.. run.Config.ConstantConfigData.Skip(1)]);

        Assert.Equal(cards, run.Config.CardConfig.Length);
        Assert.Equal(mana, run.Config.GetManaOutputProfile(0).maxMana);
        Preferences.SetString(PlayerPrefKey.ClientVersion, Device.AppVersion);
        // The matching version would let kept sheets in, so this shows that the refused ones
        // weren't kept either.
        run.Config.Init();
        Assert.Equal(cards, run.Config.CardConfig.Length);
    }

    [Fact]
    public void Refused_sheets_are_fetched_again_at_the_next_start()
    {
        using var run = new GameRun();
        var line = new OwnLine(server => new LoginConnector(server));
        var sheets = new Parameters { [ParameterCode.BotData] = Array.Empty<string>(), [ParameterCode.BotDataSize] = Array.Empty<int>() };
        // Each of these sheets arrives as valid JSON without a single row, so the refusal comes
        // from the content and not from parsing.
        foreach (var sheet in new[]
        {
            ParameterCode.ConfigCards, ParameterCode.ConfigSkill, ParameterCode.ConfigConstant, ParameterCode.ConfigSkillSpell, ParameterCode.ConfigCharacterArt,
            ParameterCode.DeployRuleData, ParameterCode.OperationConfig, ParameterCode.QuestConfig, ParameterCode.MapData,
        }) sheets[sheet] = "[]";

        line.Answer(OperationsCode.Config, sheets);
        run.Until(() => run.Errors.Count > 0);
        run.Frames(2);

        Assert.Contains("These sheets cannot be used", run.Errors[0]);
        Assert.False(ServerLine.Now.HasCurrentSheets);
    }

    [Fact]
    public void The_last_mana_profile_lasts_through_the_burndown()
    {
        using var run = new GameRun();
        Assert.Same(run.Config.GetManaOutputProfile((int)GamePhases.LateGame), run.Config.GetManaOutputProfile((int)GamePhases.EndGame));
    }

    private static List<CardConfigData> Cards(GameRun run) => [.. run.Config.CardConfig];

    /// <summary>
    /// Whatever isn't named is passed as null, which OnGetDataFromServer takes as not sent.
    /// </summary>
    private static void Send(GameRun run, List<CardConfigData>? cards = null, List<ConstantConfigV2Data>? constants = null, List<OperationConfigData>? offers = null) =>
        run.Config.OnGetDataFromServer(cards, null, constants, null, null, null, offers);
}
