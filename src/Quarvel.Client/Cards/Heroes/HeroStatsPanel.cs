using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

public enum HeroRole { None, Support, DamageDealer }

/// What is told of a hero who is not yet known: ranks from 1 to 5, and a role.
public sealed record HeroInfo(HeroRole Role, params (string Name, int Rank)[] Stats);

/// Who she is, how she fights, and what she can do; a tap on a skill explains it.
public sealed class HeroStatsPanel : Component
{
    private const int Most = 5;
    private const float Width = 692, Height = 300, Roll = 152, Flame = 22;

    private static readonly HeroInfo[] Heroes =
    [
        new(HeroRole.DamageDealer, ("Health", 5), ("Damage", 4), ("Reach", 1), ("Pace", 3)),
        new(HeroRole.Support, ("Health", 3), ("Damage", 3), ("Reach", 5), ("Pace", 3)),
    ];

    private readonly List<(Label Name, SceneObject[] Flames)> _lines = [];
    private CardInforHeroSkill _skills = null!;
    private Label _who = null!, _role = null!;

    public void SetCurrentHero(int currentHero)
    {
        var hero = Heroes[currentHero];
        _who.Text = Ui.Local($"HERO_WHO_{currentHero}");
        for (var i = 0; i < _lines.Count; i++)
        {
            _lines[i].Name.Text = Ui.Local("TITLE_" + hero.Stats[i].Name);
            for (var rank = 0; rank < Most; rank++) _lines[i].Flames[rank].SetActive(rank < hero.Stats[i].Rank);
        }
        _role.Text = Ui.Local("TITLE_" + hero.Role);
        _skills.Init(currentHero);
    }

    internal static HeroStatsPanel Build(SceneObject place, float x, float y)
    {
        var board = place.Panel("Hero", x, y, Width, Height);
        var panel = board.Add<HeroStatsPanel>();
        panel._who = board.Text("Who", Width / 2, 262, Width - 110, 48, Letters.OnPaper with { Size = 28, SmallestSize = 17, LineSpacing = 0.9f }, Letters.Ink);
        var words = Letters.OnSign with { Size = 21 };
        var wide = (Width - 44) / (Heroes[0].Stats.Length + 1);
        for (var i = 0; i < Heroes[0].Stats.Length; i++)
        {
            var middle = 22 + (i + 0.5f) * wide;
            var name = board.Text("Name", middle, 222, wide - 8, 28, words, Letters.Faint);
            panel._lines.Add((name, [.. Enumerable.Range(0, Most).Select(rank => board.Piece("Flame", "Flame", middle + (rank - 2) * Flame, 192, 22, 25).Owner.Parent!)]));
        }
        var last = Width - 22 - wide / 2;
        board.Text("Role", last, 222, wide - 8, 28, words, Letters.Faint).Says("TITLE_Role");
        panel._role = board.Text("HeroRole", last, 191, wide - 4, 38, words with { Size = 22, Wraps = true, LineSpacing = 0.8f }, Color.Hex("#2F6CCB"));
        panel._skills = CardInforHeroSkill.Build(board, Width - 36, Roll);
        panel._skills.RectTransform.AnchoredPosition = new(Width / 2, 13 + Roll / 2);
        return panel;
    }
}
