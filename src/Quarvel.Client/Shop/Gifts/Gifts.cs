using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Rules;

namespace Quarvel.Client.Shop;

/// A screen that the player has open wants to show what he has just been given. Otherwise that waits until he has nothing else before him at home.
public readonly struct ShowGifts;

/// What the player was given and has not seen yet. It is his from the answer on; this is kept on the device, so that closing the game costs nobody the sight of it.
public sealed class Gifts
{
    private const string SaveId = "unseen-gifts";

    public static Gifts Now => Engine.Run.Get<Gifts>();

    private readonly List<Gift> _unseen = SaveFiles.Load<List<Gift>>(SaveId) ?? [];

    public Gifts()
    {
        var gold = new Reward(RewardType.Gold, 0, 1);
        SaveFiles.Rehearse<List<Gift>>([new() { Pack = new() { Entries = [new() { Thing = gold }], Bonus = [gold] }, Prizes = [gold] }]);
        SaveFiles.Rehearse(new CacheShowCardPackPopup());
    }

    /// The last won pack, as long as it is neither opened nor left behind. The server keeps it.
    public WinRewardData? WonPack { get; set; }

    /// Older games named no owner.
    public Gift? Next => _unseen.Find(gift => gift.Screen is null && (gift.Owner == "" || gift.Owner == Player.Account.UserId));
    public bool IsAnyShown => _unseen.Exists(gift => gift.Screen is not null);

    public Gift? FindPack(string uid) => _unseen.Find(gift => gift.Pack?.UID == uid);

    public Gift Add(Gift gift)
    {
        gift.Owner = Player.Account.UserId;
        _unseen.Add(gift);
        Save();
        return gift;
    }

    /// Cards join the collection at once; coins lie in the purse already.
    public Gift AddPrizes(Reward[] prizes, string source, int bonus = 0)
    {
        foreach (var card in prizes.Where(prize => prize.Type == RewardType.Card)) GameSingleton.Instance.CardManager.TakeCopies(card.Id, card.Quantity, source);
        return Add(new() { Prizes = prizes, Bonus = bonus });
    }

    public void PutAwaySeen()
    {
        if (_unseen.RemoveAll(gift => gift.Screen is { IsOpen: false }) > 0) Save();
    }

    public void Save() => SaveFiles.Save(SaveId, _unseen);
}
