/*
 * Looks up a sprite in the visual database, by pack ID or by resource type and the configured
 * avatar type, and hands it to a SetImageBlock.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

public sealed class SetCardPackStaticAvatarBlock : Component
{
    public SetImageBlock? setImageBlock;

    public void Set(int packID) => setImageBlock?.SetWithMaxHeight(GameSingleton.Instance.VisualDatabaseManager.GetPackPNG(packID));

    /// <summary>
    /// A block that was assigned beforehand is kept; if Get finds none either, Set does nothing.
    /// </summary>
    protected override void OnCreated() => setImageBlock ??= Get<SetImageBlock>();
}

/// The large picture of a currency or another good.
public sealed class SetResourceAvatarBlock : Component
{
    public CardAvatarType type;
    public SetImageBlock? setImageBlock;

    public void Set(ResourceType resourceType) => setImageBlock?.Set(GameSingleton.Instance.VisualDatabaseManager.GetGameResourceSprite(type, resourceType));
    public void Show(bool isEnable) => Owner.SetActive(isEnable);

    protected override void OnCreated() => setImageBlock ??= Get<SetImageBlock>();
}
