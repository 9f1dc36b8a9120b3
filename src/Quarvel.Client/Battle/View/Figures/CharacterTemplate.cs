using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// The figure of any card. Cards with a picture class of their own get that, all others fight as their row says.
[Template("Prefabs/CharacterPrefabs/*")]
internal static class CharacterTemplate
{
    public static SceneObject? Build(string prefab)
    {
        if (!int.TryParse(prefab.Replace("Prefab", ""), out var card) || GameSingleton.Instance.CardManager.GetCardConfigData(card, false) is not { } row) return null;
        var figure = CharacterParts.Figure(card, row);
        figure.Owner.Add(ViewOf(card) ?? (row.Projectilespeed > 0 ? typeof(BaseRangerTroopViewController) : typeof(BaseTroopMeleeViewController)));
        return figure.Owner;
    }

    private static Type? ViewOf(int card) =>
        ComponentTypes.Find($"Troop{card}ViewController") ?? ComponentTypes.Find($"Spell{card}ViewController")
        ?? ComponentTypes.Find(GameplayGeneralVariables.GetTroopTypeByID(card) == TroopType.Hero ? $"Hero{card}ViewController" : $"Skill{GameplayGeneralVariables.GetSkillId(card)}ViewController");
}
