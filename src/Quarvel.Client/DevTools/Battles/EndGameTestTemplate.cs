/*
 * Builds a test panel whose switches and choices set up an end-of-battle popup; UITest_EndGame
 * holds these controls and shows the popup on demand.
 */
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
        test.isTutorialOver = panel.TitledSwitch("Tutorial over", 80, 270);
        test.isPlayWithFriend = panel.TitledSwitch("With a friend", 390, 270);
        test.isCurrentBattleEnoughKey = panel.TitledSwitch("Keys now", 80, 200);
        test.isLastBattleEnoughKey = panel.TitledSwitch("Keys before", 390, 200);
        panel.Sign("ShowEndGame", Meaning.Main, 350, 90, 260).Named("Show").Clicked += () =>
        {
            // The popup is asked for while the panel still stands; only then does the panel go
            // back to the pool and the test menu close.
            test.ShowEndGamePopup();
            Pool.Recycle(panel);
            TestConfigMono.Instance.Close();
        };
        test.score = panel.Choice("Score", 380, Letters.Ink);
        test.result = panel.Choice("Result", 470, Letters.Ink);
        return panel;
    }
}
