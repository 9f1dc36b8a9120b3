using Quarvel.Art.Interface;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

internal static class QuestItemTemplate
{
    public const float Width = 668, Height = 210;

    /// The middle of the window, and where the paper's text begins.
    private const float Pane = 126, Middle = 116, Text = 262, TextWidth = 246;

    public static QuestItemView Build()
    {
        var storey = SceneObject.Rect("Quest");
        storey.RectTransform.Sized(Width, Height);
        var view = storey.Add<QuestItemView>();
        storey.Picture("Storey", "GUI/Kit/Storey", Width / 2, Height / 2);
        BuildWindow(storey, view);

        view.speech = storey.Picture("Speech", "GUI/Kit/Speech_Slip", 425, 110);
        view.questTitleText = Write(storey, "Title", 162, 50, Letters.OnPaper with { Size = 25 }, Letters.Ink);
        view.questTitleDescriptionText = Write(storey, "Task", 116, 52, Letters.OnPaper with { Size = 21, SmallestSize = 13 }, Letters.Faint);
        view._rewardView = BuildReward(storey);
        var claim = storey.Sign("ClaimButton", Meaning.Confirm, 386, 56, 250, Ui.SmallSign, "TITLE_CLAIM");
        claim.Clicked += view.RequestClaimReward;
        view.claimRewardButton = claim.Owner;

        var progress = view.progressGroup = storey.Part("Progress", 383, 60, 236, 32);
        view.questProgress = progress.Bar("Bar", 118, 16, 236, 30);
        view.timeToNextResetQuestText = progress.Text("Until", 308, 14, 112, 48, Letters.OnPaper with { Size = 20, SmallestSize = 11, LineSpacing = 0.9f }, Letters.Ink).Countdown();
        var patch = view.longTermQuestMark = storey.Picture("NoHurry", "GUI/Kit/Patch_Violet", 570, 58).Owner;
        patch.Text("Text", patch.RectTransform.SizeDelta.X / 2, patch.RectTransform.SizeDelta.Y / 2, 100, 40, Letters.OnPaper with { Size = 20, SmallestSize = 11, LineSpacing = 0.9f }).Says("QUEST_NO_HURRY");

        BuildPlaceToBuy(storey, view);
        var closed = view.lockQuestIndicator = storey.Part("Locked", Width / 2, Height / 2, Width, Height);
        closed.Picture("Boards", "GUI/Kit/Boarded", Pane, Middle);
        closed.Text("Room", 440, 138, 380, 40, Letters.OnPaper with { Size = 25, Align = TextAlign.Left }, Letters.Ink).Says("QUEST_ROOM");
        view.lockQuestText = closed.Text("Opens", 440, 98, 380, 36, Letters.OnPaper with { Size = 22, Align = TextAlign.Left }, Letters.Faint).Block();
        return view;
    }

    private static void BuildWindow(SceneObject storey, QuestItemView view)
    {
        var window = view.window = storey.Part("Window", Width / 2, Height / 2, Width, Height);
        view.casement = window.Picture("Casement", "GUI/Kit/Casement_Blue_Dusk", Pane, Middle);
        view.neighbour = window.Picture("Neighbour", "GUI/Neighbours/1041_Idle", Pane - 14, Middle + 17);
        // Whoever leans out sways above the sill.
        view.neighbour.RectTransform.Pivot = new(0.5f, 0);
        view.neighbour.RectTransform.AnchoredPosition -= new System.Numerics.Vector2(0, view.neighbour.RectTransform.SizeDelta.Y / 2);
        view.sill = window.Picture("Sill", "GUI/Kit/Sill_0", Pane, Middle - 68);
    }

    private static void BuildPlaceToBuy(SceneObject storey, QuestItemView view)
    {
        var shut = view.shutters = storey.Picture("Shutters", "GUI/Kit/Shut", Pane, Middle).Owner;
        var thanks = view.thanks = storey.Piece("Thanks", "Slip_116x54", Pane, Middle - 12, 116, 54).Owner.Parent!;
        thanks.Text("Text", 58, 28, 104, 46, Letters.OnPaper with { Size = 20, SmallestSize = 11, LineSpacing = 0.9f }, Letters.Bad).Says("QUEST_THANKS");
        shut.SetActive(false);
        view.timeToNextResetText = storey.Text("NextQuest", 440, 150, 380, 66, Letters.OnPaper with { Size = 25, Align = TextAlign.Left }, Letters.Ink).Countdown();
        var bell = storey.Sign("AskButton", Meaning.Neutral, 418, 76, 340, Ui.MediumSign, "Quest_Title_BuyMore", "Bell");
        bell.Clicked += view.RequestBuyQuest;
        bell.IsDear = true;
        view.buyMoreQuestButton = bell.Owner;
        view.buyQuestPriceText = bell.Owner.Tag("Price", 268, 40, 116, 44).Block();
        bell.Content().Stretch(15, 11, 138, 5);
    }

    private static QuestRewardView BuildReward(SceneObject storey)
    {
        var place = storey.Part("Reward", 568, 138, 90, 90);
        var view = place.Add<QuestRewardView>();
        view.picture = place.Picture("Picture", "GUI/Icons/Coin", 45, 45, new(90, 90));
        view.picture.PreservesAspect = true;
        view._rewradQuantityText = place.Amount(70, 8, 30, 62).Block();
        view.picture.Press().Clicked += view.OnClick;
        return view;
    }

    private static SetTextBlock Write(SceneObject storey, string name, float y, float height, TextStyle style, Color color) =>
        storey.Text(name, Text + TextWidth / 2, y, TextWidth, height, style with { Align = TextAlign.Left, LineSpacing = 0.92f }, color).Block();
}
