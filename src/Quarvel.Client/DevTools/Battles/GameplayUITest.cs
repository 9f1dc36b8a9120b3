/*
 * Shows a battle's frame rate, state and entity count, and sends test emojis. The frame rate is
 * polled in each update, while state and count arrive through two listener entities made in
 * OnStart and destroyed with the component. Both emoji methods read the same two inputs: one
 * publishes a chat message on the bus, the other draws the emoji on the field directly.
 */
using System.Globalization;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Battle;

namespace Quarvel.Client.DevTools;

/// Lies over a battle while the developers' switch for it is on.
public sealed class GameplayUITest : Component, IGameStateListener, IGameEntityCountListener
{
    // Pieces of the template
    public Label fpsText = null!, stateText = null!, countText = null!;
    public FPSCounter fPSCounter = null!;
    public TextInput emojiInput = null!, teamInput = null!;

    private readonly GameEntity[] _listeners = new GameEntity[2];

    protected override void OnStart()
    {
        var game = Contexts.sharedInstance.game;
        (_listeners[0], _listeners[1]) = (game.CreateEntity(), game.CreateEntity());
        _listeners[0].AddGameStateListener(this);
        _listeners[1].AddGameEntityCountListener(this);
    }

    protected override void OnUpdate() => fpsText.Text = $"{fPSCounter.currentFPSString} ({fPSCounter.minFPSString} to {fPSCounter.maxFPSString})";

    protected override void OnDestroyed()
    {
        // The slots are still null if OnStart never ran, and an entity may already have been
        // destroyed; the pattern passes over both.
        foreach (var listener in _listeners)
            if (listener is { isEnabled: true }) listener.Destroy();
    }

    /// <summary>
    /// A state without words of its own leaves the last text standing.
    /// </summary>
    public void OnGameState(GameEntity entity, GameState value) => stateText.Text = value switch
    {
        GameState.Ready => "Ready to play",
        GameState.Playing => "Game is running",
        GameState.Win or GameState.Lose or GameState.Draw => "Game Over",
        _ => stateText.Text,
    };

    public void OnGameEntityCount(GameEntity entity, int value) => countText.Text = $"Total entity: {value}";

    /// As if it had been received.
    public void OnClick_SendTestEmoji() => MessageBus.Publish(new PlayerChatMessageReceive(Read(emojiInput), Read(teamInput)));

    public void ShowEmojiOnField()
    {
        var isAlly = GameSingleton.Instance.IsMyTeam(Read(teamInput));
        // The emoji goes from the hall to 0.6 of its distance from the middle: from (0, 5) to (0,
        // 3).
        var hall = EffectCasterSystem.Instance.GetCampPos(isAlly).AsVector2();
        EffectCasterSystem.Instance.CreateMessageObject(isAlly, Read(emojiInput), hall, hall * 0.6f);
    }

    private static int Read(TextInput field) => int.TryParse(field.Text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
