/*
 * Passes sprite, colour and size on to an Image, a SpriteRenderer or both, whichever the object
 * has. Both are looked up on creation unless already assigned.
 */
using System.Numerics;

namespace Quarvel.Client.Kit;

/// A picture that code fills: on a canvas, in the field, or both.
public sealed class SetImageBlock : Component
{
    public Image? image;
    public SpriteRenderer? spriteRenderer;

    public void Set(Sprite? sprite, bool setNativeSize = false)
    {
        if (image is not null)
        {
            image.Show(sprite);
            // Native size concerns the Image alone; the renderer just takes the sprite.
            if (setNativeSize) image.SetNativeSize();
        }
        if (spriteRenderer is not null) spriteRenderer.Sprite = sprite;
    }

    public void Set(Color color)
    {
        if (image is not null) image.Color = color;
        if (spriteRenderer is not null) spriteRenderer.Color = color;
    }

    public void SetWithNative(Sprite? sprite) => Set(sprite, true);

    /// As large as it was painted, but never taller than the place it gets.
    public void SetWithMaxHeight(Sprite? sprite)
    {
        // Read before Set, because the native size overwrites the height of the place. With 100 to
        // spare, a sprite of 300 by 200 ends at 150 by 100, its proportions kept.
        var most = image?.RectTransform.Size.Y ?? 0;
        Set(sprite, true);
        if (image is null || sprite is null || sprite.Size.Y <= most) return;
        image.RectTransform.Size = new(most * sprite.Size.X / sprite.Size.Y, most);
    }

    public void SetSize(Vector2 newSize)
    {
        if (image is not null) image.RectTransform.Size = newSize;
        if (spriteRenderer is not null) spriteRenderer.Size = newSize;
    }

    public void SetEnable(bool isEnable)
    {
        if (image is not null) image.Enabled = isEnable;
    }

    public void Show(bool isEnable) => Owner.SetActive(isEnable);

    protected override void OnCreated()
    {
        image ??= Get<Image>();
        spriteRenderer ??= Get<SpriteRenderer>();
    }
}
