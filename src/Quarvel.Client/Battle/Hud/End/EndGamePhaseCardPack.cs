namespace Quarvel.Client;

/// <summary>Asks the server for what is in the won pack.</summary>
public readonly record struct RequestOpenCardPackEvent(bool isEnoughKey);

/// <summary>The player leaves the won pack behind.</summary>
public readonly struct SkipPackRequest;

/// <summary>The keys are on their way into a pack.</summary>
public readonly record struct RequestDecreaseKeyBeforeOpenCardpack(int numberKey);

/// <summary>The pack that was won.</summary>
public sealed class EndGamePhaseCardPack : Component
{
    private EndGamePopup endGamePopup = null!;
    private EndGamePopupData endGamePopupData;

    public void Init(EndGamePopup popup, EndGamePopupData data)
    {
        (endGamePopup, endGamePopupData) = (popup, data);
        if (data.state != GameState.Win || data.isPlayWithFriend || data.winRewardData is not { packId: >= 0 })
        {
            popup.OnClick_ButtonHome();
            return;
        }
        Show(true);
    }

    public void Show(bool isEnable) => Owner.SetActive(isEnable);
}
