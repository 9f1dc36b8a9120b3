using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// Something that is on or off: a neighbour behind a window, with a switch below.
public class StatusButton : Component
{
    public SetImageBlock imageStatus = null!;
    public SetTextBlock? textStatus;
    public Sprite? spriteStatusOn, spriteStatusOff;
    public string localizeKeyTextOn = "", localizeKeyTextOff = "";
    public Toggle? lever;

    public void Refresh(bool status)
    {
        imageStatus.Set(status ? spriteStatusOn : spriteStatusOff);
        textStatus?.Set(Ui.Local(status ? localizeKeyTextOn : localizeKeyTextOff));
        lever?.SetQuietly(status);
    }
}

/// Whether the cards of a battle say what they are good at.
public sealed class TroopTraitButton : StatusButton
{
    private const string traitKey = PlayerPrefKey.TraitSetting;

    protected override void OnEnabled() => Refresh(Preferences.GetInt(traitKey) == 1);

    public void OnClick()
    {
        var stored = Preferences.GetInt(traitKey) == 1;
        Preferences.SetInt(traitKey, stored ? 0 : 1);
        Refresh(!stored);
    }
}
