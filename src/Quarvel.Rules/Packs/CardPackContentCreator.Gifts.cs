namespace Quarvel.Rules;

/// Packs whose content does not depend on luck alone.
public sealed partial class CardPackContentCreator
{
    /// The packs of the first battles hold exactly what their row says.
    public CardPackContentData CreateTutorialPack(TutorialCardPackConfigData row)
    {
        var content = new CardPackContentData(row.CARDPACKTYPE);
        Add(content, CardType.Gold, row.Goldvalue);
        Add(content, CardType.Gem, row.Gemvalue);
        for (var i = 0; i < row.Cardid.Length; i++)
            Add(content, CardType.CardUnit, row.Cardvalue[i], row.Cardid[i]);
        return content;
    }

    /// A season's last pack. Whatever is not common comes from the cards that the player lacks, while there are any.
    public CardPackContentData CreateSeasonPack(SeasonRewardConfigData row, IReadOnlySet<int> ownedCardIds)
    {
        var content = new CardPackContentData(CardPackType.ChampionPack);
        Add(content, CardType.Gold, row.Goldreward);
        Add(content, CardType.Gem, row.Gemreward);
        Add(content, CardType.Key, row.Keyreward);
        AddCards(Rarity.Common, row.Commoncardreward / 2);
        AddCards(Rarity.Common, row.Commoncardreward - row.Commoncardreward / 2);
        AddCards(Rarity.Rare, row.Rarecardreward);
        AddCards(Rarity.Epic, row.Epiccardreward);
        AddCards(Rarity.Hero, row.Herocardreward);
        AddCards(Rarity.Legendary, row.Legendcardreward);
        return content;

        void AddCards(Rarity rarity, int quantity)
        {
            var pool = _arenaToCardDatas[(numOfArena, rarity)].FindAll(card => content.cardDatas.TrueForAll(known => known.unitId != card.Id || known.cardType != CardType.CardUnit));
            var missing = rarity == Rarity.Common ? [] : pool.FindAll(card => !ownedCardIds.Contains(card.Id));
            if (missing.Count > 0)
                pool = missing;
            if (pool.Count > 0)
                Add(content, CardType.CardUnit, quantity, Draw(pool).Id);
        }
    }

    private static void Add(CardPackContentData content, CardType type, int quantity, int cardId = 0)
    {
        if (quantity > 0)
            content.cardDatas.Add(new(type, quantity, cardId));
    }
}
