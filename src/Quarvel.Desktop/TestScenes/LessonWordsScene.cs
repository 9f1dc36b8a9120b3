/*
 * Lays out the tutorial texts, scaled down to fit on one screen, to show whether each fits its
 * frame. Bubbles hold the sentences from the step sheet, rows at the bottom hold the page texts.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// Every sentence of the lessons in the room that it has there.
[TestScene("lesson-words")]
internal sealed class LessonWordsScene : Component
{
    private const float Size = 0.62f, Wide = 360, Tall = 94;

    protected override void OnCreated()
    {
        _ = GameSingleton.Instance;
        Timers.AfterFrames(2, Build);
    }

    private static void Build()
    {
        var screen = TestScreen.Canvas("#3E5A6B").Enter();
        // Steps may carry empty keys, which would only give empty bubbles.
        var said = GameConfigDatabase.Instance.GameConfigDatabaseRef.Sheets.Get<TutorialStepConfig>().dataArray.SelectMany(step => step.textList).Where(key => key != "");
        var keys = said.Concat(["TUT_AGAIN", "TUT_RANKED"]).Distinct().ToList();
        for (var i = 0; i < keys.Count; i++)
        {
            // Two columns, filled from the top: i = 3 gives x = 360 * 1.5 = 540 and y = 1280 - 94
            // * 1.5 = 1139. The halves put each bubble in the middle of its cell.
            var bubble = screen.Bubble(keys[i], Wide * (i % 2 + 0.5f), 1280 - Tall * (i / 2 + 0.5f), 468, 146, new(-38, 66));
            bubble.Transform.LocalScale = new(Size);
            bubble.Text.Set(Ui.Local(keys[i]));
        }
        string[] pages = ["TUT_HELLO_ZEN", "TUT_PAGE_HALL", "TUT_PAGE_CIRCLE", "TUT_PAGE_LENS"];
        for (var i = 0; i < pages.Length; i++)
        {
            // Two columns again, but these rows go upwards: i = 2 stands at 180, 107.
            var row = screen.Row(pages[i], 180 + 360 * (i % 2), 20 + 58 * (i / 2 + 0.5f), 612, 100);
            row.Transform.LocalScale = new(0.56f);
            row.Text("Text", 306, 50, 570, 84, Letters.OnPaper with { Size = 30 }, Letters.Ink).Text = Ui.Local(pages[i]);
        }
    }
}
