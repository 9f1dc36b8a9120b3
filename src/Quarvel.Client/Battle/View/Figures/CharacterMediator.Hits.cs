using System.Numerics;

namespace Quarvel.Client.Battle;

/// <summary>How the figure takes a hit, and shows its own on others.</summary>
public sealed partial class CharacterMediator
{
    /// <summary>Hits that come faster show one flash.</summary>
    private const float BetweenFlashes = GameplayGeneralVariables.BEHIT_SCALE_DURATION + 0.1f;

    private const float FlashFades = 5;

    public Color behitColor = new(1, 0.76862746f, 0.79607844f);
    public Vector3 behitPunchScale = new(-0.2f, 0.1f, 0);

    private readonly Queue<CharacterChangeColorRequestData> changeColorRequestQueue = [];
    private CharacterChangeColorRequestData? curProcessedColorRequest;
    private Color characterDefaultColor = Color.White;
    private double lastBehitTime = -1;
    private float _shine;

    /// <summary>The marks of this figure's blow.</summary>
    /// <param name="targetMediator">Null when only the place is known.</param>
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

    /// <summary>A tint for this frame.</summary>
    public void PlayAffectedEffect(Color inputColor) => SetCharacterColor(inputColor, Time.Delta);

    /// <param name="duration">From now, also while it waits for another; 0 to keep the colour.</param>
    public void SetCharacterColor(Color color, float duration)
    {
        if (duration > 0) changeColorRequestQueue.Enqueue(new(color, Time.Now + duration));
        else SetRendererColor(color);
    }

    /// <summary>The colour to which all others return.</summary>
    public void SetCharacterDefaultColor(Color color) => characterDefaultColor = color;

    public void SetRendererColor(Color color)
    {
        animationService?.Figure.Color = color;
        foreach (var child in childCharacterMediators) child.SetRendererColor(color);
    }

    /// <param name="paleness">How much of its own colours it loses, from 0 to 1.</param>
    /// <param name="shine">Light that stays on it.</param>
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
