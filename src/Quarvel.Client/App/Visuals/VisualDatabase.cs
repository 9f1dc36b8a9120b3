/*
 * Creates the effect, sprite and popup tables once each and keeps those same instances.
 */
namespace Quarvel.Client.App;

public sealed class VisualDatabase
{
    public VFXDatabase vFXDatabase { get; } = new();
    public SpriteDatabase spriteDatabase { get; } = new();
    public PopupDatabase popupDatabase { get; } = new();
}
