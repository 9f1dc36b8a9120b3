namespace Quarvel.Client.Battle;

/// Marks how much of the mana the chosen card will cost.
public sealed class UiManaStroke : Component
{
    public ManaStrokeUnit edgeLeft = null!, edgeRight = null!, oneAndOnlyNode = null!;
    public ManaStrokeUnit[] middles = [];

    public void Init(bool isSelected, int manaCost)
    {
        HideAll();
        if (!isSelected || manaCost == 0) return;
        if (manaCost == 1) ShowSpecial();
        else ShowNormal(manaCost);
    }

    public void HideAll()
    {
        edgeLeft.Show(false);
        edgeRight.Show(false);
        oneAndOnlyNode.Show(false);
        foreach (var middle in middles) middle.Show(false);
    }

    public void ShowSpecial() => oneAndOnlyNode.Show(true);

    public void ShowNormal(int value)
    {
        edgeLeft.Show(true);
        edgeRight.Show(true);
        for (var i = 0; i < middles.Length; i++) middles[i].Show(i < value - 2);
        // The end closes behind the last piece that shows.
        edgeRight.RectTransform.AnchoredPosition = edgeLeft.RectTransform.AnchoredPosition with { X = edgeLeft.RectTransform.AnchoredPosition.X + (value - 1) * Step };
    }

    /// From one flame to the next.
    public float Step { get; set; }
}

public sealed class ManaStrokeUnit : Component
{
    public void Show(bool isShown) => Owner.SetActive(isShown);
}
