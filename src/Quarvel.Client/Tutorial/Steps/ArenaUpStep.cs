using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Social;

namespace Quarvel.Client.Tutorial;

/// Who won twice gets a name. One is written on the sign already, and whoever changes nothing keeps it.
public sealed class ArenaUpStep : BaseStepController
{
    private const float AboveSign = 470;

    private ChangeNamePopup? _changeNamePopup;
    private bool canShowRegisterPopup;

    /// He writes, whoever looks on.
    internal override bool IsAwaited => false;

    public override void BeginStep()
    {
        base.BeginStep();
        // Whoever was here before and left has a name already, and the next one would cost him gems.
        var isNameless = Player.Account.ChangedNames == 0;
        var name = isNameless ? GameplayGeneralVariables.GetRandomName() : Player.Me.username ?? "";
        _changeNamePopup = PopupManager.Spawn<ChangeNamePopup>(PopupManager.Templates.changeNamePopup);
        if (_changeNamePopup is not { } popup)
        {
            Finish();
            return;
        }
        popup.Init(BasePopupType.Overlay);
        (popup.isFree, popup.needConfirmPopup, popup.preFillName, popup.confirmAction) = (true, false, name, EndStep);
        popup.RefreshUi();
        canShowRegisterPopup = true;
        if (isNameless) MessageBus.Publish(new ChangeNameData(name, true));
        MessageBus.Subscribe<SendRequest_AcceptFriendlyBattle>(_ =>
        {
            canShowRegisterPopup = false;
            EndStep();
        }).AddTo(_disposable);
        guide.Whisper(Speakers.Nana, TextKey, AboveSign);
    }

    public override void EndStep()
    {
        if (!IsCurrent) return;
        Report(99);
        Finish();
        if (canShowRegisterPopup) PopupManager.Instance.ShowRegisterPopup();
    }

    protected override void OnUpdate()
    {
        if (IsCurrent && _changeNamePopup is not { IsOpen: true }) Finish();
    }
}
