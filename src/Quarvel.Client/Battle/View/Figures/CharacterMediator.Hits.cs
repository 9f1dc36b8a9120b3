using System.Numerics;

namespace Quarvel.Client.Battle;

/// How the figure takes a hit, and shows its own on others.
public sealed partial class CharacterMediator
{
    /// Hits that come faster show one flash.
    private const float BetweenFlashes = GameplayGeneralVariables.BEHIT_SCALE_DURATION + 0.1f;

    private const float FlashFades = 5;

    public Color behitColor = new(1, 0.76862746f, 0.79607844f);
    public Vector3 behitPunchScale = new(-0.2f, 0.1f, 0);

    private readonly Queue<CharacterChangeColorRequestData> changeColorRequestQueue = [];
    private CharacterChangeColorRequestData? curProcessedColorRequest;
    private Color characterDefaultColor = Color.White;
    private double lastBehitTime = -1;
    private float _shine;

    /// The marks of this figure's blow.
    /// `targetMediator`: Null when only the place is known.
    public void PlayBehitOnTarget(Vector3 targetPos, CharacterMediator? targetMediator, bool playBehitFxOfAllChildrenAsWell)
    {
        foreach (var block in characterAttributeBlocks)
        {
            if (block.characterAttributeType != CharacterAttributeType.BehitFxBlock) continue;
            Pool.Spawn(block.objectPath, null, targetMediator is not null && block.characterPart != CharacterPartType.OnGround ? targetMediator.GetCharacterPartPos(block.characterPart) : targetPos);
        }
        if (!playBehitFxOfAllChildrenAsWell || targetMediator is null) return;
        targetMediator.PlayBehitOnSelf();
        foreach (var child in childCharacterMediators) child.PlayBehitOnTarget(targetPos, targetMediator, false);
    }

    public void PlayBehitOnSelf()
    {
        if (Time.Now <= lastBehitTime + BetweenFlashes) return;
        lastBehitTime = Time.Now;
        if (animationService is { } service)
        {
            service.Transform.PunchScale(behitPunchScale * service.Transform.LocalScale, GameplayGeneralVariables.BEHIT_SCALE_DURATION, 1);
            service.Figure.Flash = 0.7f;
        }
        SetCharacterColor(behitColor, GameplayGeneralVariables.BEHIT_SCALE_DURATION);
    }

    /// A tint for this frame.
    public void PlayAffectedEffect(Color inputColor) => SetCharacterColor(inputColor, Time.Delta);

    /// `duration`: From now, also while it waits for another; 0 to keep the colour.
    public void SetCharacterColor(Color color, float duration)
    {
        if (duration > 0) changeColorRequestQueue.Enqueue(new(color, Time.Now + duration));
        else SetRendererColor(color);
    }

    /// The colour to which all others return.
    public void SetCharacterDefaultColor(Color color) => characterDefaultColor = color;

    public void SetRendererColor(Color color)
    {
        animationService?.Figure.Color = color;
        foreach (var child in childCharacterMediators) child.SetRendererColor(color);
    }

    /// `paleness`: How much of its own colours it loses, from 0 to 1.
    /// `shine`: Light that stays on it.
    public void SetFrost(float paleness, float shine)
    {
        _shine = shine;
        if (animationService is { } service) (service.Figure.Grey, service.Figure.Flash) = (paleness, shine);
        foreach (var child in childCharacterMediators) child.SetFrost(paleness, shine);
    }

    private void ProcessCharacterColor()
    {
        if (animationService is { } service && service.Figure.Flash > _shine) service.Figure.Flash = Math.Max(_shine, service.Figure.Flash - FlashFades * Time.Delta);
        if (curProcessedColorRequest is { } shown)
        {
            if (Time.Now <= shown.dueTime) return;
            SetRendererColor(characterDefaultColor);
            curProcessedColorRequest = null;
        }
        while (changeColorRequestQueue.TryDequeue(out var next))
        {
            if (next.dueTime <= Time.Now) continue;
            curProcessedColorRequest = next;
            SetRendererColor(next.color);
            return;
        }
    }

    private readonly record struct CharacterChangeColorRequestData(Color color, double dueTime);
}
