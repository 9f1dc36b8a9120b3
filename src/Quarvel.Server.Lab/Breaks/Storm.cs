using System.Diagnostics;
using System.Net;
using System.Text.Json;
using Quarvel.Client.App;
using Quarvel.Client.Online;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;
using Quarvel.Engine;
using ClientPlayer = Quarvel.Client.App.Player;

namespace Quarvel.Server.Lab;

/// Two friends play the real game while their lines break at any moment: at home, in the search, in battle, while they pay and open packs.
/// They must come back by themselves, and whatever their games show must be what the server has.
internal sealed class Storm : IDisposable
{
    private const float Speed = 4;
    private const double SecondsBetweenBreaks = 3;
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(90);

    private readonly Random chance;
    private readonly string accounts;
    private readonly Gamer[] all;
    private readonly Stopwatch clock = Stopwatch.StartNew();
    private double last, nextBreak;

    private Storm(int seed, string accounts, IPAddress server)
    {
        (chance, this.accounts) = (new(seed), accounts);
        all = [new(new WeakLine(server)), new(new WeakLine(server))];
    }

    public int Breaks { get; private set; }
    public int Battles { get; private set; }
    public int Duels { get; private set; }
    public int Purchases { get; private set; }

    /// On the clock of the games.
    public double Seconds { get; private set; }

    /// What went wrong, or nothing.
    public string Fault { get; private set; } = "";

    public static async Task<Storm> Play(int seed, double gameSeconds, Action<Storm>? tell = null)
    {
        using var folder = new ServerFolder();
        var address = new IPAddress([127, 3, (byte)Random.Shared.Next(1, 250), (byte)Random.Shared.Next(1, 250)]);
        // For developers: there the players get the gems that they spend.
        await using var server = new GameServer(new() { Folder = folder.Path, Address = address, Clock = new ScaledClock(() => Speed), IsForDevelopers = true });
        await server.Ready;
        using var storm = new Storm(seed, System.IO.Path.Combine(folder.Path, "server.db"), address);
        try
        {
            storm.Begin();
            while (storm.Seconds < gameSeconds)
            {
                storm.DoSomething();
                tell?.Invoke(storm);
            }
        }
        catch (TimeoutException late)
        {
            storm.Fault = late.Message;
        }
        return storm;
    }

    public void Dispose()
    {
        foreach (var gamer in all)
        {
            gamer.Dispose();
            gamer.Line?.Dispose();
        }
    }

    private void Begin()
    {
        nextBreak = double.MaxValue;
        foreach (var gamer in all)
            Wait(gamer, "The first login", () => gamer.IsSignedIn);
        var (ann, bob) = (all[0].Enter().Id, all[1].Enter().Id);
        all[0].Enter().Send(OperationsCode.AddFriend, new() { [ParameterCode.UserId] = bob, [ParameterCode.FriendType] = 1 });
        Wait(all[1], "A friend", () => Read(bob).Circle.Requests.Count > 0);
        all[1].Send(OperationsCode.AcceptFriend, new() { [ParameterCode.UserId] = ann });
        Settle();
        nextBreak = clock.Elapsed.TotalSeconds;
    }

    private void DoSomething()
    {
        var gamer = all[chance.Next(all.Length)].Enter();
        switch (chance.Next(10))
        {
            case < 3: Fight(gamer); break;
            case < 5: Duel(gamer, all[0] == gamer ? all[1] : all[0]); break;
            default: Buy(gamer); break;
        }
        Settle();
    }

    private void Fight(Gamer gamer)
    {
        gamer.Search();
        BreakSoon();
        if (!Meets(gamer))
            return;
        End(gamer, gamer);
        Battles++;
    }

    private void Duel(Gamer ann, Gamer bob)
    {
        var bobsId = bob.Enter().Id;
        ann.Enter();
        Quarvel.Client.Social.Duel.Ask("Bob", bobsId);
        BreakSoon();
        // Whoever is away for too long is not called.
        if (!Comes(bob, () => GameLoop.Find<PendingBattleRequestPopup>() is not null))
            return;
        GameLoop.Find<PendingBattleRequestPopup>()!.Accept();
        BreakSoon();
        if (!Meets(ann) || !Meets(bob))
            return;
        End(ann, ann, bob);
        Duels++;
    }

