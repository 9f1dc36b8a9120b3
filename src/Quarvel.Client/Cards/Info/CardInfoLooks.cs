using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Client.Kit;
using Rarity = Quarvel.Simulation.Rarity;

namespace Quarvel.Client.Cards;

/// A sheet about a card: who it is, what it can do, how much of everything. Its numbers scroll when there are many.
[Template("Prefabs/Popups/CardInfoPopup")]
public sealed class CardInfoLooks : Component
{
    public const float Width = 676;

    private const float Highest = 1160, Foot = 30, SignHeight = 96, Gap = 16, CardTop = 84, RollHeight = 176;

    public CardTile tile = null!;
    public CardInforHeroSkill skills = null!;
    public CardStatsDetail numbers = null!;
    public Button useButton = null!, upgradeButton = null!, unlockButton = null!, counterButton = null!;
    public CanvasGroup upgradeFade = null!;
    public SceneObject reward = null!;

    private SceneObject _words = null!, _star = null!;
    private Label _description = null!, _rewardTitle = null!, _exp = null!;
    private ScrollView _middle = null!;
    private SetTextBlock _rarity = null!;
    private Ribbon _ribbon = null!;

    public void SetCardBaseInfor(CardConfigData card)
    {
        _rarity.Set(Ui.Local("TITLE_RARITY_" + card.RARITY));
        _ribbon.Dye(card.RARITY switch { Rarity.Rare => "Green", Rarity.Epic => "Violet", Rarity.Legendary => "Gold", Rarity.Hero => "Lamp", _ => "Slate" });
        _description.Text = CardWords.About(card);
    }

    /// `exp`: Null at the highest level. Of a card that nobody owns it tells at which level it is shown.
    public void ShowReward(bool isOwned, int? exp)
    {
        _rewardTitle.Text = !isOwned ? Ui.Local("TITLE_SHOWN_AT_LEVEL", CardNumbers.UsualLevel) : Ui.Local(exp is null ? "TITLE_LevelMax1" : "TITLE_UpgradeReward");
        _rewardTitle.RectTransform.OffsetMax = new(exp is null ? -16 : -134, -2);
        _star.SetActive(exp is not null);
        _exp.Text = exp is null ? "" : $"+{exp}";
    }

    /// Everything below each other, as high as it needs.
    public void Arrange(bool isHero)
    {
        var size = isHero ? 1.3f : 1.5f;
        tile.Transform.LocalScale = new(size / 1.5f);
        var (wide, whole) = (Tile.Width * size, 244 * size);
        tile.RectTransform.AnchoredPosition = new(50 + wide / 2, -CardTop - Tile.Height * size / 2);
        var left = 74 + wide;
        var words = Math.Max(whole - 182, _description.Measure(Width - 44 - left).Y);
        whole = words + 182;
        Put(_words, left, CardTop, Width - 44 - left, words);
        Put(counterButton.Owner, left, CardTop + whole - 168, Width - 40 - left, 80);
        Put(reward, left, CardTop + whole - 66, Width - 40 - left, 62);
        var top = CardTop + whole + 18;
        skills.Owner.SetActive(isHero);
        if (isHero)
        {
            Put(skills.Owner, 24, top, Width - 48, RollHeight);
            top += RollHeight + Gap;
        }
        var hasSigns = useButton.Owner.ActiveSelf || upgradeButton.Owner.ActiveSelf || unlockButton.Owner.ActiveSelf;
        var below = Foot + (hasSigns ? SignHeight + Gap + 8 : 0);
        var room = Math.Min(numbers.Height, Highest - top - below);
        Put(_middle.Owner, 10, top, Width - 20, room + 8);
        RectTransform.SizeDelta = new(Width, top + room + below);
        PlaceSigns();
    }

    /// What stands alone takes the whole width.
    private void PlaceSigns()
    {
        var both = useButton.Owner.ActiveSelf && upgradeButton.Owner.ActiveSelf;
        const float Wide = Width - 76;
        Sign(useButton, 38, both ? 180 : Wide);
        Sign(upgradeButton, both ? 230 : 38, both ? Wide - 192 : Wide);
        Sign(unlockButton, 38, Wide);

        static void Sign(Button sign, float left, float wide) =>
            (sign.RectTransform.AnchoredPosition, sign.RectTransform.SizeDelta) = (new(left + wide / 2, Foot + SignHeight / 2 + 4), new(wide, SignHeight));
    }

