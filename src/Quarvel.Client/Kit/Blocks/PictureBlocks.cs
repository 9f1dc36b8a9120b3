/*
 * Two small blocks that fill a SetImageBlock, one with a country's flag, the other with the sprite
 * of a ResourceType.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

public sealed class SetCountryFlagBlock : Component
{
    public SetImageBlock? setImageBlock;

    /// <summary>
    /// The flag goes straight to the inner Image, so a SpriteRenderer is not touched.
    /// </summary>
    public void Set(string countryCode) => setImageBlock?.image?.ShowFlag(countryCode);

    protected override void OnCreated() => setImageBlock ??= Get<SetImageBlock>();
}

/// The small icon of a currency or another good.
public sealed class SetSpriteFromDBBlock : Component
{
    public SetImageBlock? setImageBlock;

    public void SetSprite(ResourceType type) => setImageBlock?.Set(GameSingleton.Instance.VisualDatabaseManager.GetResourceSprite(type));
    public void Show(bool isEnable) => Owner.SetActive(isEnable);

    protected override void OnCreated() => setImageBlock ??= Get<SetImageBlock>();
}
