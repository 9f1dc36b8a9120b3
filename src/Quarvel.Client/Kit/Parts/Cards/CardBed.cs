namespace Quarvel.Client.Kit;

/// The place of a card, pressed into the felt of the tool case.
public sealed class CardBed : Component
{
    private Image _light = null!;

    public bool IsLit { get => _light.Owner.Parent!.ActiveSelf; set => _light.Owner.Parent!.SetActive(value); }

    internal CardBed Make()
    {
        Owner.Face("Bed");
        var light = Owner.With(SceneObject.Rect("Light"));
        light.RectTransform.Stretch();
        _light = light.Face("BedLit");
        _light.BlocksTouches = false;
        IsLit = false;
        return this;
    }
}
