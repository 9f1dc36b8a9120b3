/*
 * Gathers the contents of a card pack as a list of slots, with optional lists for second choices
 * and bonus cards. New entries go through AddCard; SetValue and AddOrUpdate first look for an
 * entry to change and add one if none matches.
 */
using System.Text;
using Quarvel.Simulation;

namespace Quarvel.Protocol;

public sealed class CardPackContentData
{
    public CardPackType cardPackType { get; set; }
    public List<CardFromCardPackData> cardDatas { get; set; } = [];

    /// The other choice beside each entry, in packs that let the player choose.
    public List<CardFromCardPackData>? dualChoiceCardDatas { get; set; }

    public List<CardFromCardPackData>? bonusCardData { get; set; } = [];

    public CardPackContentData()
    {
    }

    public CardPackContentData(CardPackType cardPackType) => this.cardPackType = cardPackType;

    public void AddCard(CardFromCardPackData data, bool hasDualChoice)
    {
        cardDatas.Add(data);
        // The placeholder keeps both lists in step by index; without a list of second choices
        // nothing is added.
        if (hasDualChoice)
            dualChoiceCardDatas?.Add(new(CardType.NULL, 0));
    }

    public void SetValue(CardFromCardPackData data)
    {
        // Matches by type alone, so two unit cards with different ids would both get the new
        // quantity.
        var known = cardDatas.FindAll(card => card.cardType == data.cardType);
        foreach (var card in known)
            card.quantity = data.quantity;
        if (known.Count == 0)
            AddCard(data, false);
    }

    public void AddOrUpdate(CardFromCardPackData data)
    {
        // Matches by type and unit: 3 more of a card that has 5 makes 8. A new entry is the given
        // object itself, so later additions change that object too.
        var known = cardDatas.Find(card => card.cardType == data.cardType && card.unitId == data.unitId);
        if (known == null)
            AddCard(data, false);
        else
            known.quantity += data.quantity;
    }

    public CardFromCardPackData? GetCardByCardType(CardType type) => cardDatas.Find(card => card.cardType == type);

    public override string ToString()
    {
        var text = new StringBuilder($"{cardPackType}\n");
        for (var slot = 0; slot < cardDatas.Count; slot++)
            text.Append($"- slot {slot}: {cardDatas[slot]}\n");
        if (bonusCardData != null)
            text.Append("-- bonus card: ").AppendJoin(", ", bonusCardData);
        return text.ToString();
    }
}
