/*
 * Fills the parts of a card tile (avatar, frame, footer and name) with sprites and colours looked
 * up in the VisualDatabaseManager. SetCardUIBlock hands one card's id, rarity and name to the
 * parts it has, and each part passes its result on to a SetImageBlock or SetTextBlock. A target
 * that nobody assigned is looked up on creation; while it is null, setting it does nothing.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Who stands on a card.
public sealed class SetCardAvatarBlock : Component
{
    public CardAvatarType type = CardAvatarType.Rectangle;
    public SetImageBlock? setImageBlock;

    public void Set(int cardID) => setImageBlock?.Set(GameSingleton.Instance.VisualDatabaseManager.GetCardAvatar(type, cardID));
    public void SetBigAvatar(int cardID) => setImageBlock?.Set(GameSingleton.Instance.VisualDatabaseManager.GetHeroBigAvatar(cardID));

    /// Only how rare the card is.
    public void SetCardIconByRarity(int cardId, bool isNativeSize)
    {
        // The pattern turns down a card without config data as well as one that is not enabled in
        // the game. Both log the same error and leave the present picture alone.
        if (GameSingleton.Instance.GameConfigManager.GetCardConfigData(cardId) is not { Isenableingame: true } card)
        {
            LogMessage.LogError("Card not found: " + cardId);
            return;
        }
        // The rarity's text form ends the resource name, so a new rarity needs a sprite under the
        // matching name.
        var path = "GUI/Quest/quest_reward_card_" + card.RARITY;
        if (Resources.Load<Sprite>(path) is { } icon) setImageBlock?.Set(icon, isNativeSize);
        else LogMessage.LogError("File not found: " + path);
    }

    public void Show(bool isEnable) => Owner.SetActive(isEnable);

    /// <summary>
    /// An image block assigned beforehand, by a template for example, wins over the lookup.
    /// </summary>
    protected override void OnCreated() => setImageBlock ??= Get<SetImageBlock>();
}

public sealed class SetCardFrameBlock : Component
{
    public CardAvatarType type = CardAvatarType.Rectangle;
    public SetImageBlock? setImageBlock;

    public void Set(Rarity rarity) => setImageBlock?.Set(GameSingleton.Instance.VisualDatabaseManager.GetCardFrame(type, rarity));
    public void Show(bool isEnable) => Owner.SetActive(isEnable);

    protected override void OnCreated() => setImageBlock ??= Get<SetImageBlock>();
}

/// The plate at a card's lower edge.
public sealed class SetCardFooterBlock : Component
{
    public SetImageBlock? setImageBlock;

    public void Set(Rarity rarity) => setImageBlock?.Set(GameSingleton.Instance.VisualDatabaseManager.GetCardFooterFrameSprite(rarity));
    public void Show(bool isEnable) => Owner.SetActive(isEnable);

    protected override void OnCreated() => setImageBlock ??= Get<SetImageBlock>();
}

/// A name in the colour of its rarity.
public sealed class SetCardNameBlock : Component
{
    public SetTextBlock? setTextBlock;

    public void Set(string name, Rarity rarity)
    {
        if (setTextBlock is null) return;
        setTextBlock.Set(name);
        // This overload takes a colour and leaves the text just written as it is.
        setTextBlock.Set(GameSingleton.Instance.VisualDatabaseManager.GetCardNameColorByRarity(rarity));
    }

    protected override void OnCreated() => setTextBlock ??= Get<SetTextBlock>();
}

/// A whole card tile; parts that it lacks are left out.
public sealed class SetCardUIBlock : Component
{
    public SetCardAvatarBlock? setCardAvatarBlock;
    public SetCardFrameBlock? setCardFrameBlock;
    public SetCardFooterBlock? setCardFooterBlock;
    public SetCardNameBlock? setCardNameBlock;

    /// <summary>
    /// The rarity is not checked against the card's own, so the caller must pass the one that
    /// belongs to cardID.
    /// </summary>
    public void Init(int cardID, Rarity rarity, string name)
    {
        setCardAvatarBlock?.Set(cardID);
        setCardFrameBlock?.Set(rarity);
        setCardFooterBlock?.Set(rarity);
        setCardNameBlock?.Set(name, rarity);
    }
}
