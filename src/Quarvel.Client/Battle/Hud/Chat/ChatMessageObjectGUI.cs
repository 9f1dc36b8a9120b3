using System.Numerics;

namespace Quarvel.Client.Battle;

/// What players say, on the canvas above the field.
public sealed class ChatMessageObjectGUI : ChatMessageObject
{
    public FigureImage face = null!;
    public Image background = null!;

    protected override FigurePlayer Face => face.Player;

    protected override void SetBubble(Sprite? sprite) => background.Sprite = sprite;

    protected override Tween Fly(Vector2 startPosition, Vector2 targetPosition, float seconds)
    {
        RectTransform.AnchoredPosition = GameArea.GetWorldspaceCanvasPosition(startPosition);
        return RectTransform.MoveAnchoredTo(GameArea.GetWorldspaceCanvasPosition(targetPosition), seconds);
    }
}
