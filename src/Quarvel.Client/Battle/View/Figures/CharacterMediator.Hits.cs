using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// How the figure takes a hit, and shows its own on others.
public sealed partial class CharacterMediator
{
    private const float FlashFades = 5;

    private readonly Queue<CharacterChangeColorRequestData> changeColorRequestQueue = [];
    private CharacterChangeColorRequestData? curProcessedColorRequest;
    private Color? _defaultColor;
    private double lastBehitTime = -1;
    private float _shine;

    private static BeHitData Flash => GameSingleton.Instance.VisualDatabaseManager.GetBeHitData();

    private Color characterDefaultColor => _defaultColor ?? Flash.originColor;

    public Color behitColor => Flash.targetcolor;

    /// As it grows taller, it grows thinner.
    public Vector3 behitPunchScale => (Flash.scaleUpYRatio - 1) * new Vector3(-2, 1, 0);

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
        // Hits that come faster show one flash.
        if (Time.Now <= lastBehitTime + GameplayGeneralVariables.BEHIT_SCALE_DURATION + Flash.delayTime) return;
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
    public void SetCharacterDefaultColor(Color color) => _defaultColor = color;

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
