using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// The paper girl shouts in ten languages.
public sealed class ChangeLanguagePopup : AnimatedPopup
{
    public List<LanguageItem> listLanguageItems = [];

    private LANGUAGE_KEY selectedKey;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        SetSelectedLanguage();
        OpenPopup(true, 200, false, true);
    }

    public void SetSelectedLanguage()
    {
        var stored = (LANGUAGE_KEY)GameSingleton.Instance.ReadWriteDataSetting.GetCurrentLanguageSetting();
        foreach (var item in listLanguageItems) item.Init(this, stored);
    }

    public void OnLanguageItemSelected(LANGUAGE_KEY selectedKey)
    {
        this.selectedKey = selectedKey;
        PopupManager.Instance.ShowConfirmPopup(Ui.Local("TITLE_LANGUAGE"), Ui.Local("TITLE_LANGUAGE_CONFIRM"), OnConfirm, OnCancel);
    }

    /// The lobby comes anew, so that no text of the old language stays.
    public void OnConfirm()
    {
        GameSingleton.Instance.ReadWriteDataSetting.SetLanguageSetting((int)selectedKey);
        LogMessage.Log("Confirm change language!");
        ClosePopup();
        MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene));
    }

    public void OnCancel()
    {
        LogMessage.Log("Cancel change language!");
        ClosePopup();
    }
}

public sealed class LanguageItem : Component
{
    public LANGUAGE_KEY key;
    public SceneObject plain = null!, chosen = null!;
    public SetTextBlock setTextBlock = null!;

    private ChangeLanguagePopup? parent;

    public void Init(ChangeLanguagePopup parent, LANGUAGE_KEY compareKey)
    {
        this.parent = parent;
        setTextBlock.Set(Ui.Local("LANGUAGE_NAME_" + key));
        plain.SetActive(key != compareKey);
        chosen.SetActive(key == compareKey);
    }

    public void OnClick() => parent?.OnLanguageItemSelected(key);
}

[Template("Prefabs/Popups/ChangeLanguagePopup")]
internal static class ChangeLanguageTemplate
{
    private const int PaperGirl = 2004;
    private const float RowHeight = 106, GirlHeight = 270;

    private static SceneObject Build() => Ui.Popup<ChangeLanguagePopup>(672)
        .Ribbon("TITLE_LANGUAGE", "Green")
        .WayOut()
        .Part(5 * RowHeight, (popup, place) =>
        {
            var half = place.RectTransform.SizeDelta.X / 2;
            foreach (var key in Enum.GetValues<LANGUAGE_KEY>())
            {
                var (x, y) = (half * ((int)key % 2 + 0.5f), 5 * RowHeight - RowHeight * ((int)key / 2 + 0.5f));
                popup.listLanguageItems.Add(Item(place.Part(key.ToString(), x, y, half - 12, 88), key));
            }
        })
        .Part(GirlHeight, (_, place) =>
        {
            var girl = place.Part("PaperGirl", place.RectTransform.SizeDelta.X / 2, 24, 0, 0);
            girl.Transform.LocalScale = new(2.6f);
            var figure = girl.Add<FigureImage>();
            figure.BlocksTouches = false;
            figure.Player.Wear(GamePictures.Stage(PaperGirl));
            figure.Player.Play("Cheer");
        })
        .Done();

    private static LanguageItem Item(SceneObject place, LANGUAGE_KEY key)
    {
        var item = place.Add<LanguageItem>();
        var size = place.RectTransform.SizeDelta;
        item.key = key;
        item.plain = Face("Plain", Meaning.Neutral);
        item.chosen = Face("Chosen", Meaning.Main);
        item.setTextBlock = place.Text("Name", size.X / 2, size.Y / 2 + 4, size.X - 40, size.Y - 20, Letters.OnSign with { Size = 28, Wraps = false }, Letters.Ink).Block();
        return item;

        SceneObject Face(string name, Meaning meaning)
        {
            var sign = place.Sign(name, meaning, size.X / 2, size.Y / 2, size.X, Ui.MediumSign);
            sign.Clicked += item.OnClick;
            return sign.Owner;
        }
    }
}
