using System.Collections;
using System.Numerics;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// A number that has grown: its drawer opens, and it counts up.
public sealed class UpgradeCardAttributeManager : Component
{
    private static readonly Color Bright = Color.Hex("#2FBF4A");

    private Image icon = null!;
    private Label title = null!, value = null!;
    private float oldValue, increasedAmount;

    /// Health grows by whole points, a ring by hundredths.
    private int Parts => MathF.Abs(increasedAmount - MathF.Round(increasedAmount)) < 0.001f ? 1 : 100;

    internal static UpgradeCardAttributeManager Build(SceneObject chest, float x, float y, float width, float height)
    {
        var drawer = chest.Part("Number", x, y, width, height);
        drawer.Face("NumberOpen").BlocksTouches = false;
        var attribute = drawer.Add<UpgradeCardAttributeManager>();
        attribute.icon = drawer.Icon("Heart", 40, height / 2 - 6, 52);
        attribute.title = drawer.Text("Title", 72 + (width - 86) / 2, height - 32, width - 86, 26, Letters.OnSign with { Size = 20, Align = TextAlign.Left }, Letters.Faint);
        attribute.value = drawer.Text("Value", 72 + (width - 86) / 2, height / 2 - 20, width - 86, 38, Letters.OnSign with { Size = 31, Align = TextAlign.Left }, Letters.Ink);
        return attribute;
    }

    public void Init(Sprite? icon, string title, float oldValue, float increasedAmount)
    {
        (this.icon.Sprite, this.title.Text, this.oldValue, this.increasedAmount) = (icon, title, oldValue, increasedAmount);
        value.Text = Number(oldValue);
    }

    public IEnumerator PlayUpgradeEffect()
    {
        Owner.SetActive(true);
        Transform.LocalScale = Vector3.One;
        Transform.PunchScale(new(0, 0.1f, 0), 0.3f, 1).For(this);
        yield return Wait.Seconds(0.1f);
        value.Counting().OnEffect(0, (int)MathF.Round(increasedAmount * Parts), 0.5f, gain => Read((float)gain / Parts, Bright)).For(this);
        yield return Wait.Seconds(0.8f);
        value.Text = Read(increasedAmount, Letters.Good);
    }

    public void StopUpgradeEffect()
    {
        Tweens.Kill(this);
        Owner.SetActive(true);
        Transform.LocalScale = Vector3.One;
        value.Text = Read(increasedAmount, Letters.Good);
    }

    private string Read(float gain, Color green) => $"{Number(oldValue + gain)}   <color={green}>+{Number(gain)}";

    private string Number(float value) => value.ToString(Parts == 1 ? "N0" : "0.##");
}
