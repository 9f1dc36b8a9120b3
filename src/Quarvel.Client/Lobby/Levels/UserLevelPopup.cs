/*
 * Shows the level of the player's hall in one of two ways: a board with the present level and the
 * gains of the next, or a celebration of a level just reached. InitNormal or InitLevelUp stores
 * the levels and their config rows, then opens the popup; DoSomethingWhenOpenPopup picks the group
 * that fits. The celebration is a routine that drives HallLift and a LevelForm step by step, and a
 * tap can cut it short with ShowAll.
 */
using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

public enum LevelPopupType { LevelNormal, LevelUp }

/// The player's hall and its number: what it is worth, what the next one brings, and the day it moves up.
public sealed class UserLevelPopup : AnimatedPopup
{
    private const float LookSeconds = 0.7f, BarSeconds = 1, PrizeSeconds = 2;

    // Pieces of the template
    public SceneObject boardGroup = null!, levelUpGroup = null!;
    public RectTransform board = null!;
    public LevelForm normal = null!, up = null!;
    public HallLift lift = null!;

    /// <summary>
    /// InitNormal leaves _before and _beforeRow alone, so only the celebration may read them.
    /// </summary>
    private UserLevelStruct _before, _after;
    private CastleLevelConfigData? _beforeRow, _afterRow;
    private LevelPopupType _type;
    private bool _isFullLevel, _isShown;

    private static GameConfigManager Config => GameSingleton.Instance.GameConfigManager;

    public void InitNormal(UserLevelStruct now)
    {
        Init(BasePopupType.Overlay);
        (_type, _after, _afterRow) = (LevelPopupType.LevelNormal, now, Config.GetCastleLevelConfigData(now.level));
        // The fields have to be set by now, because opening chooses the group by _type and fills
        // it from _after.
        OpenPopup();
    }

    /// `isFullLevel`: More levels follow, so that this one's bar is full.
    public void InitLevelUp(UserLevelStruct before, UserLevelStruct after, bool isFullLevel)
    {
        Init(BasePopupType.Queue);
        (_type, _before, _after, _isFullLevel) = (LevelPopupType.LevelUp, before, after, isFullLevel);
        (_beforeRow, _afterRow) = (Config.GetCastleLevelConfigData(before.level), Config.GetCastleLevelConfigData(after.level));
        OpenPopup();
    }

    public override void DoSomethingWhenOpenPopup(bool isStack)
    {
        base.DoSomethingWhenOpenPopup(isStack);
        RectTransform.Stretch();
        boardGroup.SetActive(_type == LevelPopupType.LevelNormal);
        levelUpGroup.SetActive(_type == LevelPopupType.LevelUp);
        if (_type == LevelPopupType.LevelNormal) ShowLevel();
        else Run(Celebrate());
    }

    /// The first tap shows everything at once, the next one closes.
    public void TryToClose()
    {
        if (_type == LevelPopupType.LevelUp && !_isShown)
        {
            // This stops the routine only; the tweens it has started are ended in ShowAll.
            StopRoutines();
            ShowAll();
            return;
        }
        ClosePopup();
    }

    public override void OnBackPressed() => TryToClose();

    public override void ClosePopup()
    {
        // Without this check a popup that is not open would publish OnUserLevelChanged all the
        // same.
        if (!IsOpen) return;
        if (_type == LevelPopupType.LevelNormal)
        {
            base.ClosePopup();
            return;
        }
        MessageBus.Publish(new OnUserLevelChanged());
        CloseInTheDark();
    }

    private void ShowLevel()
    {
        // On the highest level there is no next row: the bar goes to its maximum look, and the
        // title, the hall's gain and the prizes are hidden.
        var next = _after.level < Config.GetCastleMaxLevel() ? Config.GetCastleLevelConfigData(_after.level + 1) : null;
        normal.ShowLevel(_after.level, _after.exp, next is null ? 0 : _afterRow?.Expfornextlv ?? 0);
        normal.hall.Set($"{_afterRow?.Castlehp:N0}");
        normal.nextTitle?.Owner.SetActive(next is not null);
        // The row tells the gain and not the total: 1,200 after 1,000 reads "+200".
        normal.nextHall?.Show(next is null ? null : $"+{next.Castlehp - (_afterRow?.Castlehp ?? 0):N0}");
        normal.ShowPrizes(next);
        // Counted after the rows have been shown or hidden. Each missing one takes a pitch off the
        // board: with all three gone it is 670 - 3 * 92 = 394 high.
        var missing = new[] { normal.nextHall, normal.gold, normal.gems }.Count(row => row?.Owner.ActiveSelf != true);
        board.SizeDelta = board.SizeDelta with { Y = UserLevelTemplate.BoardHeight - missing * UserLevelTemplate.Pitch };
    }

