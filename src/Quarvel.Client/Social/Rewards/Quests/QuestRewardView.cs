/*
 * Shows one reward as a picture with its quantity and opens a detail popup on a tap. SetData
 * stores the reward that RefreshView and OnClick work from, and Leave plays the exit that the next
 * RefreshView undoes.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Rules;

namespace Quarvel.Client.Social;

/// What a quest pays; a tap tells more.
public sealed class QuestRewardView : Component
{
    internal SetTextBlock _rewradQuantityText = null!;
    internal Image picture = null!;

    /// <summary>
    /// Null until SetData; RefreshView and OnClick do nothing until then.
    /// </summary>
    private Reward? _questRewardData;

    public void SetData(Reward reward)
    {
        _questRewardData = reward;
        RefreshView();
    }

    public void RefreshView()
    {
        if (_questRewardData is not { } reward) return;
        // Leave's tweens may still run when the view gets a new reward; they are stopped first, or
        // they would shrink and move it again after the reset.
        Tweens.Kill(this);
        (Transform.LocalScale, picture.RectTransform.AnchoredPosition) = (Vector3.One, new(45, 45));
        _rewradQuantityText.Set($"x{reward.Quantity:N0}");
        picture.Sprite = Picture(reward);
    }

    /// <summary>
    /// Reward types without a case of their own get the gold picture, and a card without config
    /// data counts as Common.
    /// </summary>
    internal static Sprite? Picture(Reward reward)
    {
        var pictures = GameSingleton.Instance.VisualDatabaseManager;
        return reward.Type switch
        {
            RewardType.Card => Resources.Load<Sprite>("GUI/Quest/quest_reward_card_" + (GameSingleton.Instance.GameConfigManager.GetCardConfigData(reward.Id)?.RARITY ?? Rarity.Common)),
            RewardType.Pack => pictures.GetPackPNG(reward.Id),
            RewardType.Gem => pictures.GetResourceSprite(ResourceType.Gem),
            RewardType.Key => pictures.GetResourceSprite(ResourceType.Key),
            _ => pictures.GetResourceSprite(ResourceType.Gold),
        };
    }

    public void SetActive(bool isShown) => Owner.SetActive(isShown);

    public void OnClick()
    {
        if (_questRewardData is not { } reward) return;
        // A card is announced by its rarity, other rewards by their name.
        var (key, name) = reward.Type == RewardType.Card
            ? ("Quest_Title_Card_Reward_Message", Ui.Local("TITLE_RARITY_" + (GameSingleton.Instance.GameConfigManager.GetCardConfigData(reward.Id)?.RARITY ?? Rarity.Common)))
            : ("Quest_Title_Reward_Message", Ui.NameOf(reward));
        PopupManager.Instance.ShowQuestRewardDetailPopup(Ui.Local(key, $"{reward.Quantity:N0}", name));
    }

    /// Hops out of the paper and is gone.
    internal void Leave()
    {
        picture.RectTransform.MoveAnchoredYTo(75, 0.18f).Eased(Ease.OutQuad).For(this);
        // Starts just after the 0.18 second hop and ends at 0.4 seconds.
        Transform.ScaleTo(0, 0.2f).Eased(Ease.InBack).Delayed(0.2f).For(this);
    }
}
