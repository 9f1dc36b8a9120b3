using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// The gold of a victory, or that today's is all won.
public sealed class RewardItemGold : Component
{
    private const float Lands = 0.35f, Counts = 0.5f;
    private const float Narrow = 190, Wide = 520;

    // Pieces of the template
    public Image goldIcon = null!;
    public SetTextNumberIncreaseBlock setTextGold = null!;
    public SceneObject noRewardWarning = null!;
    public Color customGray = Color.Hex("#8A8A8A");

    public void Set(int value)
    {
        Land(isWon: true);
        setTextGold.OnEffect(0, value, Counts, "+").Delayed(Lands);
    }

    public void SetWarning() => Land(isWon: false);

    public void Show(bool enable) => Owner.SetActive(enable);

    private void Land(bool isWon)
    {
        Show(true);
        RectTransform.Size = RectTransform.Size with { X = isWon ? Narrow : Wide };
        goldIcon.Color = isWon ? Color.White : customGray;
        setTextGold.Owner.SetActive(isWon);
        noRewardWarning.SetActive(!isWon);
        Transform.LocalScale = default;
        Transform.ScaleTo(1, Lands).Eased(Ease.OutBack);
    }
}
