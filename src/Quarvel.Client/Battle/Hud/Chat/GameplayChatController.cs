using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Lets what players say fly onto the field.
public sealed class GameplayChatController : Component
{
    // Where bubbles rest during the battle, and where they fly after it
    public Vector2 playerEmojiPosition = new(1.4f, -3.3f), enemyEmojiPosition = new(-1.4f, 4.8f);
    public Vector2 emojiStartPos0 = new(-1.9f, 1.5f), emojiShowPos0 = new(-2.6f, 1.75f);
    public Vector2 emojiStartPos1 = new(1.9f, 1.5f), emojiShowPos1 = new(1.9f, 3.8f);

    private readonly Bag _disposable = new();

    protected override void OnStart() => MessageBus.Subscribe<PlayerChatMessageReceive>(OnPlayerChatMessageReceive).AddTo(_disposable);
    protected override void OnDestroyed() => _disposable.Dispose();

    public void OnPlayerChatMessageReceive(PlayerChatMessageReceive data)
    {
        if (!GameplayCacheData.Now.GetChatSetting()) return;
        var isAlly = GameSingleton.Instance.IsMyTeam(data.teamID);
        var (from, to) = (isAlly ? emojiStartPos0 : emojiStartPos1, isAlly ? emojiShowPos0 : emojiShowPos1);
        if (GameplayCacheData.Now.gameState < GameState.GameOver)
        {
            var camp = EffectCasterSystem.Instance.GetCampPos(isAlly);
            (from, to) = (camp.AsVector2(), isAlly ? playerEmojiPosition : enemyEmojiPosition);
        }
        GameplayUIRoot.Instance.WorldspaceCanvas.CreateChatMessageObjectGUI(isAlly, data.emojiID, from, to);
    }
}
