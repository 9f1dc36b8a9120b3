using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

public sealed class RetreatButtonData
{
    public float cooldownTime;
    public bool isCooldown;

    /// A retreat was ordered since the last rest.
    public bool isUsedRetreat;

    public bool isUsedCancelRetreat;
    public float cooldownTimeTracking;

    /// Retreats ordered in this battle.
    public int useCount;
}

/// Calls everybody home, and back again.
public sealed class RetreatButtonController : Component
{
    public RetreatButtonView retreatButtonView = null!;

    private readonly RetreatButtonData data = new();
    private GameContext gameContext = null!;

    // What the server says of the own team
    private bool sv_startRetreat, sv_isRetreating;

    public RetreatButtonData Data => data;

    private SnapShotData? Oldest => gameContext is { hasSnapshotQueue: true, snapshotQueue.value: [var oldest, ..] } ? oldest : null;

    protected override void OnStart()
    {
        // A house without a word reads as the way out: newcomers first see the sign when it is explained.
        Owner.SetActive(BattleSetup.Now.Mode != GameplayMode.LongCastle && GameSingleton.Instance.TutorialManager is not { IsGuided: true, IsHomeTaught: false });
        gameContext = Contexts.sharedInstance.game;
        data.cooldownTime = GameSingleton.Instance.GameConfigManager.GetRetreatCooldown();
        retreatButtonView.Init(this);
    }

    protected override void OnUpdate()
    {
        if (Oldest is { isRetreating: { Length: > 0 } flags })
        {
            sv_isRetreating = flags[BattleSetup.Now.Team];
            sv_startRetreat |= sv_isRetreating;
        }
        if (IsAlliesRetreatDone())
        {
            LogMessage.Log("All allies have retreated!");
            OnAllyRetreatDone();
        }
        if (data.isCooldown) CoolDown();
    }

    public bool IsReadyToRetreat() => !data.isUsedRetreat;

    /// Somebody is out there who can walk home.
    public bool IsAbleToRetreat() => Oldest is { } snapshot && GameTools.GetTroopsAmount(snapshot.Entities, true, false, false, false) > 0;

    public void DoRetreat()
    {
        ClearInputFilterData();
        if (!IsAbleToRetreat())
        {
            Toast.Warn("TITLE_RETREAT_1");
            return;
        }
        // Nothing rests that was never sent.
        if (!Send(UserInputType.Retreat)) return;
        sv_startRetreat = false;
        data.isUsedRetreat = true;
        data.useCount++;
        GameplayAnalyticsTracking.Existing?.UpdateData_RetreatUse(data.useCount);
        retreatButtonView.SetSpriteCancelRetreat();
        DoCooldownRetreat();
        retreatButtonView.ShowButtonFX(true);
        LogMessage.Log("Retreat!");
    }

    public void DoCancelRetreat()
    {
        ClearInputFilterData();
        if (!Send(UserInputType.CancelRetreat)) return;
        data.isUsedCancelRetreat = true;
        retreatButtonView.SetSpriteRetreat();
        retreatButtonView.DisplayCooldown(data.cooldownTimeTracking > 0);
        retreatButtonView.ShowButtonFX(false);
        LogMessage.Log("Cancel Retreat");
    }

    public void DoCooldownRetreat()
    {
        (data.cooldownTimeTracking, data.isCooldown) = (data.cooldownTime, true);
        LogMessage.Log("Do cooldown Retreat");
    }

    public void OnCooldownRetreatDone()
    {
        ResetData();
        retreatButtonView.OnResetView();
        LogMessage.Log("Cooldown Retreat Done");
    }

    public void ResetData() => (data.isCooldown, data.isUsedRetreat, data.isUsedCancelRetreat, data.cooldownTimeTracking) = (false, false, false, 0);

    public bool IsAlliesRetreatDone() => data.isUsedRetreat && sv_startRetreat && !sv_isRetreating;

    public void OnAllyRetreatDone()
    {
        sv_startRetreat = sv_isRetreating = false;
        retreatButtonView.ShowButtonFX(false);
        if (data.cooldownTimeTracking <= 0)
        {
            retreatButtonView.OnResetView();
            return;
        }
        retreatButtonView.SetSpriteRetreat();
        retreatButtonView.DisplayCooldown(true);
    }

    private void CoolDown()
    {
        data.cooldownTimeTracking = Math.Max(0, data.cooldownTimeTracking - Time.Delta);
        retreatButtonView.UpdateViewCooldown();
        if (data.cooldownTimeTracking == 0) OnCooldownRetreatDone();
    }

    private static void ClearInputFilterData()
    {
        InputFilter.Instance.ClearCacheData();
        InputFilter.Instance.GameplayCardDeck.DisplayAllCardsComeBackDeck();
        InputFilter.Instance.GameplayCardDeck.UnFocusAllCardTroop();
    }

    private static bool Send(UserInputType type)
    {
        if (!InputFilter.IsInReach) return false;
        InputFilter.Instance.DispatchInputEvent(new() { InputType = type, teamId = GameSingleton.Instance.TeamId });
        return true;
    }
}
