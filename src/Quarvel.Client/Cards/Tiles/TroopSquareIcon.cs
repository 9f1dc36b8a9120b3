/*
 * Shows a card's square avatar in a frame: Build makes the parts, and Show swaps the picture.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// Somebody's face, or a skill, on a square of paper.
public sealed class TroopSquareIcon : Component
{
    private Image avatar = null!;

    public static TroopSquareIcon Build(SceneObject parent, string name, float x, float y, float size)
    {
        var place = parent.Part(name, x, y, size, size);
        var icon = place.Add<TroopSquareIcon>();
        icon.avatar = place.Picture("Picture", "", size / 2, size / 2, new(size * 0.9f));
        place.Part("Frame", size / 2, size / 2, 112, 112).Face("Portrait").BlocksTouches = false;
        // The frame is laid out at 112 and scaled as a whole, so its border shrinks too: a size of
        // 56 gives 0.5, around a picture of 50.4.
        place.Find("Frame")!.Transform.LocalScale = new(size / 112);
        return icon;
    }

    public void Show(int card) => avatar.Show(GameSingleton.Instance.VisualDatabaseManager.GetCardSquareAvatar(card));
}
