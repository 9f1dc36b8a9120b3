/*
 * Types, strikes shortcuts and clicks into a TextInput, and at the end unfolds a DropDown, to
 * check text, caret, marking and events. The constructor builds a field of 300 by 60 with a label
 * and a hint, and each test drives it through Write and Strike. Both feed the static Keys and then
 * run frames, since input takes effect only when a frame passes. A field must be clicked before it
 * takes any letters.
 */
using Quarvel.Art.Interface;

namespace Quarvel.Engine.Tests;

public class WritingTests : Stage
{
    private readonly TextInput _input;

    public WritingTests()
    {
        var field = Box("Field", 0, 0, 300, 60);
        field.Add<Image>();
        var label = Box("Label", 0, 0, 280, 50, field).Add<Label>();
        label.Style = new() { Font = new(() => FontFiles.Inter("Bold")), Align = TextAlign.Left, Wraps = false, Size = 20 };
        _input = field.Add<TextInput>();
        (_input.Label, _input.Placeholder) = (label, Box("Hint", 0, 0, 280, 50, field).Add<Label>());
    }

    private static void Write(string text)
    {
        foreach (var letter in text) Keys.FeedText(letter);
        Frames();
    }

    private static void Strike(params Key[] keys)
    {
        // All keys go down before the frame runs, so a modifier counts for the key struck with it.
        // They are let go in a frame of their own, so that the next strike is a new press.
        foreach (var key in keys) Keys.Feed(key, true);
        Frames();
        foreach (var key in keys) Keys.Feed(key, false);
        Frames();
    }

    [Fact]
    public void It_takes_keys_only_between_a_click_on_it_and_one_elsewhere()
    {
        var ended = "";
        _input.Ended += text => ended = text;
        // Nothing has been clicked yet, so these letters must be lost, like those written after
        // the touch elsewhere.
        Write("no");
        Click(_input.Owner);
        Write("Hellp <b>");
        Strike(Key.Home);
        Strike(Key.Delete);
        Write("J");
        Touch(0, 400);
        Touch(0, 400, false);
        Write("no");

        Assert.Equal("Jellp <b>", _input.Text);
        // The label shows the very signs that were typed, so "<b>" stays readable and is not
        // swallowed as markup.
        Assert.Equal(_input.Text, _input.Label!.Text);
        Assert.Equal(_input.Text, ended);
        Assert.Equal(0, _input.Placeholder!.Alpha);
    }

    [Fact]
    public void What_is_suggested_goes_when_somebody_writes_also_after_a_tap_on_it()
    {
        _input.Limit = 8;
        _input.Suggest("Stranger");
        _input.Edit();
        Click(_input.Owner);
        // The suggestion fills all 8 places, so "Ann" fits only because the first letter clears
        // it. The later "a" is then added as usual.
        Write("Ann");
        Assert.Equal("Ann", _input.Text);
        Write("a");
        Assert.Equal("Anna", _input.Text);
    }

    [Fact]
    public void A_sign_that_has_half_its_room_stays_out()
    {
        _input.Limit = 3;
        // The bird takes two chars, so the text has four. A cut at three would leave half a
        // surrogate pair, so the whole sign is dropped.
        _input.Text = "ab🐓";
        Assert.Equal("ab", _input.Text);
    }

    [Fact]
    public void A_listener_may_rewrite_what_was_written()
    {
        // The listener sets Text while the change is still being told. The caret has to stay at
        // the end, or the next letters would land in the wrong place.
        _input.Changed += text => _input.Text = text.ToUpperInvariant();
        (_input.Limit, _input.Accepts) = (8, char.IsLetter);
        Click(_input.Owner);
        Write("ab1c");
        // "ABC" is there already, as the digit was refused. Five of these eight letters fill the
        // limit and the rest are dropped.
        Write("defghijk");
        Assert.Equal("ABCDEFGH", _input.Text);
        Strike(Key.Backspace);
        Write("x");
        Assert.Equal("ABCDEFGX", _input.Text);
    }

    [Fact]
    public void All_of_it_can_be_copied_and_replaced()
    {
        _input.Text = "old words";
        Click(_input.Owner);
        Strike(Key.Control, Key.A);
        Strike(Key.Control, Key.X);
        Assert.Equal("", _input.Text);
        Strike(Key.Control, Key.V);
        // The first paste leaves the caret behind what it put in, so the second one adds to it and
        // replaces nothing.
        Strike(Key.Control, Key.V);
        Assert.Equal("old wordsold words", _input.Text);
    }

    [Fact]
    public void WhatIsMarkedIsCopiedAndReplaced()
    {
        _input.Text = "one two three";
        Click(_input.Owner);
        Strike(Key.Home);
        Strike(Key.Control, Key.Right);
        // Moving by words goes to the start of the next one, so this marks "two " with its space,
        // and the copy holds that space too.
        Strike(Key.Control, Key.Shift, Key.Right);
        Strike(Key.Control, Key.C);
        Write("2 ");
        Assert.Equal("one 2 three", _input.Text);
        Strike(Key.End);
        Strike(Key.Control, Key.V);
        // Marks just the space that came along with the paste, and Backspace then takes only what
        // is marked.
        Strike(Key.Shift, Key.Left);
        Strike(Key.Backspace);
        Assert.Equal("one 2 threetwo", _input.Text);
    }

