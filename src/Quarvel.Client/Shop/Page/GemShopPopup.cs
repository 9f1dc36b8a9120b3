using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

/// The shelf for gems, where the shop itself is far away: the cat lives there too.
public sealed class GemShopPopup : AnimatedPopup;

[Template("Prefabs/Popups/Gem ShopPopup")]
internal static class GemShopTemplate
{
    private const float Shrunk = 0.82f;

    private static SceneObject Build() => Ui.Popup<GemShopPopup>(660)
        .Ribbon("TITLE_GEMS").WayOut()
        .Part(176, (_, place) =>
        {
            var shelf = place.With(SleepingCat.Make());
            shelf.RectTransform.At(0.5f, 0.5f, 0, 0);
            shelf.Transform.LocalScale = new(Shrunk);
        })
        .GreenButton("TITLE_OK", popup => popup.ClosePopup())
        .Done();
}
