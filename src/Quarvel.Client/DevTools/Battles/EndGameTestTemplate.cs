using Quarvel.Client.Kit;

namespace Quarvel.Client.DevTools;

[Template("Prefabs/Test/EndGame")]
internal static class EndGameTestTemplate
{
    private static SceneObject Build()
    {
        var panel = SceneObject.Rect("EndGameTest");
        panel.RectTransform.At(0.5f, 0.5f).Sized(700, 600);
        panel.Face("Panel");
        panel.CloseSign().Clicked += () => Pool.Recycle(panel);
        var test = panel.Add<UITest_EndGame>();
        test.isTutorialOver = Switch(panel, "Tutorial over", 80, 270);
        test.isPlayWithFriend = Switch(panel, "With a friend", 390, 270);
        test.isCurrentBattleEnoughKey = Switch(panel, "Keys now", 80, 200);
        test.isLastBattleEnoughKey = Switch(panel, "Keys before", 390, 200);
        panel.Sign("ShowEndGame", Meaning.Main, 350, 90, 260).Named("Show").Clicked += () =>
        {
            test.ShowEndGamePopup();
            Pool.Recycle(panel);
            TestConfigMono.Instance.Close();
        };
        test.score = panel.Choice("Score", 380, Letters.Ink);
        test.result = panel.Choice("Result", 470, Letters.Ink);
        return panel;
    }

    private static Toggle Switch(SceneObject panel, string title, float x, float y)
    {
        panel.Text(title + "Title", x + 155, y, 190, 40, Letters.OnPaper with { Size = 22, Align = TextAlign.Left }, Letters.Ink).Text = title;
        return panel.Switch(title.Replace(" ", ""), x, y);
    }
}
