namespace Quarvel.Server;

internal partial class Player
{
    private const int CopiesAtStart = 3, DecksAtStart = 3;

    /// State 100 lets the client go on; without a hero it asks for one.
    public void ShowCards(Parameters values)
    {
        values[ParameterCode.Status] = Record.HasHero ? 100 : 1;
        if (!Record.HasHero)
            return;
        values[ParameterCode.Cards] = RecordJson.WritePieces(Record.Cards);
        values[ParameterCode.Desks] = RecordJson.Write(Record.Decks);
    }

    /// The first hero, and with him the cards that everybody begins with.
    public void PickHero(int heroId)
    {
        // The first faces are those of the heroes.
        Record.AvatarId = heroId;
        int[] cards = [heroId, .. Data.Constants.Defaultcardids];
        Record.Cards = [.. cards.Select(id => new InventoryCard((short)id, StartLevel(id), id == heroId ? (ushort)0 : (ushort)CopiesAtStart))];
        Record.Decks = [.. Enumerable.Range(0, DecksAtStart).Select(id => new Desk
        {
            DeskId = (short)id,
            HeroId = (short)heroId,
            Datas = [.. Data.Constants.Defaultcardids],
            Active = id == 0,
        })];
    }

    /// 0 for a card that the player doesn't have.
    public int LevelOf(int cardId) => Record.Cards.Find(card => card.CardId == cardId)?.Level ?? 0;

    public bool IsHero(int cardId) => Data.Config.GetCardConfigData(cardId)?.RARITY == Rarity.Hero;

    public byte StartLevel(int cardId) =>
        (byte)Data.Config.RarityToLevel(Data.Config.GetCardConfigData(cardId)?.RARITY ?? 0);
}