    private void Buy(Gamer gamer)
    {
        var shop = GameSingleton.Instance.ShopDataManager;
        var goods = chance.Next(2) == 0 ? shop.ShopGoldItems : shop.ShopCardPackItems;
        var item = goods[chance.Next(Math.Min(goods.Count, 3))];
        if (ClientPlayer.Me.gem < item.itemData!.price)
        {
            gamer.Send(OperationsCode.AddGem);
            BreakSoon();
            Wait(gamer, "A gift", () => ClientPlayer.Me.gem >= item.itemData.price);
        }
        gamer.Buy(item);
        BreakSoon();
        Purchases++;
    }

    private void End(Gamer loser, params Gamer[] fighters)
    {
        Pass(chance.NextDouble() * 3);
        loser.Enter().Surrender();
        BreakSoon();
        foreach (var fighter in fighters)
        {
            Wait(fighter, "The end of a battle", () => fighter.IsBattleOver);
            fighter.BattlesFought++;
        }
    }

    /// False when the battle doesn't take place: somebody was away for too long.
    private bool Meets(Gamer gamer) => Comes(gamer, () => gamer.IsPlaying);

    private bool Comes(Gamer gamer, Func<bool> done)
    {
        var end = clock.Elapsed.TotalSeconds + 30;
        Wait(gamer, "", () => done() || clock.Elapsed.TotalSeconds > end);
        return done();
    }

    /// All go home, and soon nothing differs any more.
    private void Settle()
    {
        foreach (var gamer in all)
        {
            gamer.Enter().GoHome();
            Wait(gamer, "Home", () => gamer.IsAtHome);
        }
        var nextLook = 0.0;
        foreach (var gamer in all)
            Wait(gamer, "The truth", () =>
            {
                if (clock.Elapsed.TotalSeconds < nextLook)
                    return false;
                nextLook = clock.Elapsed.TotalSeconds + 0.1;
                return gamer.IsAtHome && gamer.Describe() == Gamer.Describe(Read(gamer.Id));
            });
    }

    private void Pass(double seconds)
    {
        for (var end = clock.Elapsed.TotalSeconds + seconds; clock.Elapsed.TotalSeconds < end;)
            Step();
    }

    private void Wait(Gamer gamer, string what, Func<bool> done)
    {
        for (var end = clock.Elapsed + Patience; !Look();)
        {
            if (clock.Elapsed > end)
                throw new TimeoutException($"{what} never comes.\nThe game: {gamer.Describe()}\nServer:   {Gamer.Describe(Read(gamer.Id))}\n{gamer.LastWords()}");
            Step();
        }

        bool Look()
        {
            gamer.Enter();
            return done();
        }
    }

    private void Step()
    {
        Thread.Sleep(5);
        var now = clock.Elapsed.TotalSeconds;
        var passed = (float)(now - last) * Speed;
        last = now;
        Seconds += Math.Min(passed, Time.LongestFrame);
        foreach (var gamer in all)
        {
            gamer.Frame(passed);
            if (gamer.Errors.Count > 0)
                throw new TimeoutException("An error: " + string.Join('\n', gamer.Errors) + "\n" + gamer.LastWords());
        }
        if (now < nextBreak)
            return;
        nextBreak = now - Math.Log(1 - chance.NextDouble()) * SecondsBetweenBreaks;
        Break(all[chance.Next(all.Length)]);
    }

    /// Most faults hide in the moment after a wish.
    private void BreakSoon() => nextBreak = Math.Min(nextBreak, clock.Elapsed.TotalSeconds + chance.NextDouble() * 0.5);

    private void Break(Gamer gamer)
    {
        Breaks++;
        switch (chance.Next(20))
        {
            case 0: gamer.Line?.Hold(TimeSpan.FromSeconds(chance.Next(1, 12))); break;
            case < 4: gamer.Line?.Break(TimeSpan.FromSeconds(chance.NextDouble() * 4)); break;
            case < 8:
                gamer.Enter();
                if (UDPServer.Instance.pState == ProtocolState.LoggedIn)
                    ((IPeerListener)UDPServer.Instance).OnStatusChanged(StatusCode.TimeoutDisconnect);
                break;
            default: gamer.Line?.Break(); break;
        }
    }

    private AccountRecord Read(string userId)
    {
        using var records = new SqliteRecords(accounts);
        return records.Read("account/" + userId).Result is { } record ? JsonSerializer.Deserialize<AccountRecord>(record.Data)! : new();
    }
}
