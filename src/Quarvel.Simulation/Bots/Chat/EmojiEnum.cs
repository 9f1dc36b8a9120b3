namespace Quarvel.Simulation;

/// The emojis of the battle chat.
public enum EmojiEnum
{
    hello,
    oops,
    victory,
    cry,
    lol,
    angry,
    yeah,
    devious,
}
