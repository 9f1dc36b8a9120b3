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
        popup.firstPage = [.. panel.Children.Where(part => part.Name is "Part" or "Ribbon")];
        BuildTexts(panel, popup);
        BuildQuestion(panel, popup);
        return panel;
    }

    private static void BuildTexts(SceneObject panel, PolicyRequestPopup popup)
    {
        var wall = popup.wallOfTextObject = panel.Panel("Texts", Width / 2, Height / 2, Paper.Wide, Paper.Tall);
        wall.Ribbon(560, "Blue").Get<Label>()!.Says("POLICY_TITLE");
        wall.CloseSign().Clicked += () => popup.ShowWallOfTextGroup(false);
        wall.ClosesOutside(popup);
        (popup.wallOfTextTitle, popup.wallOfTextContents, popup.container) = Paper.Draw(wall);
    }

    /// The same paper asks, so that nothing of the first page sticks out around it.
    private static void BuildQuestion(SceneObject panel, PolicyRequestPopup popup)
    {
        var group = popup.confirmGroup = panel.Part("Question", Width / 2, Height / 2, Width, Height);
        group.Ribbon(Width - 76, "Blue").Get<Label>()!.Says("QUIT_TITLE");
        group.Icon("Home", Width / 2, 400, 150);
        group.Text("Text", Width / 2, 240, Width - 90, 110, Letters.OnPaper with { Size = 34 }, Letters.Ink).Says("TITLE_ASK_QUIT");
        group.Sign("StayButton", Meaning.Neutral, Width / 4 + 16, 84, 262, Ui.MediumSign, "QUIT_STAY").Clicked += popup.OnClick_DontQuit;
        group.Sign("QuitButton", Meaning.Danger, Width * 3 / 4 - 16, 84, 262, Ui.MediumSign, "QUIT_LEAVE").Clicked += popup.OnClick_Quit;
    }
}
