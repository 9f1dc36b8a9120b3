/*
 * Plays a figure's effect blocks when their trigger comes. TriggerCharacterEvent plays a block at
 * once or puts it into callbackData, and ProcessCharacterAttributeCallback, which needs a call
 * with the passed time each frame, counts it down and hands it to PlayBlock.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// What the figure shows when something happens.
public sealed partial class CharacterMediator
{
    /// Shorter delays than a frame are none.
    private const float ShortestDelay = 0.03f;

    private readonly List<CharacterAttributeCallbackData> callbackData = [];

    public void TriggerCharacterEvent(CharacterTriggerType trigger)
    {
        foreach (var block in characterAttributeBlocks)
        {
            if (block.characterAttributeType != CharacterAttributeType.EffectBlock || block.timeTriggerType != trigger) continue;
            if (block.delay <= ShortestDelay) PlayBlock(block);
            else callbackData.Add(new(block, block.delay));
        }
    }

    /// Only effects can be played.
    public void PlayBlock(CharacterAttributeBlock block)
    {
        // The place is read now, not at the trigger, so a delayed effect appears where the figure
        // has got to.
        if (block.characterAttributeType == CharacterAttributeType.EffectBlock) Pool.Spawn(block.objectPath, null, GetCharacterPartPos(block.characterPart) + block.offset);
        else if (block.characterAttributeType != CharacterAttributeType.SoundBlock) LogMessage.LogError($"{block.characterAttributeType} is not supposed to be played in this context.");
    }

    private void ProcessCharacterAttributeCallback(float dt)
    {
        // Runs backwards, so RemoveAt moves only entries already seen. A delay of 0.1 with steps
        // of 0.04 leaves 0.06, 0.02 and -0.02, and plays on the third.
        for (var i = callbackData.Count - 1; i >= 0; i--)
        {
            var waiting = callbackData[i] with { countdown = callbackData[i].countdown - dt };
            callbackData[i] = waiting;
            if (waiting.countdown > 0) continue;
            callbackData.RemoveAt(i);
            PlayBlock(waiting.block);
        }
    }

    private readonly record struct CharacterAttributeCallbackData(CharacterAttributeBlock block, float countdown);
}
