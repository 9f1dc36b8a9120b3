using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;
using Quarvel.Client.Tutorial;

namespace Quarvel.Client.Lobby;

/// The way into battle, and beside it the one to casual modes.
public sealed class FunctionBar : Component
{
    private const float FlySeconds = 1, AloneShift = 97;

    // Pieces of the template
    public SceneObject buttonCasual = null!, buttonStartBattle = null!;
    public Image arenaSign = null!;
    public SetTextBlock arenaName = null!, arenaNumber = null!;

    private readonly Bag _disposable = new();

    /// The sign of the arena, and where it is.
    public void RefreshUI()
    {
        var (game, arena) = (GameSingleton.Instance, Player.Me.Arena);
        arenaSign.Sprite = game.VisualDatabaseManager.GetArenaSIcon(arena);
        arenaName.Set(game.GameConfigManager.GetArenaName(arena));
        arenaNumber.Set($"{arena}");
        CheckUnlockPlaygroundButton();
    }

    public void CheckUnlockPlaygroundButton()
    {
        var from = PlatformServicesProvider.Instance.RemoteConfigService?.GetIntValue(RemoteConfigKeys.ARENA_UNLOCK_PLAYGROUND_KEY) ?? int.MaxValue;
        var isOpen = Player.Me.arenaData?.currentArena >= from && GameSingleton.Instance.TutorialManager.TutorialOver;
        buttonCasual.SetActive(isOpen);
        RectTransform.AnchoredPosition = new(isOpen ? 0 : AloneShift, RectTransform.AnchoredPosition.Y);
    }

    public void OnStartBattleButtonClick() => MessageBus.Publish(new RequestStartBattle());

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<UnlockFeatureAfterFinishTut>(_ => CheckUnlockPlaygroundButton()).AddTo(_disposable);
        RefreshUI();
        if (EndBattleInfo.Last.isWin) Run(BringRewards());
        else PlayerResourcesBar.CountGold();
    }

    protected override void OnDisabled() => _disposable.Clear();

    /// What the last battle brought flies to where it is counted, once nothing covers home any more.
    private IEnumerator BringRewards()
    {
        yield return Wait.Seconds(1);
        yield return Wait.Until(() => !WaitingFlames.AreTended && ScreenCover.Instance.currentPopupOnTop is null && TutorialViewController.Instance.CurrentStep is null or ClickToCardManagerTab);
        var ended = EndBattleInfo.Last;
        ended.isWin = false;
        var isRanked = BattleSetup.Now.ScoreMode == GameplayScoreMode.Ranking;
        if (isRanked)
        {
            // Who hurried into the next lesson has other things to look at.
            if (GameSingleton.Instance.TutorialManager.IsInBattle) ended.isIncreseTrophy = false;
            if (!ended.isIncreseTrophy)
            {
                PlayerResourcesBar.CountGold();
                yield break;
            }
            Fly(CurrencyType.Trophy);
            ended.isIncreseTrophy = false;
            if (ended.isIncreseGold) yield return Wait.Seconds(FlySeconds);
        }
        if (!ended.isIncreseGold) yield break;
        // The counter begins with what it shows.
        Fly(CurrencyType.Gold);
        ended.isIncreseGold = false;

        void Fly(CurrencyType type) => MessageBus.Publish(new ItemResourcePurchasedEvent(type, (isRanked ? buttonStartBattle : buttonCasual).Transform.Position, FlySeconds));
    }
}
