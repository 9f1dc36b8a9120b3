/*
 * Shows one lucky spin prize as a picture with a count: Build lays out the empty square, Init
 * fills it from a SpinReward, and IsFor tells whether it holds a given reward.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Rules;

namespace Quarvel.Client.Social;

/// A prize behind glass: on the clock, or in a hollow of the tray.
public sealed class LuckySpinRewardPreviewItem : Component
{
    private Image _picture = null!;
    private Label quantity = null!;

    internal SpinReward? data { get; private set; }

    /// The turn of the hand at which it points here.
    internal int angle;

    internal static LuckySpinRewardPreviewItem Build(SceneObject parent, string name, float x, float y, float size = 1)
    {
        var place = parent.Part(name, x, y, 118, 118);
        var item = place.Add<LuckySpinRewardPreviewItem>();
        item._picture = place.Picture("Picture", "GUI/Prizes/Legendary_Gold", 59, 59);
        item.quantity = place.Amount(59, 12, 32, 66);
        place.Transform.LocalScale = new(size);
        return item;
    }

    public void Init(SpinReward reward)
    {
        data = reward;
        // The reward is stored before this check, so IsFor knows it even when None leaves picture
        // and count as they were.
        if (reward.itemType == DailySpinItemType.None)
        {
            LogMessage.LogError("spin data null!");
            return;
        }
        _picture.Sprite = Resources.Load<Sprite>("GUI/Prizes/" + PrizePictures.Of(reward.Reward));
        quantity.Text = PrizePictures.Count(reward.Reward);
    }

    public void Show(bool isShown) => Owner.SetActive(isShown);
    public bool IsShow() => Owner.ActiveSelf;

    /// <summary>
    /// Compares three fields by value, so an equal reward matches without being the same object;
    /// before Init the answer is false.
    /// </summary>
    internal bool IsFor(SpinReward reward) => data is { } mine && mine.itemType == reward.itemType && mine.contentId == reward.contentId && mine.contentCapacity == reward.contentCapacity;

    protected override void OnDisabled() => Tweens.Kill(this);
}