    private IEnumerator Celebrate()
    {
        _isShown = false;
        var sounds = GameSingleton.Instance.SoundToolManager;
        sounds.PlaySound(SoundId.UI_Castle_Level_Up);
        // The old level stands first, so that the player sees what changes.
        up.ShowLevel(_before.level, _before.exp, _beforeRow?.Expfornextlv ?? 0);
        up.hall.Set($"{_beforeRow?.Castlehp:N0}");
        // No row means no prizes yet; they appear when the hall's number starts to count.
        up.ShowPrizes(null);
        lift.Rest();
        yield return Wait.Seconds(LookSeconds);
        yield return lift.Hoist();
        sounds.PlaySound(SoundId.UI_Upgrade_Card);
        // The new level begins with an empty bar, which FillTo fills after the lights.
        up.ShowLevel(_after.level, 0, Needed);
        up.plate.PunchScale(new(0.2f), 0.4f, 3).Named(this);
        lift.Light();
        yield return Wait.Seconds(0.4f);
        up.FillTo(Shown, Needed, BarSeconds);
        yield return Wait.Seconds(BarSeconds);
        up.hall.uiTextMesh!.Counting().OnEffect(_beforeRow?.Castlehp ?? 0, _afterRow?.Castlehp ?? 0, PrizeSeconds, Hall).For(this);
        up.ShowPrizes(_afterRow);
        yield return Wait.Seconds(PrizeSeconds);
        // Until here a tap leads to ShowAll; from now on it closes.
        _isShown = true;
    }

    private void ShowAll()
    {
        // Tweens run on without the routine, and a count still under way would write over the
        // final numbers. The lift's own tweens are stopped by its ShowUp.
        Tweens.Kill(this);
        _isShown = true;
        lift.ShowUp();
        up.ShowLevel(_after.level, Shown, Needed);
        up.hall.Set(Hall(_afterRow?.Castlehp ?? 0));
        up.ShowPrizes(_afterRow);
    }

    /// <summary>
    /// 0 stands for the highest level, or for a missing row: ShowLevel then shows the maximum and
    /// FillTo does nothing.
    /// </summary>
    private int Needed => _after.level >= Config.GetCastleMaxLevel() ? 0 : _afterRow?.Expfornextlv ?? 0;
    /// <summary>
    /// With 500 needed and 120 gained on this level, the bar fills to 500 when more levels follow,
    /// otherwise to 120.
    /// </summary>
    private int Shown => _isFullLevel ? Needed : _after.exp;

    private string Hall(int hp) => $"{hp:N0}   <color={Letters.Good}>+{hp - (_beforeRow?.Castlehp ?? 0):N0}</color>";

    protected override void OnDisabled() => Tweens.Kill(this);
}

/// The plate with its bar, and the rows below it.
public sealed class LevelForm
{
    public Transform plate = null!;
    public SetTextBlock level = null!, hall = null!;
    public CustomProgressBar bar = null!;
    /// <summary>
    /// Only the board has these two; on the form of the celebration they stay null.
    /// </summary>
    public Label? nextTitle;
    public PrizeItem? nextHall;
    public PrizeItem gold = null!, gems = null!;

    /// `needed`: 0 on the highest level.
    public void ShowLevel(int number, int exp, int needed)
    {
        level.Set($"{number}");
        if (needed > 0) bar.SetNormal(exp, needed, ProgressType.CurrentAndMax, ProgressBarType.Linear);
        else bar.SetMaxLevel(ProgressBarType.Linear);
    }

    public void FillTo(int exp, int needed, float seconds)
    {
        if (needed > 0) bar.SetProgressUp(0, exp, needed, seconds, ProgressType.CurrentAndMax);
    }

    public void ShowPrizes(CastleLevelConfigData? row)
    {
        // The pattern fails for a missing row as well as for a reward of 0, and either way the
        // prize row is hidden.
        gold.Show(row is { Goldreward: > 0 } ? $"+{row.Goldreward:N0}" : null);
        gems.Show(row is { Gemreward: > 0 } ? $"+{row.Gemreward:N0}" : null);
    }
}

/// A row of a list of prizes.
public sealed class PrizeItem : Component
{
    public SetTextBlock prizeValue = null!;

    /// Without a value there is no row.
    public void Show(string? value)
    {
        Owner.SetActive(value is not null);
        if (value is not null) prizeValue.Set(value);
    }
}