    /// Counted from the upper left corner.
    private static void Put(SceneObject part, float left, float top, float width, float height) =>
        (part.RectTransform.AnchoredPosition, part.RectTransform.SizeDelta) = (new(left + width * part.RectTransform.Pivot.X, -top - height * (1 - part.RectTransform.Pivot.Y)), new(width, height));

    private static T Hung<T>(T part) where T : Component
    {
        (part.RectTransform.AnchorMin, part.RectTransform.AnchorMax) = (new(0, 1), new(0, 1));
        return part;
    }

    private static SceneObject Build()
    {
        var panel = SceneObject.Rect("CardInfoPopup");
        panel.RectTransform.Sized(Width, 1000);
        var popup = panel.Add<CardInfoPopup>();
        var looks = popup.looks = panel.Add<CardInfoLooks>();
        panel.Face("Panel");
        looks._middle = Hung(panel.Scroll("Numbers", 0, 0, 100, 100));
        looks.numbers = CardStatsDetail.Build(looks._middle.Content!.Owner, Width - 44);
        looks.skills = Hung(CardInforHeroSkill.Build(panel, Width - 48, RollHeight));
        looks.tile = Hung(panel.CardTile("Card", 0, 0, 1.5f));
        // Chalk can't be read on paper.
        looks.tile.Owner.Find("Missing", true)!.Get<Label>()!.Color = Letters.Faint;

        looks._words = Hung(panel.Text("Words", 0, 0, 100, 100, Letters.OnPaper with { Size = 28, Align = TextAlign.Left }, Letters.Ink)).Owner;
        looks._description = looks._words.Get<Label>()!;
        looks.counterButton = Hung(panel.Sign("CounterButton", Meaning.Neutral, 0, 0, 300, 80, "TITLE_COUNTERS", "Battle"));
        looks.counterButton.Clicked += popup.ShowTroopCounterPopup;
        looks.reward = panel.Row("Reward", 0, 0, 300, 62);
        (looks.reward.RectTransform.AnchorMin, looks.reward.RectTransform.AnchorMax) = (new(0, 1), new(0, 1));
        looks._rewardTitle = Stretched(looks.reward, "Title", 16, 134, Letters.OnSign with { Size = 23, Align = TextAlign.Left, Wraps = true });
        looks._exp = Stretched(looks.reward, "Exp", 0, 12, Letters.OnSign with { Size = 26, Align = TextAlign.Left });
        (looks._exp.RectTransform.AnchorMin, looks._exp.RectTransform.OffsetMin) = (new(1, 0), new(-80, 2));
        var star = looks.reward.Icon("Star", 0, 0, 46);
        (star.RectTransform.AnchorMin, star.RectTransform.AnchorMax, star.RectTransform.AnchoredPosition) = (new(1, 0.5f), new(1, 0.5f), new(-106, 0));
        looks._star = star.Owner;

        looks.useButton = panel.Sign("UseButton", Meaning.Neutral, 0, 0, 180, SignHeight, "LABEL_BUTTON_USE");
        looks.useButton.Clicked += popup.UseCard;
        looks.upgradeButton = panel.Sign("UpgradeButton", Meaning.Confirm, 0, 0, 400, SignHeight, "TITLE_UPGRADE_CARD", price: true);
        looks.upgradeButton.Clicked += popup.OnUpgradeCardBtnClicked;
        looks.upgradeButton.Owner.Teaches(TutorialObjectId.ButtonUpgradeCard);
        looks.upgradeFade = looks.upgradeButton.Owner.Add<CanvasGroup>();
        var price = looks.upgradeButton.Owner.Find("Price")!.RectTransform;
        (price.AnchorMin, price.AnchorMax, price.AnchoredPosition) = (new(1, 0), new(1, 0), price.AnchoredPosition - new Vector2(400, 0));
        looks.unlockButton = panel.Sign("UnlockButton", Meaning.Main, 0, 0, 400, SignHeight, "TITLE_UNLOCK_CARD");
        looks.unlockButton.Clicked += popup.UnlockCard;
        looks._rarity = panel.Ribbon(Width - 130);
        looks._ribbon = panel.GetInChildren<Ribbon>(true)!;
        var close = panel.CloseSign();
        close.Clicked += popup.OnBackPressed;
        close.Owner.Teaches(TutorialObjectId.ButtonCloseUpgradeCardPopup);
        panel.ClosesOutside(popup);
        return panel;
    }

    private static Label Stretched(SceneObject row, string name, float left, float right, TextStyle style)
    {
        var text = row.With(SceneObject.Rect(name));
        text.RectTransform.Stretch(left, 2, right, 2);
        var label = text.Add<Label>();
        (label.Style, label.Color) = (style, Letters.Ink);
        return label;
    }
}
