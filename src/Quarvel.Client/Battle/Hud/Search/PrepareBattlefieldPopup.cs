using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

/// Waits between the search and the battle, with troops that cannot stand still.
public sealed class PrepareBattlefieldPopup : AnimatedPopup
{
    private const float CoverAlpha = 200;
    private const float delay = 1.2f, Height = 50, JumpSeconds = 0.6f, NextJumps = 0.2f;

    public List<SceneObject> troops = [];
    public TipText tipText = null!;

    private float countdown;

    /// It stays while scenes change, until the battle says that it is there.
    private bool isAllowClosePopup;

    public PrepareBattlefieldPopup() => (popinPunchValue, popoutScaleValue) = (Vector3.Zero, Vector3.One);

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        OpenPopup(bgCoverAlpha: CoverAlpha);
        RectTransform.Stretch();
        Activity.Now.IsMatching = true;
        countdown = 0;
        tipText.Set(GameLoop.Find<SearchPopup>() is { IsOpen: true } search ? search.tipText : null);
        MessageBus.Subscribe<ServerStatusDataTrigger>(status =>
        {
            if (CancelledBattle.IsToldBy(status.eventCode)) Finish();
        }).AddTo(_disposable);
        MessageBus.Subscribe<PrepareBattlefieldData>(request =>
        {
            if (request.popupEvent == PrepareBattlefieldEvent.ClosePopup) Finish();
        }).AddTo(_disposable);
        MessageBus.Subscribe<PushBackToFirstSceneEvent>(_ => Finish()).AddTo(_disposable);
        MessageBus.Publish(new SendRequest_ForceCancel());
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        countdown -= Time.Delta;
        if (countdown > 0) return;
        countdown += delay;
        Run(JumpSequence());
    }

    public override void ClosePopup()
    {
        if (!isAllowClosePopup) return;
        (isAllowClosePopup, Activity.Now.IsMatching) = (false, false);
        base.ClosePopup();
    }

    private void Finish()
    {
        isAllowClosePopup = true;
        ClosePopup();
    }

    private IEnumerator JumpSequence()
    {
        foreach (var troop in troops)
        {
            troop.Transform.JumpLocalTo(troop.Transform.LocalPosition, Height, 1, JumpSeconds);
            yield return Wait.Seconds(NextJumps);
        }
    }
}
