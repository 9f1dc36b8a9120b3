/*
 * Turns battle events into queued emojis. The event methods and the two watchers call AddChat,
 * which finds the case for the event, rolls its chance and queues an emoji with a countdown.
 * SendDue runs the countdowns and sends what is due, unless the cooldown shared by all emojis
 * blocks it. OnUpdate does both and FinishTalking only the sending, so a frame needs one of them:
 * calling both would count its time twice.
 */
namespace Quarvel.Simulation;

/// Sends the bot's emojis, as a player would: now and then, and never two at once.
public sealed class BotChatModule
{
    private const float chatDelay = 2;
    private const float LeastDelay = 1;
    private const float StrongUnitHp = 500;

    private readonly BattleSimulator simulator;
    private readonly int teamId;
    private readonly IRandomService rng;
    private readonly BotChatCaseDescription[] chatCases;
    private readonly List<(EmojiEnum Emoji, float Countdown)> chatRequests = [];
    /// <summary>
    /// Indexed by team. Starting at -1 keeps the first reading from looking like a loss.
    /// </summary>
    private readonly float[] castleLastFrameHp = [-1, -1];
    private float chatCooldown;

    public BotChatModule(BattleSimulator simulator, int teamId, IRandomService rng, BotChatCaseDescription[]? personality = null)
    {
        (this.simulator, this.teamId, this.rng) = (simulator, teamId, rng);
        chatCases = personality ?? BotChatPersonalities.GetRandomChatBot(rng);
    }

    /// There is something that he is about to say.
    public bool IsTalking => chatRequests.Count > 0;

    public void OnStartGame() => AddChat(BotChatEventType.OnStartGame);

    public void OnBotDeployUnit() => AddChat(BotChatEventType.OnBotDeployUnit);

    public void OnUpdate(float dt)
    {
        // Sending comes before watching, so a request made in this frame starts its countdown in
        // the next one.
        FinishTalking(dt);
        foreach (var chatCase in chatCases)
            chatCase.Cooldown(dt);
        WatchUnits();
        WatchCastle(0);
        WatchCastle(1);
    }

    /// Says what he was about to say, and nothing new.
    public void FinishTalking(float dt)
    {
        chatCooldown -= dt;
        SendDue(dt);
    }

    private void AddChat(BotChatEventType chatEvent)
    {
        // Only the first case for an event is found; a personality without one stays silent about
        // it.
        var chatCase = Array.Find(chatCases, chatCase => chatCase.chatEvent == chatEvent);
        if (chatCase is null || !chatCase.IsAbleToUse() || rng.GetFloat(false) > chatCase.chance0to1)
            return;
        // LeastDelay comes on top of the case's own delay: 0.5 waits 1.5 seconds, and 0 still
        // waits 1.
        chatRequests.Add((chatCase.emojiEnums[rng.GetInt(0, chatCase.emojiEnums.Length)], chatCase.delaySendChat + LeastDelay));
        chatCase.OnUseChat();
    }

    private void SendDue(float dt)
    {
        // Backwards, because RemoveAt shifts the later entries. Of two requests due in one frame,
        // the newer is sent and the older dropped.
        for (var i = chatRequests.Count - 1; i >= 0; i--)
        {
            var (emoji, countdown) = chatRequests[i];
            chatRequests[i] = (emoji, countdown - dt);
            if (countdown - dt > 0)
                continue;
            chatRequests.RemoveAt(i);
            // The request has already left the list, so one that comes due during the cooldown is
            // lost, not postponed.
            if (chatCooldown > 0)
                continue;
            simulator.SendChat((int)emoji, teamId);
            chatCooldown = chatDelay;
        }
    }

    private void WatchUnits()
    {
        var units = simulator.EntityDataList;
        // The original hp decides who is worth a word, and exactly 500 is not enough.
        for (var i = units.Count - 1; i >= 0; i--)
            if (!units[i].IsAlive() && units[i].EntityStat.hp.originalValue > StrongUnitHp)
                AddChat(units[i].TeamId == teamId ? BotChatEventType.OnBotEntityDie : BotChatEventType.OnUserEntityDie);
    }

    private void WatchCastle(int team)
    {
        var hp = simulator.GetCastle(team).EntityStat.hp.workValue;
        if (hp < castleLastFrameHp[team])
            AddChat(team == teamId ? BotChatEventType.OnBotCastleLoseHp : BotChatEventType.OnUserCastleLoseHp);
        // Stored after gains too, so the next loss is measured from the healed value.
        castleLastFrameHp[team] = hp;
    }
}
