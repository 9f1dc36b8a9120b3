using Quarvel.Client.App;
using static System.FormattableString;

namespace Quarvel.Client.Kit;

/// How many copies of a card there are, and how many it takes to the next level. The arrow at its left end shines when there are enough.
public sealed class CopiesBar : Component
{
    private Image _arrow = null!;
    private SceneObject _bar = null!, _master = null!;

    public Image Fill { get; private set; } = null!;
    public SetTextBlock Text { get; private set; } = null!;
    public bool IsReady { get; private set; }

    public bool HasArrow { set => _arrow.Owner.Parent!.SetActive(value); }

    internal CopiesBar Make(float width, float height)
    {
        var (part, y, left) = (height / 28, height / 2, height * 0.5f);
        _bar = Owner.Part("Bar", width / 2, y, width, height);
        _bar.Piece("Tube", Invariant($"Copies_{height}"), (left + width - 3) / 2, y, width - 3 - left, height).BlocksTouches = false;
        // It begins behind the arrow and ends behind the cap.
        var (from, to) = (height * 0.92f, width - 13);
        Fill = _bar.Picture("Fill", "GUI/Bars/Copies", (from + to) / 2, y, new(to - from, height * 1.1f));
        Fill.Fill = Engine.Fill.FromLeft;
        Text = _bar.Text("Text", (from + to) / 2 + 1, y + 1, to - from - 4, height, Letters.OverPictures with { Size = height * 0.7f, SmallestSize = 8, Wraps = false, Outline = 2.6f * part }, Color.White).Block();
        _arrow = _bar.Piece("Arrow", "Arrow", height * 0.42f, y, 36, 36);
        _arrow.BlocksTouches = false;
        _arrow.Owner.Parent!.Transform.LocalScale = new(part);
        var master = Owner.Piece("Master", "Master", width / 2, y, 108, 32);
        master.BlocksTouches = false;
        _master = master.Owner.Parent!;
        _master.Transform.LocalScale = new(part);
        _master.SetActive(false);
        return this;
    }

    /// `copies`: As many as are counted by now, if not all that the player has.
    public void Show(CardHolding card, int? copies = null)
    {
        if (card.Level >= GameSingleton.Instance.GameConfigManager.ConstantsConfig.Unitmaxlevel) ShowHighest();
        else Show(copies ?? card.Copies, Math.Max(1, card.Needed));
    }

    public void Show(int copies, int needed)
    {
        Master(false);
        Fill.FillAmount = Math.Min(1, (float)copies / Math.Max(1, needed));
        IsReady = copies >= needed;
        Fill.Sprite = GameSingleton.Instance.VisualDatabaseManager.GetResourceSprite(IsReady ? ResourceType.DuplBarUpgradeable : ResourceType.DuplBarNormal);
        _arrow.Sprite = Resources.Load<Sprite>("GUI/Kit/Arrow" + (IsReady ? "Ready" : ""));
        Text.Set($"{copies:N0}/{needed:N0}");
    }

    /// The arrow calls for attention, if there are enough copies.
    public void Hop()
    {
        if (IsReady && _bar.ActiveSelf) _arrow.Transform.PunchPosition(new(0, 4, 0), 0.3f, 1);
    }

    /// There is nothing left to collect: three stars lie over the bar.
    public void ShowHighest()
    {
        IsReady = false;
        Master(true);
    }

    private void Master(bool isHighest)
    {
        _bar.SetActive(!isHighest);
        _master.SetActive(isHighest);
    }
}
