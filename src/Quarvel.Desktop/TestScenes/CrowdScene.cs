/*
 * Fills a foggy field with 230 running figures, seen by three cameras. The first draws the ground,
 * the red units and the fog, the second draws the blue units, and the third draws holes into a
 * small texture that the fog takes as its mask. A unit's layer therefore decides whether the fog
 * can cover it. After OnCreated has set this up, OnUpdate only moves the units.
 */
using Quarvel.Art.Film;
using Quarvel.Art.Light;
using Quarvel.Art.Places;
using Quarvel.Client.App;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// A full field in fog: what the pictures of a battle cost on this machine.
[TestScene("crowd")]
internal sealed class CrowdScene : Component
{
    private const int Units = 230, Hidden = 9, Revealed = 10, Fog = 11;

    private readonly List<(Transform Place, float Pace)> _units = [];

    protected override void OnCreated()
    {
        var store = new PictureStore(Path.Combine(DataFolder.Default, "cache", "pictures"));
        var spot = new Sprite(DrawingScene.Glow(64));
        Eye(0, ~(1u << Revealed | 1u << Fog)).Background = Color.Black;
        Eye(1, 1u << Revealed);
        // The mask starts out white, which is full fog; the black spots of the Fog layer open it.
        var mask = Eye(2, 1u << Fog);
        (mask.Background, mask.Target) = (Color.White, new(135, 240));

        Picture(store.Field(Ground.Bridges, 0).ToSprite() with { Pivot = new(0.5f) }, 0).SortingLayer = SortingLayer.Ground;
        var fog = SceneObject.Create("Fog").Add<FogRenderer>();
        (fog.Mask, fog.SortingLayer, fog.Owner.Layer) = (mask.Target, SortingLayer.Fog, Hidden);

        // Six cards in two teams make twelve sheets, blue at even places and red at odd ones. As
        // twelve is even, this agrees with i % 2 == 0 for own units in the loop below.
        var sheets = new[] { 0, 1000, 1007, 1014, 1041, 2006 }.SelectMany(card => new[] { Team.Blue, Team.Red }.Select(team => store.Figure(card, team).ToSheet())).ToArray();
        // A fixed seed gives the same crowd in each run, so that measurements can be compared.
        var random = new Random(1);
        for (var i = 0; i < Units; i++) Unit(sheets[i % sheets.Length], spot, i % 2 == 0, random);
    }

    protected override void OnUpdate()
    {
        foreach (var (place, pace) in _units)
        {
            var y = place.LocalPosition.Y + pace * Time.Delta;
            // Whoever runs out at one end comes in at the other, so the number on the field stays
            // the same.
            place.LocalPosition = place.LocalPosition with { Y = y > 5.5f ? -5.5f : y < -5.5f ? 5.5f : y };
        }
    }

    private void Unit(FigureSheet sheet, Sprite spot, bool own, Random random)
    {
        var unit = SceneObject.Create("Unit", Owner);
        unit.Transform.LocalPosition = new(random.NextSingle() * 6 - 3, random.NextSingle() * 11 - 5.5f, 0);
        var figure = unit.Add<FigureRenderer>();
        figure.Player.Sheet = sheet;
        figure.Player.Play(own ? "Back_Run" : "Front_Run");
        unit.Add<SmartSortingLayer>();
        unit.SetLayer(own ? Revealed : Hidden);
        _units.Add((unit.Transform, own ? 0.6f : -0.6f));
        if (!own) return;
        var bar = Picture(spot, 0.9f, unit);
        (bar.Size, bar.Color, bar.SortingLayer, bar.Owner.Layer) = (new(0.6f, 0.08f), Color.Hex("#2978F0"), SortingLayer.Bars, Revealed);
        // Lets about one in six own units through, some 19 of 115, to open a hole in the fog.
        if (random.Next(6) > 0) return;
        var hole = Picture(spot, 0, unit);
        (hole.Size, hole.Color, hole.Owner.Layer) = (new(3.4f, 2.6f), Color.Black, Fog);
    }

    private static SpriteRenderer Picture(Sprite sprite, float y, SceneObject? parent = null)
    {
        var picture = SceneObject.Create("Picture", parent).Add<SpriteRenderer>();
        picture.Sprite = sprite;
        picture.Transform.LocalPosition = new(0, y, 0);
        return picture;
    }

    private static Camera Eye(int depth, uint sees)
    {
        var camera = SceneObject.Create("Camera").Add<Camera>();
        (camera.Depth, camera.Sees) = (depth, sees);
        return camera;
    }
}