    [Fact]
    public void AnInputMethodShowsItsWorkAtTheCaretAndKeepsItsKeys()
    {
        _input.Text = "ab";
        Click(_input.Owner);
        Strike(Key.Home);
        Strike(Key.Right);
        Keys.FeedComposition("ㅎㅏ");
        // While a composition is open Backspace belongs to the input method. The text stays "ab",
        // and only the label shows the unfinished signs at the caret.
        Strike(Key.Backspace);
        Assert.Equal(("ab", "aㅎㅏb"), (_input.Text, _input.Label!.Text));

        Keys.FeedComposition("");
        // This Enter confirms the composed syllable and arrives in the same frame as it, so it
        // must not end the editing.
        Keys.Feed(Key.Enter, true);
        Write("하");
        Assert.Equal(("a하b", "a하b", true), (_input.Text, _input.Label!.Text, _input.IsEditing));
        Keys.Feed(Key.Enter, false);
        Write("!");
        Assert.Equal("a하!b", _input.Text);
    }

    [Fact]
    public void AFieldOfSeveralLinesIsWalkedUpAndDown()
    {
        (_input.IsMultiline, _input.Label!.Style) = (true, _input.Label.Style with { Wraps = true, Vertical = VerticalAlign.Top, LineSpacing = 1.7f });
        Click(_input.Owner);
        Write("first");
        Strike(Key.Enter);
        Write("second");
        // Up leads from the end of "second" into the first line, and End makes the place there
        // independent of letter widths.
        Strike(Key.Up);
        Strike(Key.End);
        Write("!");
        // Marks from behind "first!" to the same distance across the second line, which falls
        // after "seco". Deleting joins the lines and leaves "nd".
        Strike(Key.Shift, Key.Down);
        Strike(Key.Delete);
        Assert.Equal("first!nd", _input.Text);
    }

    [Fact]
    public void TheLineThatOneWritesStaysInTheField()
    {
        var label = _input.Label!;
        (_input.IsMultiline, label.Style) = (true, label.Style with { Wraps = true, Vertical = VerticalAlign.Top, LineSpacing = 1.5f });
        Click(_input.Owner);
        // Makes ten lines in a field with room for about two, so the label has to move to keep the
        // caret in sight.
        for (var i = 0; i < 9; i++) Strike(Key.Enter);
        var (field, caret) = (_input.Owner.RectTransform.WorldBox(), label.Owner.Find("Caret")!.RectTransform);
        AssertSeen();
        for (var i = 0; i < 9; i++)
        {
            Strike(Key.Up);
            AssertSeen();
        }
        // Back in the first line, the label must have returned to its starting place without
        // drift.
        Assert.Equal(0, label.RectTransform.AnchoredPosition.Y);

        void AssertSeen()
        {
            var line = caret.WorldBox();
            Assert.InRange(line.Min.Y, field.Min.Y, field.Max.Y);
            Assert.InRange(line.Max.Y, field.Min.Y, field.Max.Y);
        }
    }

    [Fact]
    public void Escape_ends_the_writing_and_nothing_else()
    {
        Click(_input.Owner);
        Keys.Feed(Key.Escape, true);
        Frames();
        Keys.Feed(Key.Escape, false);
        Frames();
        // The Escape that ends the editing is used up by the field. Back stays false for it, and
        // only the second press, with nothing being edited, counts as going back.
        Assert.False(_input.IsEditing || Keys.Back);

        Keys.Feed(Key.Escape, true);
        Frames();
        Keys.Feed(Key.Escape, false);
        Frames();
        Assert.True(Keys.Back);
    }

    [Fact]
    public void A_drop_down_unfolds_its_choices_and_tells_the_chosen_one()
    {
        var told = new List<int>();
        var down = Box("Choice", 0, 300, 200, 50).Add<Image>().Owner.Add<DropDown>();
        down.Caption = Box("Caption", 0, 0, 200, 50, down.Owner).Add<Label>();
        // One object serves as both the part that folds away and the parent of the rows.
        down.List = down.Rows = Box("List", 0, -100, 200, 100, down.Owner);
        down.List.Add<ColumnLayout>();
        down.Row = () =>
        {
            var row = SceneObject.Rect("Row");
            row.RectTransform.Sized(200, 30);
            row.Add<Image>().Owner.Add<Label>();
            row.Add<Button>();
            return row;
        };
        down.Fold();
        down.SetOptions(["Classic", "Fog", "Long"]);
        down.Changed += told.Add;

        Click(down.Owner);
        Assert.True(down.IsUnfolded);
        Click(down.Rows.Children[2]);
        Assert.Equal(("Long", false), (down.Caption.Text, down.IsUnfolded));

        Click(down.Owner);
        // A touch elsewhere folds the list without choosing, so it adds nothing to told.
        Touch(0, -500);
        Assert.False(down.IsUnfolded);
        // Setting the value in code is told like a click, so the list ends as 2 from the click and
        // 1 from here.
        down.Value = 1;
        Assert.Equal([2, 1], told);
    }
}
