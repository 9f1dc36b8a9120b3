using System.Collections;

namespace Quarvel.Client;

/// <summary>Waits between the search and the battle, with troops that cannot stand still.</summary>
public sealed class PrepareBattlefieldPopup : HudPopup
{
    private const float delay = 1.2f, Height = 50, JumpSeconds = 0.6f, NextJumps = 0.2f;

    public List<SceneObject> troops = [];
    public TipText tipText = null!;

    private float countdown;

    public void Init()
    {
        Open();
        CacheTool.isMatching = true;
        countdown = 0;
        tipText.Set();
        MessageBus.Subscribe<ServerStatusDataTrigger>(status =>
        {
            if (status.eventCode == EventCode.CancelBattleAfterLackReady) ClosePopup();
        }).AddTo(_disposable);
        MessageBus.Subscribe<PrepareBattlefieldData>(request =>
        {
            if (request.popupEvent == PrepareBattlefieldEvent.ClosePopup) ClosePopup();
        }).AddTo(_disposable);
        MessageBus.Publish(new SendRequest_ForceCancel());
    }

    protected override void OnUpdate()
    {
        countdown -= Time.Delta;
        if (countdown > 0) return;
        countdown += delay;
        Run(JumpSequence());
    }

    public override void ClosePopup()
    {
        CacheTool.isMatching = false;
        base.ClosePopup();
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
