using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Lobby;

/// The lobby comes when its place is painted; the scene before it stays until then.
internal static class LobbyEntrance
{
    private const float Patience = 3;

    public static string Sight => "GUI/LobbyBackground/Arena" + Math.Max(CacheTool.myData.arenaData?.currentArena ?? 1, 1);

    public static IEnumerator Prepare()
    {
        var (sight, asked) = (Resources.LoadInBackground<Sprite>(Sight), Time.UnscaledNow);
        while (!sight.IsDone && Time.UnscaledNow - asked < Patience) yield return null;
    }
}
