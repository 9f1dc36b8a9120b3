/*
 * Puts chat bubbles on the field as children of its own object, taken from the pool.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A canvas that lies on the field, for what players say.
public sealed class WorldspaceCanvas : Component
{
    public void CreateChatMessageObjectGUI(bool isAlly, int emojiID, Vector2 startPos, Vector2 targetPos)
    {
        var template = GameSingleton.Instance.GameConfigManager.VisualDatabase.vFXDatabase.chatMessageObjectGUI;
        if (Pool.Spawn(template, Owner) is not { } bubble) return;
        // The bubble takes the canvas's layer, so the same cameras see both. When the pool gives
        // nothing, the method has already ended quietly.
        bubble.SetLayer(Owner.Layer);
        bubble.Get<ChatMessageObjectGUI>()?.Init(isAlly, emojiID, startPos, targetPos);
    }
}
