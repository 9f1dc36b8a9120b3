/*
 * Builds the bar with the battle button and the casual one, and fills the fields of FunctionBar,
 * whose RefreshUI writes the arena's picture, name and number into them. The component is added
 * first because the battle button's click is tied to it.
 */
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

[Template("Prefabs/Popups/BattleTab/Function Bar")]
internal static class FunctionBarTemplate
{
    private static SceneObject Build()
    {
        var bar = SceneObject.Rect("Function Bar");
        bar.RectTransform.At(0.5f, 0, 0, 210).Sized(720, 170);
        var ways = bar.Add<FunctionBar>();
        BuildBattle(bar, ways);
        ways.buttonCasual = CasualButtonTemplate.Build(bar, 612, 85);
        return bar;
    }

    private static void BuildBattle(SceneObject bar, FunctionBar ways)
    {
        // Around 286, the sign reaches from 66 to 506, which leaves the right end of the bar to
        // the casual button at 612.
        const float Wide = 440, Tall = 134;
        var sign = bar.Sign("BattleButton", Meaning.Main, 286, 85, Wide, Tall);
        sign.Clicked += ways.OnStartBattleButtonClick;
        ways.buttonStartBattle = sign.Owner;
        sign.Owner.Teaches(TutorialObjectId.ButtonStartGame);
        sign.Owner.Gleam(216, 73, 392, 104, every: 7);
        // The arena's sign covers the left end.
        sign.Owner.Text("Word", 254, 88, 300, 66, Letters.OnSign with { Size = 54 }, Letters.Ink).Says("TITLE_BATTLE");
        ways.arenaName = sign.Owner.Text("Place", 250, 42, 276, 34, Letters.OnSign with { Size = 25, SmallestSize = 16, Wraps = false }, Letters.Ink.Faded(0.78f)).Block();
        ways.arenaSign = sign.Owner.Picture("Arena", "GUI/ArenaBadges/badge_arena_1", 26, 72, new(160, 160));
        ways.arenaNumber = sign.Owner.Badge("Number", 26, 8, "Slate").Block();
    }
}
