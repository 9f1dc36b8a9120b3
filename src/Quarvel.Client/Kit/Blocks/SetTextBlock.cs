/*
 * Writes text, colour and gradient to a Label, and does nothing while there is none.
 */
namespace Quarvel.Client.Kit;

/// A text that code fills.
public class SetTextBlock : Component
{
    public Label? uiTextMesh;

    /// <summary>
    /// Looked up at first use, not on creation, and tried again until a Label is found.
    /// </summary>
    private Label? Mesh => uiTextMesh ??= Get<Label>();

    public string text { get => Mesh?.Text ?? "Cant get text, error here!"; set => Set(value); }

    public Color color { set => Set(value); }

    /// <summary>
    /// The text property writes through here too, so an override catches both ways.
    /// </summary>
    public virtual void Set(string content)
    {
        if (Mesh is not null) Mesh.Text = content;
    }

    public void Set(Color color)
    {
        if (Mesh is not null) Mesh.Color = color;
    }

    /// Light from above on the letters, or one plain colour.
    public void SetGradient(bool isEnable)
    {
        if (Mesh is not null) Mesh.Style = Mesh.Style with { Gradient = isEnable ? (Color.White, Color.Hex("#FFD45E")) : null };
    }

    public string GetText() => text;
    public void Show(bool enable) => Owner.SetActive(enable);
}
