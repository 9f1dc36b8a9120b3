using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// <summary>What happens between the wish for a battle and its scene.</summary>
internal static class BattleEntrance
{
    /// <summary>A shorter wait needs no sign.</summary>
    private const float Patience = 0.2f;

    private const float LongestWait = 60;

    /// <summary>Until everything is there that the battle shows.</summary>
    public static IEnumerator Prepare()
    {
        BattleSetup.Settle();
        BattleSupplies.Order();
        var (asked, isCovered) = (Time.UnscaledNow, CacheTool.isMatching);
        while (BattleSupplies.AreMissing)
        {
            if (!isCovered && Time.UnscaledNow - asked > Patience)
            {
                PopupManager.Instance.ShowLoadingPopup(LongestWait, null, true);
                isCovered = true;
            }
            yield return null;
        }
        // What the workers left lying about, and the pictures of the last battle, would stay for the whole of this one.
        if (Time.UnscaledNow > asked) GC.Collect(2, GCCollectionMode.Aggressive);
    }
}
