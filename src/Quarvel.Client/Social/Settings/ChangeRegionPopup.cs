/*
 * Shows the countries as a grid of stamps and stores the one that is tapped. The list makes its
 * stamps with the template's Stamp method and hands each its country through SetData; a tap sets
 * the player's country and the region setting. The popup does not close by the tap itself but when
 * OnRegionSettingChange arrives.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// An album of stamps, five in a row; the own one has been posted.
public sealed class ChangeRegionPopup : AnimatedPopup
{
    public RecycledList regions = null!;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        // It comes when its stamps are painted.
        regions.Reload();
        OpenPopup();
        MessageBus.Subscribe<OnRegionSettingChange>(_ => OnGetRegionSettingChange()).AddTo(_disposable);
    }

    /// <summary>
    /// The quarter second lets the postmark's 0.2 second punch play out before the popup goes.
    /// </summary>
    public void OnGetRegionSettingChange() => CallAfter(0.25f, ClosePopup);
}

/// One country's stamp.
public sealed class RegionStamp : Component
{
    public Image flag = null!, postmark = null!;
    public Label value = null!;

    private string regionCode = "";

    public void SetData(string code)
    {
        regionCode = code;
        flag.Show(Resources.Load<Sprite>("GUI/Stamps/" + code));
        value.Text = code.ToUpperInvariant();
        // Case is ignored, so that DE and de count as the same country.
        var isOwn = string.Equals(Player.Me.countryCode, code, StringComparison.OrdinalIgnoreCase);
        postmark.Owner.SetActive(isOwn);
        // Set for both cases, since a recycled stamp may have shown the own country before and
        // would stay enlarged.
        Transform.LocalScale = new(isOwn ? 1.12f : 1);
    }

    public void OnClick()
    {
        LogMessage.Log("change region to " + regionCode);
        // Set at once, so that any SetData from now on marks the new country.
        Player.Me.countryCode = regionCode;
        postmark.Owner.SetActive(true);
        postmark.Transform.PunchScale(new(0.4f), 0.2f, 1, 0.5f);
        GameSingleton.Instance.ReadWriteDataSetting.SetRegionSetting(regionCode);
    }
}

[Template("Prefabs/Popups/ChangeRegionPopup")]
internal static class ChangeRegionTemplate
{
    private const int InRow = 5;

    private static SceneObject Build() => Ui.Popup<ChangeRegionPopup>(688, 1030)
        .Ribbon("TITLE_REGION", "Blue")
        .WayOut()
        .Part(900, (popup, place) => popup.regions = place.List("Regions", new ListPlan()
            .Tiles(InRow, 100, () => GamePictures.Countries.Count, Stamp, (stamp, i) => stamp.SetData(GamePictures.Countries[i]))))
        .Done();

    private static RegionStamp Stamp()
    {
        var place = SceneObject.Rect("Stamp");
        place.RectTransform.Sized(118, 96);
        var stamp = place.Add<RegionStamp>();
        stamp.flag = place.Picture("Flag", "", 59, 48, new(104, 80));
        stamp.value = place.Text("Code", 86, 22, 50, 26, Letters.OverPictures with { Size = 20 });
        stamp.postmark = place.Picture("Postmark", "GUI/Kit/Postmark", 84, 62);
        stamp.flag.Press().Clicked += stamp.OnClick;
        return stamp;
    }
}
