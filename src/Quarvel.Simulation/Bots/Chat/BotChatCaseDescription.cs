namespace Quarvel.Simulation;

public enum BotChatEventType
{
    OnStartGame,
    OnBotCastleLoseHp,
    OnUserCastleLoseHp,
    OnBotEntityDie,
    OnUserEntityDie,
    OnBotDeployUnit,
    OnRandom,
}

/// How a bot answers one kind of event. An emoji that is listed twice has two chances.
public sealed class BotChatCaseDescription(
    BotChatEventType chatEvent, float chance0to1, float delaySendChat, float cooldownTilNextUse, params EmojiEnum[] emojiEnums)
{
    private float cooldownCountdown;

    public BotChatEventType chatEvent { get; } = chatEvent;
    public float chance0to1 { get; } = chance0to1;
    public float delaySendChat { get; } = delaySendChat;
    public EmojiEnum[] emojiEnums { get; } = emojiEnums;

    public void Cooldown(float dt) => cooldownCountdown -= dt;

    public bool IsAbleToUse() => cooldownCountdown <= 0;

    public void OnUseChat() => cooldownCountdown = cooldownTilNextUse;
}
