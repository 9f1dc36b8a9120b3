using System.Collections;
using System.Diagnostics;
using System.Net;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;
using Quarvel.Engine;
using Quarvel.Simulation;
using ClientPlayer = Quarvel.Client.App.Player;

namespace Quarvel.Server.Lab;

/// Buys and claims in haste, and presses again when nothing happens, while his line hangs and breaks. When he comes back he must own what his game showed when he left.
internal sealed class Customer : IDisposable
{
    private const float Speed = 4;
    private const int AtOnce = 25, Wishes = 10;
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60), Calm = TimeSpan.FromSeconds(2);

    private readonly Random chance;
    private readonly WeakLine line;
    private readonly IEnumerator life;
    private Gamer gamer;

    private Customer(int seed, IPAddress server)
    {
        (chance, line) = (new(seed), new(server));
        (gamer, life) = (new(line), Live());
    }

    private static bool IsFree => ScreenCover.Instance.currentPopupOnTop is null;

    /// What went wrong, a text for each customer whose purse was another one.
    public static async Task<List<string>> Visit(int count)
    {
        using var folder = new ServerFolder();
        var address = new IPAddress([127, 3, (byte)Random.Shared.Next(1, 250), (byte)Random.Shared.Next(1, 250)]);
        await using var server = new GameServer(new() { Folder = folder.Path, Address = address, Clock = new ScaledClock(() => Speed), IsForDevelopers = true });
        await server.Ready;
        List<string> faults = [];
        foreach (var seeds in Enumerable.Range(1, count).Chunk(AtOnce))
        {
            List<Customer> inside = [.. seeds.Select(seed => new Customer(seed, address))];
            for (var clock = Stopwatch.StartNew(); inside.Count > 0;)
            {
                Thread.Sleep(5);
                var passed = (float)clock.Elapsed.TotalSeconds * Speed;
                clock.Restart();
                foreach (var customer in inside.ToArray())
                {
                    try
                    {
                        if (customer.Stays(passed))
                            continue;
                    }
                    catch (TimeoutException fault)
                    {
                        faults.Add(fault.Message);
                    }
                    customer.Dispose();
                    inside.Remove(customer);
                }
            }
        }
        return faults;
    }

    public void Dispose()
    {
        gamer.Dispose();
        line.Dispose();
    }

    /// False when he has gone.
    private bool Stays(float passed)
    {
        gamer.Enter();
        if (!life.MoveNext())
            return false;
        if (gamer.Errors.Count > 0)
            throw new TimeoutException("An error: " + string.Join('\n', gamer.Errors));
        gamer.Frame(passed);
        return true;
    }

    /// A frame between two steps.
    private IEnumerator Live()
    {
        foreach (var _ in Until(() => gamer.IsSignedIn && gamer.IsAtHome && GameSingleton.Instance.ShopDataManager.DailyDealItems.Count > 0))
            yield return null;
        for (var i = 0; i < 3; i++)
            gamer.Send(OperationsCode.AddGem);
        foreach (var _ in Until(() => ClientPlayer.Me.gem >= 3000))
            yield return null;

        var before = gamer.Describe();
        for (var wishes = 0; wishes < Wishes; wishes++)
        {
            var press = Choose();
            for (var again = chance.Next(1, 4); again > 0; again--)
            {
                foreach (var _ in Until(() => TapAway() && gamer.IsAtHome))
                    yield return null;
                press();
                if (chance.Next(3) == 0)
                    line.Hold(TimeSpan.FromSeconds(chance.NextDouble() * 1.5));
                else if (chance.Next(8) == 0)
                    line.Break();
                for (var frames = chance.Next(30); frames > 0; frames--)
                    yield return null;
            }
        }

        // All has arrived, and for a while nothing changes.
        var (shown, since) = ("", Stopwatch.StartNew());
        foreach (var _ in Until(() =>
        {
            if (!TapAway() || !gamer.IsAtHome || TCPServer.Instance.Session.BytesWaiting > 0 || gamer.Describe() != shown)
                (shown, since) = (gamer.Describe(), Stopwatch.StartNew());
            return since.Elapsed > Calm;
        }))
            yield return null;

        if (shown == before)
            throw new TimeoutException(gamer.Id + " got nothing for all his haste");
        var account = (gamer.Id, KnownServer.Key);
        gamer.Dispose();
        gamer = new(line, account);
        var late = Stopwatch.StartNew();
        while (!gamer.IsSignedIn || gamer.Describe() != shown)
        {
            if (late.Elapsed > Patience)
                throw new TimeoutException($"{account.Id}\nshown:      {shown}\nnext login: {gamer.Describe()}");
            yield return null;
        }
    }

    private IEnumerable Until(Func<bool> done)
    {
        for (var clock = Stopwatch.StartNew(); !done();)
            yield return clock.Elapsed < Patience ? null : throw new TimeoutException($"{gamer.Id} waits for ever.\n{gamer.LastWords()}");
    }

    /// Nothing lies over what he wants to press. The cover of a purchase goes by itself, and a pack when he has seen it.
    private static bool TapAway()
    {
        if (ScreenCover.Instance.currentPopupOnTop?.Owner.Get<BasePopup>() is { IsClosing: false } popup and not (LoadingPopup or OpenCardPackPopup))
            popup.ClosePopup();
        return IsFree;
    }

    private Action Choose()
    {
        var (shop, cards) = (GameSingleton.Instance.ShopDataManager, GameSingleton.Instance.CardManager);
        switch (chance.Next(11))
        {
            case 0: return () => new ShopPurchase(shop.ShopGoldItems[0], default).Buy();
            case 1: return () => new ShopPurchase(shop.ShopCardPackItems[chance.Next(2)], default).Buy();
            case 2 or 3: return () =>
            {
                if (shop.DailyDealItems.Find(deal => !deal.isCollected) is { } deal)
                    new ShopPurchase(deal, default).Buy();
            };
            case 4: return () => MessageBus.Publish(new RequestRefreshDailyDeal(DailyDealBar.ByGems));
            case 5: return () => MessageBus.Publish(new LuckySpinRequest(DailySpinType.GemSpin, 5));
            case 6: return () => MessageBus.Publish(new LuckySpinRequestRefresh(0));
            case 7: return () => MessageBus.Publish(new RequestBuyQuest());
            case 8: return () => MessageBus.Publish(new RequestGoldExchange(50));
            case 9: return () => GameSingleton.Instance.UserOfferManager.OfferList.Find(offer => !offer.IsSoldOut)?.BuyItem();
            default:
                if (cards.GetAllCardData().Find(card => card.CurrentDupCard > 2) is not { } grown)
                    return () => MessageBus.Publish(new RequestAddChest());
                return () =>
                {
                    PopupManager.Instance.ShowCardInfo(new(grown.CardId));
                    GameLoop.Find<CardInfoPopup>()?.OnUpgradeCardBtnClicked();
                };
        }
    }
}
