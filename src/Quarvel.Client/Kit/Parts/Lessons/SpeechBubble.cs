using System.Numerics;

namespace Quarvel.Client.Kit;

/// Something said on paper; its tip ends at the speaker's mouth.
public sealed class SpeechBubble : Component
{
    public SetTextBlock Text { get; private set; } = null!;

    /// `mouth`: From its lower left corner; beside, above or below it.
    internal SpeechBubble Make(Vector2 mouth, float textSize)
    {
        var size = RectTransform.SizeDelta;
        Owner.Face("Bubble");
        var isBeside = mouth.Y >= 0 && mouth.Y <= size.Y;
        var foot = isBeside ? new Vector2(mouth.X < 0 ? 0 : size.X, Math.Clamp(mouth.Y, 40, size.Y - 40)) : new(Math.Clamp(mouth.X, 50, size.X - 50), mouth.Y < 0 ? 0 : size.Y);
        var way = mouth - foot;
        var tip = Owner.Picture("Tip", "GUI/Kit/BubbleTip", foot.X + way.X / 2, foot.Y + way.Y / 2);
        tip.Transform.LocalAngles = new Vector3(0, 0, MathF.Atan2(-way.Y, -way.X) * 180 / MathF.PI);
        Text = Owner.Text("Text", size.X / 2, size.Y / 2 + 2, size.X - 48, size.Y - 24, Letters.OnPaper with { Size = textSize }, Letters.Ink).Block();
        return this;
    }
}
