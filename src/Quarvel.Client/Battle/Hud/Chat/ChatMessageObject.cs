using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A bubble with a face in it: flies out, stays a while, shrinks away.
public abstract class ChatMessageObject : Component
{
    private const float startScale = 0.2f, disappearScale = 0;
    private const float lifeDuration = 3, goTargetPosDuration = 0.35f, disappearDuration = 0.2f;

    private static readonly string[] Voices = ["hello", "oops", "victory", "cry", "laugh", "angry", "yeah", "devious"];

    public Sprite? ownBubble, otherBubble;

    private float timeTracking;
    private bool isActivate;

    protected abstract FigurePlayer Face { get; }

    /// Both in world units.
    protected abstract Tween Fly(Vector2 startPosition, Vector2 targetPosition, float seconds);

    protected abstract void SetBubble(Sprite? sprite);

    public void Init(bool isAlly, int emojiID, Vector2 startPosition, Vector2 targetPosition)
    {
        Face.Sheet = Resources.Load<FigureSheet>(GamePictures.Emotes);
        Face.Play($"{emojiID}");
        SetBubble(isAlly ? ownBubble : otherBubble);
        Transform.LocalScale = new(startScale);
        Fly(startPosition, targetPosition, goTargetPosDuration).OnComplete(() => Transform.PunchScale(new(0.2f), 0.3f, 2, 0.4f));
        Transform.ScaleTo(1, goTargetPosDuration);
        (timeTracking, isActivate) = (0, true);
        if ((uint)emojiID < (uint)Voices.Length) GameSingleton.Instance.SoundToolManager.PlayEffect("emote-" + Voices[emojiID]);
    }

    protected override void OnUpdate()
    {
        if (!isActivate) return;
        timeTracking += Time.Delta;
        if (timeTracking >= lifeDuration) DisappearTrack();
    }

    protected override void OnDisabled()
    {
        isActivate = false;
        Tweens.Kill(Owner);
    }

    public void DisappearTrack()
    {
        (isActivate, timeTracking) = (false, 0);
        Transform.ScaleTo(disappearScale, disappearDuration).OnComplete(OnDisappearComplete);
    }

    public void OnDisappearComplete() => Pool.Recycle(Owner);
}
