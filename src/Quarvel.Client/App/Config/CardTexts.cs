namespace Quarvel.Client.App;

public static class CardTexts
{
    private const int FirstSkill = 500, LastSkill = 999;

    extension(CardConfigData card)
    {
        /// Its name in the player's language.
        public string Title => GameSingleton.Instance.GameConfigManager.GetLocalization((card.Id is >= FirstSkill and <= LastSkill ? "SKILL_NAME_" : "CARD_NAME_") + card.Id, card.Name);
    }
}
