namespace Quarvel.Client.Kit;

[Template("Prefabs/Popups/PolicyRequestPopup")]
internal static class PolicyTemplate
{
    private const float Width = 620, Height = 600;

    private static SceneObject Build()
    {
        var panel = Ui.Popup<PolicyRequestPopup>(Width, Height)
            .Ribbon("POLICY_TITLE", "Blue")
            .Guest("Fox", (p, guest) => p.guest = guest)
            .Icon("Home", 120)
            .Text("POLICY_WELCOME", 4)
            .Part(Ui.SmallSign, (p, place) =>
            {
                var wide = place.RectTransform.SizeDelta.X;
                place.Sign("TermsButton", Meaning.Neutral, wide / 4 - 4, Ui.SmallSign / 2, wide / 2 - 8, Ui.SmallSign, "TITLE_TermServices").Clicked += p.OnClick_TermServices;
                place.Sign("PrivacyButton", Meaning.Neutral, wide * 3 / 4 + 4, Ui.SmallSign / 2, wide / 2 - 8, Ui.SmallSign, "TITLE_Privacy").Clicked += p.OnClick_Privacy;
            })
            .PlainButton("TITLE_Cancel", p => p.OnClick_Cancel())
            .GreenButton("POLICY_ACCEPT", p => p.OnClick_Accept())
            .Done();
        var popup = panel.Get<PolicyRequestPopup>()!;
        BuildTexts(panel, popup);
        BuildQuestion(panel, popup);
        return panel;
    }

    private static void BuildTexts(SceneObject panel, PolicyRequestPopup popup)
    {
        var wall = popup.wallOfTextObject = panel.Panel("Texts", Width / 2, Height / 2, Paper.Wide, Paper.Tall);
        wall.Ribbon(560, "Blue").Get<Label>()!.Says("POLICY_TITLE");
        wall.CloseSign().Clicked += () => popup.ShowWallOfTextGroup(false);
        (popup.wallOfTextTitle, popup.wallOfTextContents, popup.container) = Paper.Draw(wall);
    }

    private static void BuildQuestion(SceneObject panel, PolicyRequestPopup popup)
    {
        const float Wide = 560, Tall = 330;
        var group = popup.confirmGroup = panel.Part("Question", Width / 2, Height / 2, 2000, 3000);
        group.Add<Image>().Color = Color.Black.Faded(0.6f);
        var board = group.Panel("Board", 1000, 1500, Wide, Tall);
        board.Add<PopinEffectOnEnable>();
        board.Text("Text", Wide / 2, 215, Wide - 90, 130, Letters.OnPaper with { Size = 30 }, Letters.Ink).Says("TITLE_ASK_QUIT");
        board.Sign("StayButton", Meaning.Neutral, Wide / 2 - 122, 84, 228, Ui.MediumSign, "TITLE_No").Clicked += popup.OnClick_DontQuit;
        board.Sign("QuitButton", Meaning.Danger, Wide / 2 + 122, 84, 228, Ui.MediumSign, "TITLE_Confirm").Clicked += popup.OnClick_Quit;
    }
}
