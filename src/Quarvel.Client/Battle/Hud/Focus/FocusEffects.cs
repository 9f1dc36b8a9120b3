using System.Numerics;

namespace Quarvel.Client.Battle;

/// How a button shows that it is the chosen one. A button may have several.
public abstract class BaseFocusEffect : Component
{
    public abstract void SetFocus(bool isFocus);
}

public sealed class FocusByHighlight : BaseFocusEffect
{
    public HightlightByAlpha? hightlightByAlpha;

    public override void SetFocus(bool isFocus) => hightlightByAlpha?.Show(isFocus);
}

public sealed class FocusByScale : BaseFocusEffect
{
    public float scaleRate = 1.1f;

    public override void SetFocus(bool isFocus) => Transform.LocalScale = isFocus ? new(scaleRate) : Vector3.One;
}

public sealed class FocusByShowGameObjects : BaseFocusEffect
{
    public List<SceneObject> listGameObjectShow = [];

    public override void SetFocus(bool isFocus)
    {
        foreach (var thing in listGameObjectShow) thing.SetActive(isFocus);
    }
}

public sealed class FocusByTranslatePosition : BaseFocusEffect
{
    public Transform? contentHolder;
    public Vector3 translateVector;

    public override void SetFocus(bool isFocus) => contentHolder?.LocalPosition = isFocus ? translateVector : Vector3.Zero;
}

public sealed class FocusByTweenPosition : BaseFocusEffect
{
    public Transform contentHolder = null!;
    public Vector3 translateVector;
    public float duration = 0.2f;
    public Ease easeType = Ease.OutBack;

    public override void SetFocus(bool isFocus)
    {
        Tweens.Kill(contentHolder);
        if (isFocus) contentHolder.MoveLocalTo(translateVector, duration).Eased(easeType);
        else contentHolder.LocalPosition = Vector3.Zero;
    }
}

public sealed class FocusByTweenScale : BaseFocusEffect
{
    public Transform contentHolder = null!;
    public float scaleValue = 1.1f, duration = 0.2f;
    public Ease easeType = Ease.OutBack;

    public override void SetFocus(bool isFocus)
    {
        Tweens.Kill(contentHolder);
        if (isFocus) contentHolder.ScaleTo(scaleValue, duration).Eased(easeType);
        else contentHolder.LocalScale = Vector3.One;
    }
}

/// A light that breathes.
public sealed class HightlightByAlpha : Component
{
    private const float startValue = 0.65f, Swing = 1 - startValue;

    public Image image = null!;
    public Color color = Color.White;

    public void Show(bool isShown) => Owner.SetActive(isShown);

    protected override void OnUpdate()
    {
        var phase = (float)(Time.Now % (2 * Swing));
        image.Color = color = color with { A = startValue + (phase < Swing ? phase : 2 * Swing - phase) };
    }
}
