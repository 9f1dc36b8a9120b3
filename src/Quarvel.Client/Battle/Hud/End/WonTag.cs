using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// A paper tag with something that the battle brought, or took. It falls to the heroes' feet and counts.
public sealed class WonTag : Component
{
    public const float Falls = 0.35f;

    private const float Height = 460, Counts = 0.5f;

    // Pieces of the template
    public Image icon = null!;
    public Label text = null!;
    public SetTextNumberIncreaseBlock number = null!;

    private int? _value;
    private string _word = "";

    /// A number with its sign.
    public WonTag With(int value)
    {
        (_value, text.Color, icon.Color) = (value, value < 0 ? Letters.Bad : Letters.Ink, Color.White);
        return this;
    }

    /// `isEmpty`: There was nothing left to win.
    public WonTag With(string word, bool isEmpty = false)
    {
        (_value, _word, text.Color, icon.Color) = (null, word, Letters.Ink, isEmpty ? Color.Hex("#8A8A8A") : Color.White);
        return this;
    }

    public void Drop(float x, float delay)
    {
        Owner.SetActive(true);
        text.Text = _value is null ? _word : "0";
        RectTransform.AnchoredPosition = new(x, Height + 900);
        RectTransform.MoveAnchoredYTo(Height, Falls).Eased(Ease.InQuad).Delayed(delay).For(this).OnComplete(Land);
    }

    private void Land()
    {
        var sounds = GameSingleton.Instance.SoundToolManager;
        sounds.PlayEffect("card-drop");
        Transform.PunchScale(new(0.12f, -0.2f, 0), 0.35f, 2).Named(this);
        if (_value is not { } value) return;
        number.OnEffect(0, value, Counts, won => $"{won:+#,0;-#,0;0}");
        sounds.PlaySound(value > 0 ? SoundId.UI_CoinFlying : SoundId.UI_StatCounter);
    }

    protected override void OnDisabled() => Tweens.Kill(this);
}
