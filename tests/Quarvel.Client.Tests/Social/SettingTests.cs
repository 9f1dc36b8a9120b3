/*
 * Tries the settings, name and rating popups by calling their handlers or by playing presses and
 * keys. The name tests listen for ChangeNameData, the request that would go to the server, and for
 * the complaint or the missing gems that should come in its place. Where needConfirmPopup is
 * switched off, a valid name is sent at once without a further question. Each test case has its
 * own GameRun, which Dispose ends.
 */
using Quarvel.Engine;

namespace Quarvel.Client.Tests;

public sealed class SettingTests : IDisposable
{
    private readonly GameRun _run = new();

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Switches_are_stored_and_shown()
    {
        PopupManager.Instance.ShowPopup(PopupType.SettingPopup);
        _run.Seconds(0.5f);
        var popup = GameLoop.Find<SettingPopup>()!;
        Assert.True(popup.soundSettingGroup.music.lever!.IsOn);
        // The lever is moved directly, so its own change must reach the stored setting. The button
        // below goes the other way and has to change both the setting and the lever.
        popup.soundSettingGroup.music.lever.IsOn = false;
        Assert.False(_run.Game.ReadWriteDataSetting.GetMusicSetting());
        popup.soundSettingGroup.ButtonMusic_OnClick();
        Assert.True(_run.Game.ReadWriteDataSetting.GetMusicSetting());
        Assert.True(popup.soundSettingGroup.music.lever.IsOn);
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void The_terms_are_read_where_their_address_leads()
    {
        PopupManager.Instance.ShowPopup(PopupType.SettingPopup);
        _run.Seconds(0.5f);
        var sign = GameLoop.Find<SettingPopup>()!.Owner.Find("TermsButton", true)!.Get<Button>()!;
        // No browser opens this one, but the game tries.
        GameLinks.Addresses["terms"] = "nowhere";
        sign.Click();
        // An address that can't be opened leaves one error that names it, and the game doesn't
        // show its own paper instead.
        Assert.Contains("nowhere", Assert.Single(_run.Errors));
        Assert.Null(GameLoop.Find<PaperPopup>());
        GameLinks.Addresses["terms"] = "";
        _run.Seconds(0.5f);
        sign.Click();
        Assert.NotNull(GameLoop.Find<PaperPopup>());
    }

    /// <summary>
    /// Two letters and fourteen get the same complaint, as both break the length rule, while three
    /// are enough. A space and a tag have complaints of their own.
    /// </summary>
    [Theory]
    [InlineData("Al", "TITLE_CHANGE_NAME_ERROR")]
    [InlineData("A b", "TITLE_CHANGE_NAME_ERROR_1")]
    [InlineData("Fourteen-chars", "TITLE_CHANGE_NAME_ERROR")]
    [InlineData("<b>Ada", "TITLE_CHANGE_NAME_ERROR_2")]
    [InlineData("Ada", null)]
    public void A_name_fits_the_sign_or_the_sign_says_why(string name, string? complaint)
    {
        var sent = GameRun.Listen<ChangeNameData>();
        PopupManager.Instance.ShowChangeNamePopup();
        var popup = GameLoop.Find<ChangeNamePopup>()!;
        popup.needConfirmPopup = false;
        // The field's own limit is lifted so that the fourteen characters reach the check uncut.
        popup.inputField.Limit = 0;
        popup.inputField.Text = name;
        popup.ButtonChangeNameOnClick();
        // A refused name must send nothing, so the complaint alone doesn't satisfy the test.
        Assert.Equal(complaint is null ? [new(name, true)] : [], sent);
        if (complaint is not null) Assert.Equal(Ui.Local(complaint), popup.warning.text);
    }

    [Fact]
    public void A_complaint_goes_with_the_fault_and_Enter_confirms()
    {
        var sent = GameRun.Listen<ChangeNameData>();
        PopupManager.Instance.ShowChangeNamePopup();
        var popup = GameLoop.Find<ChangeNamePopup>()!;
        popup.needConfirmPopup = false;
        _run.Play("wait 1\ntype \"A b\"\nkey Enter");
        Assert.True(popup.warning.Owner.ActiveSelf);
        // Two Backspaces turn "A b" into "A", and "da" makes it "Ada". The warning must go while
        // typing, before Enter is pressed again.
        _run.Play("key Backspace\nkey Backspace\ntype \"da\"");
        Assert.False(popup.warning.Owner.ActiveSelf);
        _run.Play("key Enter");
        // Enter was pressed twice, but the first time the name had a space in it, so one request
        // is expected.
        Assert.Equal([new("Ada", true)], sent);
    }

    [Fact]
    public void Who_taps_on_a_refused_name_writes_it_anew()
    {
        var sent = GameRun.Listen<ChangeNameData>();
        PopupManager.Instance.ShowChangeNamePopup();
        GameLoop.Find<ChangeNamePopup>()!.needConfirmPopup = false;
        // The space gets the first name refused. The tap on the field must then clear it for the
        // new text, because "Ada" added to the end would keep the space and be refused again.
        _run.Play("wait 1\ntype \"Anna Bee\"\nkey Enter\nwait 1\npress ChangeNamePopup/Name\ntype \"Ada\"\nkey Enter");
        Assert.Equal([new("Ada", true)], sent);
    }

    [Fact]
    public void A_name_that_costs_more_than_one_has_is_not_sent()
    {
        (Player.Account, Player.Me.gem) = (new(ChangedNames: 2), _run.Config.GetChangeNameCost() - 1);
        // The player is one gem short of the cost, so the refusal has to come from the price and
        // not from the name, which is valid.
        var (sent, missing) = (GameRun.Listen<ChangeNameData>(), GameRun.Listen<NotEnoughResourceEvent>());
        PopupManager.Instance.ShowChangeNamePopup();
        var popup = GameLoop.Find<ChangeNamePopup>()!;
        popup.needConfirmPopup = false;
        popup.inputField.Text = "Morvane";
        popup.ButtonChangeNameOnClick();
        Assert.Empty(sent);
        Assert.Single(missing);
        // Now the gems equal the cost exactly, and that must be enough. The same popup is used
        // again, so the refusal may not have closed or blocked it.
        Player.Me.gem++;
        popup.ButtonChangeNameOnClick();
        Assert.Single(sent);
    }

    [Fact]
    public void Who_keeps_his_name_pays_nothing()
    {
        (Player.Account, Player.Me.gem, Player.Me.username) = (new(ChangedNames: 2), 0, "Morvane");
        var (sent, missing) = (GameRun.Listen<ChangeNameData>(), GameRun.Listen<NotEnoughResourceEvent>());
        PopupManager.Instance.ShowChangeNamePopup();
        var popup = GameLoop.Find<ChangeNamePopup>()!;
        popup.inputField.Text = "Morvane";
        popup.ButtonChangeNameOnClick();
        Assert.Empty(sent);
        // With no gems at all, a price check made before the comparison of names would report
        // missing gems here.
        Assert.Empty(missing);
        // The closing may still be running or already be over, and both count.
        Assert.True(popup.IsClosing || !popup.IsOpen);
    }

    [Fact]
    public void Few_stars_lead_to_a_letter_and_then_to_the_question_for_an_address()
    {
        var reports = GameRun.Listen<GameAnalyticsData>();
        PopupManager.Spawn<RateGamePopup>(PopupManager.Templates.RateGamePopup)!.Init(BasePopupType.Overlay);
        _run.Seconds(0.5f);
        _run.Play("press Star2\nwait for Sheet\npress Sheet/Field\ntype \"More geese\"\npress SendButton\nwait for ConfirmEmailPopup");
        // Other events may be reported on the way, so the test looks for this one among them and
        // doesn't count.
        Assert.Contains(reports, report => report.gameAnalyticsEvent == GameAnalyticsEvent.social_rate_send_feedback);
        Assert.Empty(_run.Errors);
    }
}
