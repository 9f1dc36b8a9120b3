using System.Numerics;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Social;

/// Behind each window lives somebody who makes music, noise or remarks, and goes to bed when the lamp is put out.
[Template("Prefabs/Popups/SettingPopup")]
internal static class SettingTemplate
{
    private const int Drummer = 2006, BellFounder = 0, Nana = 1037;
    private const float RowHeight = 84, WindowsHeight = 318;

    private static SceneObject Build() => Ui.Popup<SettingPopup>(672)
        .Ribbon("TITLE_SETTING", "Blue")
        .WayOut()
        .Part(WindowsHeight, BuildWindows)
        .Part(RowHeight, (popup, place) =>
        {
            var (row, value) = Choice(place, "NameButton", "TITLE_NAME", "Account");
            var choice = popup.changeNameButton = row.Owner.Add<ChangeNameButton>();
            value.ReadsTags = false;
            choice.currentName = value.Block();
            row.Clicked += choice.OnClick;
        })
        .Part(RowHeight, (popup, place) =>
        {
            var (row, value) = Choice(place, "LanguageButton", "TITLE_LANGUAGE", "Language");
            var choice = popup.changeLanguageButton = row.Owner.Add<ChangeLanguageButton>();
            choice.currentLanguage = value.Block();
            row.Clicked += choice.OnClick;
        })
        .Part(RowHeight, (_, place) =>
        {
            var (row, value) = Choice(place, "RegionButton", "TITLE_REGION", "");
            var choice = row.Owner.Add<ChangeRegionButton>();
            choice.code = value;
            choice.flag = row.Owner.Picture("Stamp", "", 46, RowHeight / 2, new Vector2(70, 54));
            row.Clicked += choice.OnClick;
        })
        .Accounts()
        .Part(66, (_, place) =>
        {
            var half = place.RectTransform.SizeDelta.X / 2;
            place.Sign("TermsButton", Meaning.Neutral, half / 2 - 4, 33, half - 8, 66, "TITLE_TermServices").Clicked += () => ShowPaper(MarketingConfig.LINK_TERMOFSERVICES, "TITLE_TermServices", new PrivacyData().termOfServiceValue);
            place.Sign("PrivacyButton", Meaning.Neutral, half * 1.5f + 4, 33, half - 8, 66, "TITLE_Privacy").Clicked += () => ShowPaper(MarketingConfig.LINK_PRIVACY, "TITLE_Privacy", new PrivacyData().privacyValue);
        })
        .Part(60, (popup, place) =>
        {
            var wide = place.RectTransform.SizeDelta.X;
            popup.setVersion = place.Text("Versions", (wide - 80) / 2, 30, wide - 80, 60, Letters.OnPaper with { Size = 20, Align = TextAlign.Left }, Letters.Faint).Block();
            place.Mark("CopyButton", "Copy", wide - 30, 30).Clicked += popup.CopyUserId;
        })
        .Done();

    /// The one on the web, where there is one.
    private static void ShowPaper(string address, string titleKey, string[] paragraphs)
    {
        if (address != "") Device.OpenLink(address);
        else PopupManager.Instance.ShowPaper(titleKey, paragraphs);
    }

    /// Only where there are any.
    private static PopupBuilder<SettingPopup> Accounts(this PopupBuilder<SettingPopup> settings) => PlatformServicesProvider.Instance.gameLogin is not { HasAccountsElsewhere: true } ? settings : settings.Part(66, (popup, place) =>
    {
        var (group, half) = (popup.loginGroup, place.RectTransform.SizeDelta.X / 2);
        group.loginGamesService = Account("GamesAccountButton", half / 2 - 4, "TITLE_GAMES_ACCOUNT", group.LoginGamesServiceButton_OnClick);
        group.loginSocial = Account("SocialAccountButton", half * 1.5f + 4, "TITLE_SOCIAL_ACCOUNT", group.LoginSocialButton_OnClick);

        StatusButton Account(string name, float x, string key, Action press)
        {
            var sign = place.Sign(name, Meaning.Neutral, x, 33, half - 8, 66, key);
            sign.Clicked += press;
            var status = sign.Owner.Add<StatusButton>();
            status.imageStatus = sign.Owner.Picture("Lamp", "GUI/Kit/LampOff", half - 20, 58).Block();
            (status.spriteStatusOn, status.spriteStatusOff) = (Resources.Load<Sprite>("GUI/Kit/LampOn"), Resources.Load<Sprite>("GUI/Kit/LampOff"));
            return status;
        }
    });

    private static void BuildWindows(SettingPopup popup, SceneObject place)
    {
        var sounds = popup.soundSettingGroup = place.Add<SoundSettingGroup>();
        popup.loginGroup = place.Add<LoginGroup>();
        sounds.music = Window<StatusButton>(place, 0, "Music", Drummer, "TITLE_MUSIC", _ => sounds.ButtonMusic_OnClick());
        sounds.sound = Window<StatusButton>(place, 1, "Sound", BellFounder, "TITLE_SOUND", _ => sounds.ButtonSound_OnClick());
        Window<TroopTraitButton>(place, 2, "Hints", Nana, "TITLE_CARD_HINTS", window => window.OnClick());
    }

    private static T Window<T>(SceneObject place, int column, string name, int tenant, string key, Action<T> press) where T : StatusButton, new()
    {
        var wide = place.RectTransform.SizeDelta.X / 3;
        var window = place.Part(name, (column + 0.5f) * wide, WindowsHeight / 2, wide, WindowsHeight);
        var status = window.Add<T>();
        var picture = window.Picture("Window", $"GUI/Windows/{tenant}_On", wide / 2, WindowsHeight - 107, new(206, 222));
        status.imageStatus = picture.Block();
        (status.spriteStatusOn, status.spriteStatusOff) = (Resources.Load<Sprite>($"GUI/Windows/{tenant}_On"), Resources.Load<Sprite>($"GUI/Windows/{tenant}_Off"));
        (status.localizeKeyTextOn, status.localizeKeyTextOff) = (key, key);
        status.textStatus = window.Text("Name", wide / 2, 74, wide - 12, 36, Letters.OnPaper with { Size = 26, Wraps = false }, Letters.Ink).Block();
        status.lever = window.Switch("Switch", wide / 2, 26);
        status.lever.Changed += _ => press(status);
        picture.Press().Clicked += () => press(status);
        return status;
    }

    private static (Button Row, Label Value) Choice(SceneObject place, string name, string key, string icon)
    {
        var wide = place.RectTransform.SizeDelta.X;
        var row = place.Row(name, wide / 2, RowHeight / 2, wide, RowHeight);
        if (icon != "") row.Picture("Icon", "GUI/Icons/" + icon, 46, RowHeight / 2, new Vector2(58));
        row.Text("Title", 200, RowHeight / 2, 220, 40, Letters.OnPaper with { Size = 26, Align = TextAlign.Left, Wraps = false }, Letters.Faint).Says(key);
        row.Text("More", wide - 26, RowHeight / 2 + 2, 30, 50, Letters.OnPaper with { Size = 38, Wraps = false }, Letters.Faint).Text = "›";
        var value = row.Text("Value", wide - 186, RowHeight / 2, 270, 44, Letters.OnPaper with { Size = 28, Align = TextAlign.Right, Wraps = false }, Letters.Ink);
        return (row.GetOrAdd<Button>(), value);
    }
}
