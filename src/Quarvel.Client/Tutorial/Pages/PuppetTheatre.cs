using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Tutorial;

/// The house with its stage, curtains and puppets.
internal static class PuppetTheatre
{
    private const float Wide = 712, Tall = 940, StageLeft = 56, StageFoot = 274, StageWide = 600, StageTall = 520;

    public static TutStepByImage Build(SceneObject screen, string title, string firstPage)
    {
        var house = screen.With(SceneObject.Rect("Theatre"));
        house.RectTransform.Sized(Wide, Tall);
        var theatre = house.Add<TutStepByImage>();
        var stage = house.Part("Stage", StageLeft + StageWide / 2, StageFoot + StageTall / 2, StageWide, StageTall);
        stage.Add<RectMask>();
        stage.Picture("Valley", "GUI/LobbyBackground/Arena1", StageWide / 2, StageTall / 2 + 60, new(760, 1244));
        theatre.allSteps = [(Hall(stage), firstPage), (Circle(stage), "TUT_PAGE_CIRCLE"), (Lens(stage), "TUT_PAGE_LENS")];
        theatre.InitStepPrefabs(true);
        theatre.curtains = [Curtain(stage, 0, 1), Curtain(stage, StageWide, -1)];
        house.Picture("House", "GUI/Kit/Theatre", Wide / 2, Tall / 2);

        var sign = house.Piece("Title", "Playbill", Wide / 2, Tall - 44, 250, 76).Owner.Parent!;
        sign.Text("Text", 125, 39, 196, 50, Letters.OnSign with { Size = 34 }).Says(title);
        theatre.caption = house.Row("Caption", Wide / 2, 182, 612, 100).Text("Text", 306, 50, 570, 84, Letters.OnPaper with { Size = 30 }, Letters.Ink).Block();
        theatre.indicatorViewController = house.PageDots("Dots", Wide / 2, 76, 160);
        theatre.buttonPrevious = Turner(house, "PreviousButton", "Left", 110, theatre.TriggerPrevious);
        theatre.buttonNext = Turner(house, "NextButton", "Right", 602, theatre.TriggerNext);
        theatre.resumeButton = house.Sign("GoButton", Meaning.Main, 556, 76, 200, 84, "TUT_GO").Owner;
        return theatre;
    }

    private static SceneObject Turner(SceneObject house, string name, string mark, float x, Action press)
    {
        var sign = house.Mark(name, mark, x, 76);
        sign.Transform.LocalScale = new(1.8f);
        sign.Clicked += press;
        return sign.Owner;
    }

    private static SceneObject Hall(SceneObject stage)
    {
        var page = Page(stage, "Hall");
        var hall = page.Part("RedHall", 300, 250, 330, 290).Add<Image>();
        (hall.BlocksTouches, hall.Alpha) = (false, 0);
        // How large a hall is only its painter knows. The curtain is still shut.
        Resources.LoadInBackground<Sprite>("Troops/Castle/Classic/CastleVisual_Enemy_Normal").OnDone(hall.Show);
        Puppet.Build(page, 1007, 118, 62, 0);
        Puppet.Build(page, 1000, 486, 62, 1);
        return page;
    }

    private static SceneObject Circle(SceneObject stage)
    {
        var page = Page(stage, "Circle");
        Word(Puppet.Build(page, 1007, 300, 300, 0, 3), "TRAIT_Single");
        Word(Puppet.Build(page, 1016, 470, 76, 1, 3), "TRAIT_Splash");
        foreach (var aside in new[] { -52, 52 }) Puppet.Build(page, 1000, 130 + aside, 84, 2, 3, 1.5f);
        Word(Puppet.Build(page, 1000, 130, 76, 2, 3, 1.6f), "TRAIT_Swarm");
        Arrow(page, 452, 268, -90);
        Arrow(page, 300, 62, 135);
        Arrow(page, 148, 268, 0);

        static void Word(Puppet puppet, string word) => puppet.Owner.Tag("Word", 0, -26, 176, 42).Says(word);
        return page;
    }

    private static SceneObject Lens(SceneObject stage)
    {
        var page = Page(stage, "Lens");
        var lens = page.Part("Lens", 320, 120, 10, 10).Add<FigureImage>();
        (lens.BlocksTouches, lens.Transform.LocalScale) = (false, new(3.4f));
        lens.Player.Wear(GamePictures.Figure(Fixtures.Lens, true));
        lens.Player.Play("Blue");
        Puppet.Build(page, 1007, 150, 70, 0);
        return page;
    }

    private static SceneObject Page(SceneObject stage, string name) => stage.Part(name, StageWide / 2, StageTall / 2, StageWide, StageTall);

    private static void Arrow(SceneObject page, float x, float y, float angle) => page.Picture("Arrow", "GUI/Kit/RoundArrow", x, y).Transform.LocalAngles = new(0, 0, angle);

    private static RectTransform Curtain(SceneObject stage, float x, float way)
    {
        var curtain = stage.Picture("Curtain", "GUI/Kit/Curtain", x, StageTall / 2 + 10, new(74, StageTall + 20));
        curtain.RectTransform.Pivot = new(0, 0.5f);
        curtain.Transform.LocalScale = new(way, 1, 1);
        return curtain.RectTransform;
    }
}
