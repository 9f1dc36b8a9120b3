using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

public enum HeroRole { None, Support, DamageDealer }

/// What is told of a hero who is not yet known: ranks from 1 to 5, and a role.
public sealed record HeroInfo(HeroRole Role, params (string Name, int Rank)[] Stats);

public sealed class HeroStatsPanel : Component
{
    private const int Most = 5;

    private static readonly int[] Skills = [5, 6, 7];

    private static readonly HeroInfo[] Heroes =
    [
        new(HeroRole.DamageDealer, ("Health", 5), ("Damage", 4), ("Reach", 1), ("Pace", 3)),
        new(HeroRole.Support, ("Health", 3), ("Damage", 3), ("Reach", 5), ("Pace", 3)),
    ];

    private readonly List<(Label Name, SceneObject[] Flames)> _lines = [];
    private readonly List<(TroopSquareIcon Picture, Label Name)> _skills = [];
    private Label _role = null!;

    public void SetCurrentHero(int currentHero)
    {
        var hero = Heroes[currentHero];
        for (var i = 0; i < _lines.Count; i++)
        {
            _lines[i].Name.Text = Ui.Local("TITLE_" + hero.Stats[i].Name);
            for (var rank = 0; rank < Most; rank++) _lines[i].Flames[rank].SetActive(rank < hero.Stats[i].Rank);
        }
        _role.Text = Ui.Local("TITLE_" + hero.Role);
        for (var i = 0; i < _skills.Count; i++)
        {
            var skill = CardManager.GetSkill(currentHero, Skills[i]);
            _skills[i].Picture.Show(skill);
            _skills[i].Name.Text = Ui.Local($"SKILL_NAME_{skill}");
        }
    }

    internal static HeroStatsPanel Build(SceneObject place, float x, float y)
    {
        var board = place.Panel("Hero", x, y, 692, 262);
        var panel = board.Add<HeroStatsPanel>();
        var words = Letters.OnSign with { Size = 24, Align = TextAlign.Left };
        for (var i = 0; i < Heroes[0].Stats.Length; i++)
        {
            var middle = 217 - i * 41;
            var name = board.Text("Name", 94, middle, 124, 38, words, Letters.Ink);
            panel._lines.Add((name, [.. Enumerable.Range(0, Most).Select(rank => board.Piece("Flame", "Flame", 182 + rank * 35, middle + 2, 34, 38).Owner.Parent!)]));
        }
        board.Text("Role", 94, 53, 124, 38, words, Letters.Ink).Says("TITLE_Role");
        panel._role = board.Text("HeroRole", 254, 53, 184, 38, words, Color.Hex("#2F6CCB"));
        for (var i = 0; i < Skills.Length; i++)
        {
            var middle = 206 - i * 73;
            panel._skills.Add((TroopSquareIcon.Build(board, "Skill", 396, middle, 68), board.Text("SkillName", 552, middle, 224, 60, words with { Size = 25, Wraps = true, LineSpacing = 0.9f }, Letters.Ink)));
        }
        return panel;
    }
}
