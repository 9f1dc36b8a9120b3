/*
 * Lets the player pick a language, asks for confirmation, stores the choice and reloads the lobby.
 * The template creates one LanguageItem per LANGUAGE_KEY value and puts it in the popup's list;
 * Init then marks the stored language among them. A tap goes from the item to
 * OnLanguageItemSelected, which keeps the key while the question is open, and either answer closes
 * this popup.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// The paper girl shouts in all languages.
public sealed class ChangeLanguagePopup : AnimatedPopup
{
    public List<LanguageItem> listLanguageItems = [];

    /// <summary>
    /// Holds the tapped language between the question and OnConfirm, which gets no argument; the
    /// setting is not touched before then.
    /// </summary>
    private LANGUAGE_KEY selectedKey;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        SetSelectedLanguage();
        OpenPopup();
    }

    public void SetSelectedLanguage()
    {
        var stored = (LANGUAGE_KEY)GameSingleton.Instance.ReadWriteDataSetting.GetCurrentLanguageSetting();
        foreach (var item in listLanguageItems) item.Init(this, stored);
    }

    public void OnLanguageItemSelected(LANGUAGE_KEY selectedKey)
    {
        this.selectedKey = selectedKey;
        PopupManager.Instance.ShowConfirmPopup(Ui.Local("LANGUAGE_NAME_" + selectedKey), Ui.Local("TITLE_LANGUAGE_CONFIRM"), OnConfirm, OnCancel);
    }

    /// The lobby comes anew, so that no text of the old language stays.
    public void OnConfirm()
    {
        // Written before the scene is loaded, so that the new lobby already finds the new
        // language.
        GameSingleton.Instance.ReadWriteDataSetting.SetLanguageSetting((int)selectedKey);
        LogMessage.Log("Confirm change language!");
        ClosePopup();
        MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene));
    }

    /// <summary>
    /// Closes the language list too, not just the question, and leaves the setting as it was.
    /// </summary>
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

    /// <summary>
    /// Null until Init, and until then a tap does nothing.
    /// </summary>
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
    public const int PaperGirl = 2004;

    /// <summary>
    /// The height of the languages' part is rows times RowHeight, with the row count rounded up: 5
    /// languages give (5 + 1) / 2 = 3 rows, 348 high.
    /// </summary>
    private const float RowHeight = 116, GirlHeight = 290;
    /// <summary>
    /// A new enum member gets its own slip by itself, but also needs a text under LANGUAGE_NAME_
    /// plus its name, for the slip and the question.
    /// </summary>
    private static readonly LANGUAGE_KEY[] Languages = Enum.GetValues<LANGUAGE_KEY>();

    private static SceneObject Build() => Ui.Popup<ChangeLanguagePopup>(672)
        .Ribbon("TITLE_LANGUAGE", "Blue")
        .WayOut()
        .Part((Languages.Length + 1) / 2 * RowHeight, (popup, place) =>
        {
            var (half, top) = (place.RectTransform.SizeDelta.X / 2, place.RectTransform.SizeDelta.Y);
            foreach (var key in Languages)
            {
                var isLeft = (int)key % 2 == 0;
                // The key's number sets the cell: 3 is odd, so right column, and 3 / 2 = 1 puts
                // its centre 1.5 rows, or 174, below the top. A gap in the numbers would leave a
                // hole.
                popup.listLanguageItems.Add(Item(place.Part(key.ToString(), half * (isLeft ? 0.5f : 1.5f), top - RowHeight * ((int)key / 2 + 0.5f), 290, 110), key, isLeft ? "Right" : "Left"));
            }
        })
        .Part(GirlHeight, (_, place) =>
        {
            var middle = place.RectTransform.SizeDelta.X / 2;
            place.Picture("Rays", "GUI/Kit/ShoutRays", middle, 230);
            place.Picture("Crate", "GUI/Kit/Crate", middle, 26, new(236, 80));
            place.Picture("News", "GUI/Icons/News", middle - 184, 36, new(92, 92)).Transform.LocalAngles = new(0, 0, 12);
            place.Picture("OldNews", "GUI/Icons/News", middle + 184, 32, new(84, 84)).Transform.LocalAngles = new(0, 0, -16);
            var girl = place.Part("PaperGirl", middle, 60, 10, 10);
            girl.Transform.LocalScale = new(2.7f);
            var figure = girl.Add<FigureImage>();
            figure.BlocksTouches = false;
            figure.Player.Wear(GamePictures.Stage(PaperGirl));
            figure.Player.Play("Cheer");
        })
        .Done();

    /// Each shouts towards the middle, where the girl stands.
    private static LanguageItem Item(SceneObject place, LANGUAGE_KEY key, string side)
    {
        var item = place.Add<LanguageItem>();
        item.key = key;
        item.plain = place.Picture("Plain", "GUI/Kit/Shout_Slip_" + side, 145, 55).Owner;
        item.chosen = place.Picture("Chosen", "GUI/Kit/Shout_Gold_" + side, 145, 55).Owner;
        item.chosen.Picture("Check", "GUI/Kit/CheckOn", 18, 112);
        item.setTextBlock = place.Text("Name", 145, 68, 250, 60, Letters.OnSign with { Size = 28, Wraps = false }, Letters.Ink).Block();
        place.TouchArea();
        place.Add<Button>().Clicked += item.OnClick;
        return item;
    }
}
