using System.Numerics;

namespace Quarvel.Client.Battle;

/// The same among the units: it goes with the field when the camera does.
public sealed class ChatMessageObjectWorldspace : ChatMessageObject
{
    public FigureRenderer face = null!;
    public SpriteRenderer background = null!;

    protected override FigurePlayer Face => face.Player;

    protected override void SetBubble(Sprite? sprite) => background.Sprite = sprite;

    protected override Tween Fly(Vector2 startPosition, Vector2 targetPosition, float seconds)
    {
        Transform.Position = new(startPosition, 0);
        return Transform.MoveTo(new(targetPosition, 0), seconds);
    }
}
