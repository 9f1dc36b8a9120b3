using System.Diagnostics;
using System.Globalization;
using Quarvel.Client.Battle;
using Quarvel.Client.Net;
using Quarvel.Engine;

namespace Quarvel.Server.Lab;

/// Somebody who comes from another machine and fights battle after battle in the real game. He says whenever something else lies
/// before him, with the time: `machines` reads that.
internal sealed class Traveller
{
    private const double PictureAge = 2, SearchAgain = 10;

    private readonly Stopwatch clock = Stopwatch.StartNew();
    private readonly Gamer gamer;
    private double lastPicture = double.MinValue, since, nextSearch, patience;
    private int results;

    private Traveller(string server)
    {
        gamer = new(server);
        MessageBus.Subscribe<SnapShootDataEvent>(_ => lastPicture = Now);
    }

    private enum View { Nothing, Home, Battle, Result }

    private double Now => clock.Elapsed.TotalSeconds;

    /// Until somebody ends him.
    public static void Play(string server)
    {
        var screen = Console.Out;
        Console.SetOut(TextWriter.Null);
        var traveller = new Traveller(server);
        View? before = null;
        for (var last = 0.0; ; Thread.Sleep(10))
        {
            var now = traveller.Now;
            traveller.gamer.Frame((float)(now - last));
            last = now;
            var view = traveller.Look();
            if (view != before)
            {
                traveller.since = now;
                traveller.patience = Random.Shared.Next(15, 60);
                traveller.results += view == View.Result ? 1 : 0;
                var time = (DateTime.UtcNow - DateTime.UnixEpoch).TotalSeconds;
                screen.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{time:0.0} {view} {traveller.results}"));
                screen.Flush();
                before = view;
            }
            traveller.GoOn(view);
            foreach (var error in traveller.gamer.Errors)
                Console.Error.WriteLine(error);
            traveller.gamer.Errors.Clear();
        }
    }

    private View Look()
    {
        if (gamer.IsBattleOver)
            return View.Result;
        if (!TCPServer.Instance.isConnect)
            return View.Nothing;
        if (gamer.IsPlaying)
            return Now - lastPicture < PictureAge ? View.Battle : View.Nothing;
        return gamer.IsAtHome && gamer.IsSignedIn ? View.Home : View.Nothing;
    }

    private void GoOn(View view)
    {
        var time = Now - since;
        if (view == View.Home && Now > nextSearch)
        {
            nextSearch = Now + SearchAgain;
            gamer.Search();
        }
        else if (view == View.Result && time > 1)
        {
            since = Now;
            gamer.GoHome();
        }
        else if (view == View.Battle && time > patience)
        {
            since = Now;
            gamer.Surrender();
        }
    }
}
