using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.DevTools;

/// A country to choose for this run: unlike the album's stamps it isn't remembered on the device.
public sealed class RegionSelect : Component
{
    private const int InRow = 8;
    private const float Wide = 84, High = 64;

    public Image avatar = null!;

    private string countryCode = "";

    public void Init(string countryCode, Sprite? flag)
    {
        this.countryCode = countryCode;
        avatar.Show(flag);
    }

    public void OnClick()
    {
        LogMessage.Log("change region to " + countryCode);
        Player.Me.countryCode = countryCode;
        MessageBus.Publish(new OnRegionSettingChange());
    }

    /// One for each country, from the top on.
    public static void CreateItems(SceneObject parent, float top)
    {
        foreach (var (place, code) in GamePictures.Countries.Index())
        {
            var item = parent.Part(code, Wide * (place % InRow + 0.5f), top - High * (place / InRow + 0.5f), Wide, High).Add<RegionSelect>();
            item.avatar = item.Owner.Picture("Flag", "", Wide / 2, High / 2, new(Wide - 10, High - 10));
            item.avatar.Press().Clicked += item.OnClick;
            item.Init(code, Resources.Load<Sprite>("GUI/Stamps/" + code));
        }
    }
}
