using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// <summary>Offers the missing keys for gems, or to do without the pack.</summary>
public sealed class PhaseCardpackOption : Component
{
    public SetTextBlock refillKeyText = null!;
    public Button refillButton = null!;

    private EndGamePhaseCardPack endGamePhaseCardPack = null!;
    private EndGamePopup endGamePopup = null!;

    public void Init(EndGamePhaseCardPack phase, EndGamePopup popup, int numberKeyNeedToBuy, int gemNeeded)
    {
        (endGamePhaseCardPack, endGamePopup) = (phase, popup);
        refillKeyText.Set($"+ {Ui.Local("TITLE_REFILL")} {numberKeyNeedToBuy} {Ui.Local("TITLE_KEYS")}");
        refillButton.Price(ResourceType.Gem, gemNeeded);
        Show(true);
    }

    public void Show(bool enable) => Owner.SetActive(enable);
    public void OnClick_SkipPack() => endGamePopup.RequestSkipPack();
    public void OnClick_OpenPackAndRefillKey() => endGamePhaseCardPack.OpenPackAndRefillKey();
}

/// <summary>The won pack, and the keys it takes.</summary>
public sealed class RewardItemCardpack : Component
{
    private const float KeyStep = 76;

    public FigureImage packVisual = null!;
    public Label packNameText = null!;
    public SceneObject[] keysObjectUI = [];

    /// <summary>Its middle.</summary>
    public System.Numerics.Vector2 keyRow;

    public void InitPack(CardPackType type)
    {
        var config = GameSingleton.Instance.GameConfigManager;
        packVisual.Player.Sheet = Resources.Load<FigureSheet>(GamePictures.Pack(type));
        packVisual.Player.Play("Openable");
        packNameText.Text = config.GetLocalization($"PACK_NAME_{type}", "");
        var keys = config.ConstantsConfig.KeyRequireToOpenPack[(int)type];
        for (var i = 0; i < keysObjectUI.Length; i++)
        {
            keysObjectUI[i].SetActive(i < keys);
            keysObjectUI[i].RectTransform.AnchoredPosition = new(keyRow.X + (i - (keys - 1) / 2f) * KeyStep, keyRow.Y);
        }
    }
}
