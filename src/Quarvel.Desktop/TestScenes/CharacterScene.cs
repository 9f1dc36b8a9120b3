/*
 * Seats up to twelve fighting cards in a grid, each with a sparring partner beside it, and leafs
 * through the rest by key or button. OnStart gathers the cards, makes camera and map, and calls
 * Seat for each place on the page; the partners that Seat returns go to the scene manager as its
 * enemies. Leafing doesn't change what stands there but loads the whole scene anew.
 */
using System.Numerics;
using Quarvel.Art.Figures;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Cards;
using Quarvel.Client.DevTools;
using Quarvel.Client.Kit;
using Quarvel.Engine;
using Quarvel.Simulation;
using Key = Quarvel.Engine.Key;
using Meaning = Quarvel.Art.Interface.Meaning;

namespace Quarvel.Desktop.TestScenes;

/// Twelve cards at a time, each before somebody to fight with. Enter and Backspace leaf through all of them, X sends the opponents around; the arrow keys, Space, Z, B, D and S move the cards, and each digit does something to them.
[TestScene("character")]
internal sealed class CharacterScene : Component
{
    private const int Columns = 3, Rows = 4;
    private const int Sparring = 1007;
    private const float NearestDuel = 0.45f, FarthestDuel = 1.1f;

    private static readonly Vector3[] Sides = [Vector3.UnitX, -Vector3.UnitY, -Vector3.UnitX, Vector3.UnitY];
    /// <summary>
    /// Static, because Leaf loads the scene again and a new component has to find the page and side
    /// that were chosen.
    /// </summary>
    private static int _page, _side;

    private int[] _cards = [];

    /// <summary>
    /// Rounds up, so that a last page with few cards counts too: 25 cards give (25 + 11) / 12 = 3.
    /// </summary>
    private int Pages => (_cards.Length + Columns * Rows - 1) / (Columns * Rows);

    protected override void OnCreated()
    {
        _ = GameConfigDatabase.Instance;
        _ = GameSingleton.Instance;
    }

    protected override void OnStart()
    {
        // Sorted, so that a page holds the same cards after each reload.
        _cards = [.. Roster.Names.Keys.Where(Fights).Order()];
        var camera = SceneObject.Create("Camera").Add<Camera>();
        camera.Background = Color.Hex("#6FA56B");
        Pool.Spawn("Prefabs/Maps/Classic/map_2");
        var manager = Owner.Add<TestCharacterSceneManager>();
        // The second condition ends the last page early: with 30 cards, page 2 starts at 24 and
        // seats six. Place 4 is column 1 of row 1 and so stands at x 0, y 1.8.
        for (var place = 0; place < Columns * Rows && _page * Columns * Rows + place < _cards.Length; place++)
            manager.mockEnemies.Add(Seat(_cards[_page * Columns * Rows + place], new((place % Columns - 1) * 2.4f, 4.5f - place / Columns * 2.7f, 0)));
        BuildButtons(camera);
    }

    protected override void OnUpdate()
    {
        if (Keys.WasPressed(Key.Enter)) Leaf(1);
        if (Keys.WasPressed(Key.Backspace)) Leaf(-1);
        if (!Keys.WasPressed(Key.X)) return;
        _side = (_side + 1) % Sides.Length;
        // Stays on the page; the reload is what makes Seat use the new side.
        Leaf(0);
    }

    /// <summary>
    /// A card without configuration gives null, which the pattern turns down, so Seat can count on
    /// finding a row.
    /// </summary>
    private static bool Fights(int card) =>
        GameSingleton.Instance.CardManager.GetCardConfigData(card, false) is { TROOPTYPE: TroopType.Troop or TroopType.Hero or TroopType.Tower };

    private void Leaf(int pages)
    {
        // Adding Pages keeps the sum from going below zero: back from page 0 of 3 is (0 - 1 + 3) %
        // 3 = 2.
        _page = (_page + pages + Pages) % Pages;
        Scenes.Load("character");
    }

    /// The opponent stands where the card would reach him.
    private CharacterMediator Seat(int card, Vector3 at)
    {
        var game = GameSingleton.Instance;
        var row = game.CardManager.GetCardConfigData(card, false)!;
        // The range is held between 0.45 and 1.1, and each of the two stands half of it from the
        // middle. A range of 3 becomes 1.1, so they stand 0.55 to either side.
        var way = Sides[_side] * Math.Clamp(row.Attackrange, NearestDuel, FarthestDuel);
        var figure = Figure(card, null, at - way / 2);
        // A card without an art row keeps the values of its prefab.
        if (game.GameConfigManager.GetArtConfigData(card) is { } art) (figure.testingActionMoment, figure.testingAttackTime) = (art.Actionmoment, art.Attackduration);
        (figure.testingMoveSpdLevel, figure.testingAtkRange) = ((CharacterTestMovingSpeedLevel)Math.Max(1, (int)row.MOVESPEEDLEVEL), 3);
        var name = SceneObject.Create("Name");
        name.Transform.Position = at + new Vector3(0, -0.85f, 0);
        var label = name.Add<WorldLabel>();
        (label.Text, label.Style, label.SortingLayer) = ($"{card} {Roster.Names[card]}", Letters.OverPictures with { Size = 18 }, SortingLayer.Bars);
        return Figure(Sparring, Owner, at + way / 2);
    }

    private static CharacterMediator Figure(int card, SceneObject? parent, Vector3 at) => Pool.Spawn($"Prefabs/CharacterPrefabs/{card}Prefab", parent, at)!.Get<CharacterMediator>()!;

    private void BuildButtons(Camera camera)
    {
        var canvas = SceneObject.Rect("Canvas");
        canvas.Add<Canvas>().Camera = camera;
        canvas.Sign("Previous", Meaning.Neutral, 120, 50, 200, Ui.SmallSign).Set("Previous").Clicked += () => Leaf(-1);
        canvas.Sign("Next", Meaning.Neutral, 600, 50, 200, Ui.SmallSign).Set("Next").Clicked += () => Leaf(1);
        canvas.Enter();
    }
}
