/*
 * Describes the player to others, computed from his record at each call. Presence is what
 * ShowPresence compares to find news for friends; Row is his line in a list, with Rank at -1, and
 * ListOfPeople adds the Status to it; Profile is the full view with his active deck.
 */
namespace Quarvel.Server;

internal partial class Player
{
    /// <summary>
    /// Being offline counts first: a player who leaves while his table is still set shows as
    /// Offline, not InBattle.
    /// </summary>
    public Presence Presence => !IsOnline ? Presence.Offline : Record.Battles.Table != "" ? Presence.InBattle : Presence.Online;

    /// The player in a list of players.
    public LeaderBoardDataItem Row() => new()
    {
        UserId = Id,
        Name = Record.Name,
        Level = Record.Level,
        Arena = Record.Battles.Arena,
        Trophy = Trophies,
        Country = Record.Country,
        AvatarId = Record.AvatarId,
        SocialId = Record.SocialId,
        Rank = -1,
    };

    /// What everybody may know of the player; his rank is told by the leaderboard.
    public Parameters Profile()
    {
        // Without an active deck a new one stands in, so the reads below don't meet null.
        var deck = Record.ActiveDeck ?? new();
        // Cards counts all he owns, but CardsData holds only the hero and the cards of this deck.
        return new()
        {
            [ParameterCode.UserId] = Id,
            [ParameterCode.SocialId] = Record.SocialId,
            [ParameterCode.FakeId] = Record.FakeId,
            [ParameterCode.UserName] = Record.Name,
            [ParameterCode.AvatarId] = Record.AvatarId,
            [ParameterCode.Exp] = Record.Exp,
            [ParameterCode.Level] = Record.Level,
            [ParameterCode.Country] = Record.Country,
            [ParameterCode.MaxTrophy] = Record.Battles.MaxTrophies,
            [ParameterCode.Trophy] = Trophies,
            [ParameterCode.BattleWinCount] = Record.Battles.Wins,
            [ParameterCode.Arena] = Record.Battles.Arena,
            [ParameterCode.Cards] = Record.Cards.Count,
            [ParameterCode.Desks] = RecordJson.Write(new Desk
            {
                DeskId = deck.DeskId,
                HeroId = deck.HeroId,
                Datas = deck.Datas,
                Active = true,
                CardsData = RecordJson.Write(Record.Cards.Where(card => card.CardId == deck.HeroId || deck.Datas.Contains(card.CardId))),
            }),
        };
    }
}
