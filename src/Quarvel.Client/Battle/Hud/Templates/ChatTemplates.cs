/*
 * Builds the popup for choosing an emoji and two bubbles for chat messages, one for the interface
 * and one for the battlefield. In the popup one index ties together the emojiID of an item, its
 * place in listEmojiItem and the clip its face plays. The bubbles set no sheet, clip or background
 * sprite; Colour only gives the message component both sprites, for its own side and for the
 * other.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

[Template("Prefabs/Popups/Gameplay/GameplayChat/GameplayChatPopup")]
internal static class ChatPopupTemplate
{
    private const int Emojis = 8;

    public static SceneObject Build()
    {
        var strip = SceneObject.Rect("ChatPopup");
        (strip.RectTransform.AnchorMin, strip.RectTransform.AnchorMax, strip.RectTransform.SizeDelta) = (new(0.5f, 0), new(0.5f, 0), new(720, 270));
        strip.Panel("Board", 360, 135, 690, 262);
        var popup = strip.Add<GameplayChatPopup>();
        for (var i = 0; i < Emojis; i++)
        {
            // Four buttons to a row, counted from the top left. Emoji 5 is in column 1 and row 1,
            // so x is 104 + 128 = 232 and y is 186 - 100 = 86.
            var button = strip.Part($"Emoji{i}", 104 + i % 4 * 128, 186 - i / 4 * 100, 120, 98);
            button.TouchArea();
            var item = button.Add<EmojiItem>();
            item.emojiID = i;
            popup.listEmojiItem.Add(item);
            button.Add<Button>().Clicked += item.OnClick;
            // The face lets touches through, so that a press on it still reaches the button.
            var face = button.Part("Face", 60, 46, 10, 10).Add<FigureImage>();
            (face.BlocksTouches, face.Transform.LocalScale) = (false, new(1.5f));
            face.Player.Sheet = Resources.Load<FigureSheet>(GamePictures.Emotes);
            face.Player.Play($"{i}");
        }
        strip.Text("ChatWord", 622, 178, 128, 34, Letters.OnPaper with { Size = 25, Wraps = false }, Letters.Ink).Says("CHAT_SWITCH");
        popup.chatSwitch = strip.Switch("ChatSwitch", 622, 130);
        return strip;
    }
}

[Template("Prefabs/FX/ChatMessageGUI")]
internal static class ChatBubbleTemplate
{
    public static SceneObject Build()
    {
        var bubble = SceneObject.Rect("ChatBubble");
        bubble.RectTransform.Sized(126, 132);
        var message = bubble.Add<ChatMessageObjectGUI>();
        message.background = bubble.Add<Image>();
        message.background.BlocksTouches = false;
        message.Colour();
        message.face = bubble.Part("Face", 63, 78, 10, 10).Add<FigureImage>();
        (message.face.BlocksTouches, message.face.Transform.LocalScale) = (false, new(1.5f));
        return bubble;
    }

    internal static void Colour(this ChatMessageObject message) =>
        (message.ownBubble, message.otherBubble) = (Resources.Load<Sprite>("GUI/Hud/BlueBubble"), Resources.Load<Sprite>("GUI/Hud/RedBubble"));
}

[Template("Prefabs/FX/ChatMessageWorldspace")]
internal static class FieldBubbleTemplate
{
    public static SceneObject Build()
    {
        var bubble = EffectParts.Lasting("FieldBubble");
        var message = bubble.Add<ChatMessageObjectWorldspace>();
        message.Colour();
        message.background = bubble.Add<SpriteRenderer>();
        (message.background.Size, message.background.SortingLayer) = (new(1.26f, 1.32f), SortingLayer.Air);
        // Size and place are those of the interface bubble divided by 100: 126 by 132 becomes 1.26
        // by 1.32, and a face 12 above the middle (78 - 66) becomes 0.12. Change both bubbles
        // together.
        message.face = bubble.With(new("Face") { Layer = bubble.Layer }).Add<FigureRenderer>();
        (message.face.SortingLayer, message.face.Order) = (SortingLayer.Air, 1);
        (message.face.Transform.LocalPosition, message.face.Transform.LocalScale) = (new(0, 0.12f, 0), new(1.5f));
        return bubble;
    }
}
