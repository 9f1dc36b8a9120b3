/*
 * Shows what the battle brought as tags that fall into a row, then the progress towards the next
 * goal. Init hides all pieces and starts ShowGains, which waits for the reward, fills the tags
 * through Hang and drops them. Without tags a remark appears instead. The trophy or drumstick
 * progress follows once the tags are down.
 */
using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// What the battle brought, below those who fought it: tags, and how far the next arena is.
public sealed class EndGamePhaseProgress : Component
{
    private const float BetweenTags = 0.14f, TagPitch = 222, Middle = 360, AboveBar = 458, Alone = 390, LongestPainting = 1;

    // Pieces of the template
    public WonTag trophies = null!, gold = null!, pack = null!, wings = null!;
    public SceneObject remark = null!;
    public SetTextBlock remarkText = null!;
    public ProgressTrophy progressTrophy = null!;
    public ProgressDrumstick progressDrumstick = null!;

    public void Init(EndGamePopup popup, EndGamePopupData data)
    {
        Show(true);
        foreach (var thing in new[] { trophies.Owner, gold.Owner, pack.Owner, wings.Owner, remark, progressTrophy.Owner, progressDrumstick.Owner }) thing.SetActive(false);
        Run(ShowGains(popup, data));
    }

    public void Show(bool isEnable) => Owner.SetActive(isEnable);

    private IEnumerator ShowGains(EndGamePopup popup, EndGamePopupData data)
    {
        yield return Wait.Until(() => !popup.IsRewardDue);
        // ToList fills the tags once; left lazy, every count below would run Hang again. The
        // reward is read from the popup after the wait, because data was handed over before it.
        var (tags, asked) = (Hang(data, popup.Reward).ToList(), Time.UnscaledNow);
        // Nothing falls in blank.
        yield return Wait.Until(() => tags.Count(tag => !tag.icon.IsPainted) == 0 || Time.UnscaledNow - asked > LongestPainting);
        // Centres the row on 360: one tag lands at 360, two at 249 and 471, three at 138, 360 and
        // 582, each 0.14 seconds after the one before.
        for (var i = 0; i < tags.Count; i++) tags[i].Drop(Middle + (i - (tags.Count - 1) / 2f) * TagPitch, i * BetweenTags);
        var isOnRoad = data is { gameplayScoreMode: GameplayScoreMode.Ranking, isTutorialOver: true, isPlayWithFriend: false, trophyThreshold: > 0 };
        if (tags.Count == 0) Remark(data.state, isOnRoad ? AboveBar : Alone);
        yield return Wait.Seconds(WonTag.Falls);
        if (isOnRoad) progressTrophy.Init(data);
        else if (data.drumStickAfter > data.drumStickBefore) progressDrumstick.Init(data);
    }

    /// <summary>
    /// Trophies may also be lost, so any change hangs a tag, but drumsticks need a gain. Gold of 0
    /// gets an empty tag in ranking; below 0 it gets none.
    /// </summary>
    private IEnumerable<WonTag> Hang(EndGamePopupData data, WinRewardData? reward)
    {
        if (data.trophyAfter != data.trophyBefore) yield return trophies.With(data.trophyAfter - data.trophyBefore);
        if (data.drumStickAfter > data.drumStickBefore) yield return wings.With(data.drumStickAfter - data.drumStickBefore);
        if (data.state != GameState.Win || data.isPlayWithFriend || reward is null) yield break;
        if (reward.gold > 0) yield return gold.With(reward.gold);
        else if (reward.gold == 0 && data.gameplayScoreMode == GameplayScoreMode.Ranking) yield return gold.With(Ui.Local("TITLE_NO_GOLD_TODAY"), isEmpty: true);
        if (reward.packId < 0) yield break;
        pack.icon.Sprite = GameSingleton.Instance.VisualDatabaseManager.GetPackRewardBattleTab((CardPackType)reward.packId);
        yield return pack.With(Ui.Local($"PACK_NAME_{(CardPackType)reward.packId}"));
    }

    /// Nothing won and nothing lost is told, too.
    private void Remark(GameState state, float height)
    {
        remark.RectTransform.AnchoredPosition = new(Middle, height);
        remarkText.Set(Ui.Local($"RESULT_REMARK_{state}"));
        remark.SetActive(true);
        // Starts at scale zero and grows in just as long as a tag falls.
        remark.Transform.LocalScale = default;
        remark.Transform.ScaleTo(1, WonTag.Falls).Eased(Ease.OutBack);
    }
}
