/*
 * Sets off sounds, popups and effects by single calls, each handed on to the game's own managers.
 * ReloadSounds and TryRecordings both load everything anew; only the second passes a loader that
 * looks in Folder first.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Shop;

namespace Quarvel.Client.DevTools;

/// What can be heard of the game, to be had at once.
public static class SoundToolUiManager
{
    private static readonly Vector3 Purse = new(-1.5f, 5.5f, 0);

    private static SoundToolManager Sounds => GameSingleton.Instance.SoundToolManager;

    /// Where recordings are looked for.
    public static string Folder => Path.Combine(DataFolder.Path ?? DataFolder.Default, "sounds");

    public static void ReloadSounds() => Sounds.LoadSounds(true);
    public static void TryRecordings() => Sounds.LoadSounds(true, new StandaloneSoundLoader(GameSingleton.Instance.GetCommonTiming(), Folder));
    public static void ShowDemoPopup() => PopupManager.Instance.ShowMessagePopup(new() { message = "Test popup, Test popup, Test popup", confirmBtnText = "Confirm", negativeBtnText = "Cancel" });
    public static void ShowCoinFlyingEffect() => Fly(ResourceType.Gold);
    public static void ShowExpFlyingEffect() => Fly(ResourceType.EXPIcon);

    /// Nobody pays for it.
    public static void ShowPopupCardPack()
    {
        PopupManager.Instance.ShowCardPackPopup(CardPackType.GiantPack, null);
        // Stands in for the server's answer: 900 gold, 40 of card 1001 and 3 of card 1014. The
        // pack's UID is read now, not when the answer is published.
        var pack = new PackDataResponseFromServer(new(CardPackType.GiantPack) { cardDatas = [new(CardType.Gold, 900), new(CardType.CardUnit, 40, 1001), new(CardType.CardUnit, 3, 1014)] }, GameSingleton.Instance.CurrentTimePackUID!);
        // The popup is asked for first and the answer follows a second later over the bus, as a
        // reply would.
        Timers.AfterSeconds(1, () => MessageBus.Publish(pack));
    }

    private static void Fly(ResourceType what) => PopupManager.Instance.GuiEffectManager.CastEffectIncrease(what, 10, Vector3.Zero, Purse, 2, null, 0.05f);
}
