/*
 * Checks buttons, toggles and the size of the canvas by touching boxes on the Stage that the class
 * inherits. Touches and clicks go through the same pointer path as a player's, and the results are
 * read from lists of what the listeners were told or from the transforms.
 */
using System.Numerics;

namespace Quarvel.Engine.Tests;

public class ControlTests : Stage
{
    [Fact]
    public void A_button_answers_its_listeners_until_it_is_locked()
    {
        var calls = new List<string>();
        var button = Box("Button", 0, 200, 100, 50).Add<Image>().Owner.Add<Button>();
        void Second() => calls.Add("second");
        button.Clicked += () => calls.Add("first");
        button.Clicked += Second;

        Click(button.Owner);
        button.Clicked -= Second;
        Click(button.Owner);
        button.Interactable = false;
        Click(button.Owner);
        button.Interactable = true;
        // A group that is locked locks the button below it too, though the button's own flag is on
        // again.
        Root.Add<CanvasGroup>().Interactable = false;
        Click(button.Owner);

        Assert.Equal(["first", "second", "first"], calls);
    }

    [Fact]
    public void A_button_sinks_only_while_the_finger_is_on_it()
    {
        var button = Box("Button", 0, 0, 100, 50).Add<Image>().Owner.Add<Button>();
        button.PressedScale = 0.9f;
        // The spread runs the touches here, before the release: on the button, off it at 200, and
        // back on at 10.
        float[] scales = [.. new[] { 0f, 200, 10 }.Select(x =>
        {
            Touch(x, 0);
            return button.Transform.LocalScale.X;
        })];
        Touch(10, 0, false);

        Assert.Equal([0.9f, 1, 0.9f], scales);
        Assert.Equal(1, button.Transform.LocalScale.X);
    }

    [Fact]
    public void One_toggle_of_a_group_is_on_and_both_that_change_tell()
    {
        var told = new List<string>();
        var group = Root.Add<ToggleGroup>();
        var tabs = new[] { "Cards", "Shop" }.Select((name, i) =>
        {
            var tab = Box(name, 0, i * 100, 100, 50).Add<Image>().Owner.Add<Toggle>();
            tab.Group = group;
            tab.Changed += on => told.Add($"{name} {on}");
            return tab;
        }).ToArray();

        tabs[0].IsOn = true;
        Click(tabs[1].Owner);
        // A second tap on the chosen tab neither turns it off nor tells anybody.
        Click(tabs[1].Owner);

        Assert.Equal(["Cards True", "Cards False", "Shop True"], told);
        Assert.Equal(tabs[1], group.Chosen);
    }

    [Theory]
    [InlineData(9f / 16, 720, 1280)]
    [InlineData(0.5f, 720, 1440)]
    [InlineData(0.75f, 960, 1280)]
    public void The_canvas_fills_the_screen_and_keeps_room_for_the_design(float aspect, float width, float height)
    {
        Camera.Aspect = aspect;
        Frames();
        // Put back before the asserts, so that a failure doesn't hand the odd shape to the next
        // test.
        Camera.Aspect = 9f / 16;
        Assert.Equal(new Vector2(width, height), Root.RectTransform.Size, (a, b) => Vector2.Distance(a, b) < 0.01f);
        // The view stays 12.8 units high even where the canvas is 1440, so its scale has to
        // change.
        Assert.Equal(12.8f, Root.RectTransform.WorldBox().Height, 3);
    }
}
