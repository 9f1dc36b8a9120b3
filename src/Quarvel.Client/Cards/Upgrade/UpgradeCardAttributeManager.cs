/*
 * Shows one number of an upgraded card in a drawer and counts up its gain. Build makes the drawer
 * without its final layout, Arrange places those in use, and Init gives each its old value and
 * gain. UpgradeCardPopup then runs PlayUpgradeEffect for one drawer after another, or calls
 * StopUpgradeEffect to jump to the end. Both ways finish with the same text.
 */
using System.Collections;
using System.Numerics;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// A number that has grown: its drawer opens, and it counts up.
public sealed class UpgradeCardAttributeManager : Component
{
    private const float Width = 332, Gap = 6;

    private static readonly Color Bright = Color.Hex("#2FBF4A");

    private Image icon = null!;
    private Label title = null!, value = null!;
    private float oldValue, increasedAmount;

    /// Health grows by whole points, a ring by hundredths.
    private int Parts => MathF.Abs(increasedAmount - MathF.Round(increasedAmount)) < 0.001f ? 1 : 100;

    internal static UpgradeCardAttributeManager Build(SceneObject chest)
    {
        var drawer = chest.Part("Number", 0, 0, Width, 0);
        drawer.Face("NumberOpen").BlocksTouches = false;
        var attribute = drawer.Add<UpgradeCardAttributeManager>();
        attribute.icon = drawer.Icon("Heart", 0, 0, 0);
        attribute.title = drawer.Text("Title", 0, 0, 0, 0, Letters.OnSign with { Align = TextAlign.Left }, Letters.Faint);
        attribute.value = drawer.Text("Value", 0, 0, 0, 0, Letters.OnSign with { Align = TextAlign.Left }, Letters.Ink);
        return attribute;
    }

    /// Few numbers have large drawers, so that the chest is never empty.
    internal static void Arrange(SceneObject chest, List<UpgradeCardAttributeManager> drawers, int count)
    {
        // Five numbers make 3 rows of 92, so the chest is 704 by 312. The first row gets y 254;
        // the fifth number, alone in its row, gets x 350 and y 58.
        var rows = (count + 1) / 2;
        var height = rows switch { 1 => 156, 2 => 132, _ => 92 };
        chest.RectTransform.Sized(2 * (Width + Gap) + 28, rows * (height + Gap) + 18);
        for (var i = 0; i < count; i++)
        {
            var isAlone = i == count - 1 && i % 2 == 0;
            drawers[i].Place(isAlone ? 350 : 182 + i % 2 * (Width + Gap), (rows - i / 2 - 0.5f) * (height + Gap) + 9, height);
        }
    }

    private void Place(float x, float y, float height)
    {
        // The text takes the width that the sign leaves and ends 12 before the right edge: at
        // height 156 the sign is 87.36, and the text starts at 109.36 and is 210.64 wide.
        var sign = height * 0.56f;
        var (left, wide) = (sign + 22, Width - sign - 34);
        RectTransform.Sized(Width, height).AnchoredPosition = new(x, y);
        Put(icon.RectTransform, sign / 2 + 14, height / 2 - 6, sign, sign);
        Put(title.RectTransform, left + wide / 2, height * 0.655f, wide, height * 0.28f);
        Put(value.RectTransform, left + wide / 2, height * 0.285f, wide, height * 0.41f);
        title.Style = title.Style with { Size = 12 + height * 0.087f };
        value.Style = value.Style with { Size = 16 + height * 0.163f };
    }

    private static void Put(RectTransform part, float x, float y, float width, float height) => part.Sized(width, height).AnchoredPosition = new(x, y);

    public void Init(Sprite? icon, string title, float oldValue, float increasedAmount)
    {
        (this.icon.Sprite, this.title.Text, this.oldValue, this.increasedAmount) = (icon, title, oldValue, increasedAmount);
        // Number asks Parts, which is worked out from the gain, so the fields must be set first.
        value.Text = Number(oldValue);
    }

    public IEnumerator PlayUpgradeEffect()
    {
        Owner.SetActive(true);
        Transform.LocalScale = Vector3.One;
        Transform.PunchScale(new(0, 0.1f, 0), 0.3f, 1).For(this);
        yield return Wait.Seconds(0.1f);
        // The counter runs in whole steps: a gain of 0.25 counts from 0 to 25 and is divided by
        // 100 again for reading.
        value.Counting().OnEffect(0, (int)MathF.Round(increasedAmount * Parts), 0.5f, gain => Read((float)gain / Parts, Bright)).For(this);
        yield return Wait.Seconds(0.8f);
        value.Text = Read(increasedAmount, Letters.Good);
    }

    public void StopUpgradeEffect()
    {
        // This ends only the tweens. The routine was started by the popup, which must stop it
        // first, or its later steps would still run.
        Tweens.Kill(this);
        Owner.SetActive(true);
        Transform.LocalScale = Vector3.One;
        value.Text = Read(increasedAmount, Letters.Good);
    }

    /// <summary>
    /// An old value of 100 and a gain of 20 read 120, then +20 in green.
    /// </summary>
    private string Read(float gain, Color green) => $"{Number(oldValue + gain)}   <color={green}>+{Number(gain)}";

    private string Number(float value) => value.ToString(Parts == 1 ? "N0" : "0.##");
}
