using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// A leather roll with the things that a hero can do besides fighting.
public sealed class CardInforHeroSkill : Component
{
    private const float LargestPicture = 110;

    private static readonly int[] Indices = [5, 6, 7];

    private readonly List<(SceneObject Owner, Image Picture, Label Name)> listItems = [];

    private int _hero;

    public void Init(int heroID)
    {
        _hero = heroID;
        for (var i = 0; i < listItems.Count; i++)
        {
            var (place, picture, name) = listItems[i];
            var skill = CardManager.GetSkill(heroID, Indices[i]);
            place.SetActive(Has(skill));
            if (!Has(skill)) continue;
            picture.Show(GameSingleton.Instance.VisualDatabaseManager.GetCardSquareAvatar(skill));
            name.Text = Ui.Local($"SKILL_NAME_{skill}");
        }
    }

    /// For who will look at her next.
    public static void Paint(int hero)
    {
        foreach (var index in Indices) Resources.LoadInBackground<Sprite>($"GUI/Troop-Square-Avatar/card_{CardManager.GetSkill(hero, index)}");
    }

    private static bool Has(int skill) => GameSingleton.Instance.GameConfigManager.GetSkillSpellValues(skill) is not null;

    internal static CardInforHeroSkill Build(SceneObject parent, float width, float height)
    {
        var roll = parent.Part("Skills", 0, 0, width, height);
        roll.Face("Roll").BlocksTouches = false;
        var skills = roll.Add<CardInforHeroSkill>();
        for (var i = 0; i < Indices.Length; i++) skills.Add(i, width / Indices.Length, height);
        return skills;
    }

    private void Add(int i, float wide, float height)
    {
        var place = Owner.Part($"Skill{i + 1}", (i + 0.5f) * wide, height / 2, wide, height);
        place.TouchArea();
        place.Add<Button>().Clicked += () => PopupManager.Instance.ShowSkillInfoPopup(Indices[i], _hero, place.Transform.Position);
        place.Add<GameButtonFXPunch>();
        place.Add<GameButtonSound>();
        var size = Math.Min(LargestPicture, height - 56);
        var middle = height - 14 - size / 2;
        place.Piece("Frame", "Portrait", wide / 2, middle, size, size).BlocksTouches = false;
        var picture = place.Picture("Picture", "", wide / 2, middle, new(size - 14));
        place.Icon("GUI/Kit/Sign_Info", (wide + size) / 2, middle + size / 2 - 6, 34);
        listItems.Add((place, picture, place.Text("Name", wide / 2, 29, wide - 16, 38, Letters.OnSign with { Size = 24, Wraps = true, LineSpacing = 0.85f })));
    }
}
