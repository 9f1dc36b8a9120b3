using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Shop;
using Quarvel.Rules;

namespace Quarvel.Client.Social;

/// The clock with its prizes. The server has struck them already; the hand only tells.
public sealed class LuckySpinRewardPreviewGroup : Component
{
    private const float FlySeconds = 0.5f, HugSeconds = 0.7f, FlipPause = 0.06f, BetweenTurns = 0.1f, LookSeconds = 0.3f;

    private static readonly SpinRotateData fastSpinData = new(0, 1, 0.9f, 0.9f), slowSpinData = new(0, 5, 3.6f, 3.5f), lastSpinData = new(0, 3, 2.6f, 2.5f);

    // Pieces of the template
    internal List<LuckySpinRewardPreviewItem> listItemsOnWheel = [], listItemsOnTray = [];
    internal LuckySpinRewardPreviewItem flying = null!;
    internal LuckyWheel luckyWheel = null!;
    internal SceneObject buttonSkip = null!, rewardTrayHolder = null!, grip = null!;
    internal Image slice = null!, trail = null!, rider = null!;

    private SpinReward[] _results = [];
    private Gift? _gift;
    private PackDataResponseFromServer? dataFromCardPack;
    private Routine? _show;
    private float _lastTick;

    /// From the wish for a spin until its rewards are shown; meanwhile the buttons are gone.
    internal bool isSpiningAnimation;

    /// The server has given something that the player hasn't seen.
    internal bool HasUnseenRewards => _results.Length > 0;

    internal bool HasPrizes => listItemsOnWheel[0].IsShow();

    private static LuckySpinLocalData Wheel => LuckySpinLocalData.Now;

    public void InitDefaultData()
    {
        for (var i = 0; i < listItemsOnWheel.Count; i++)
        {
            // On a slow line the player is here before the prizes.
            var isKnown = i < Wheel.listPreviewDatas.Count;
            listItemsOnWheel[i].Show(isKnown);
            if (isKnown) listItemsOnWheel[i].Init(Wheel.listPreviewDatas[i]);
        }
        luckyWheel.Rest();
        buttonSkip.SetActive(false);
        rewardTrayHolder.SetActive(false);
        flying.Show(false);
        foreach (var item in listItemsOnTray) item.Show(false);
        slice.Color = slice.Color.Faded(0);
        isSpiningAnimation = false;
        _results = [];
        Ride();
    }

    /// New prizes turn around one after the other.
    public void FlipPrizes()
    {
        for (var i = 0; i < listItemsOnWheel.Count; i++)
        {
            var prize = listItemsOnWheel[i];
            prize.Transform.LocalScale = new(0, 1, 1);
            prize.Transform.ScaleTo(1, 0.22f).Eased(Ease.OutBack).Delayed(i * FlipPause).For(prize);
        }
    }

    public void OnGetRewardRespond(LuckySpinPopup popup, LuckySpinRespond answer, PackDataResponseFromServer? packData)
    {
        // Whatever was still on its way is shown first.
        if (HasUnseenRewards) ShowRewards();
        var results = answer.listSpinReward;
        (_results, _gift, dataFromCardPack, isSpiningAnimation) = (results, answer.gift, packData, true);
        _gift?.Screen = popup;
        GainedCoins.Expect(results.Select(prize => prize.Reward));
        buttonSkip.SetActive(true);
        _show = Run(results is [var only] ? Strike(only) : StrikeSeries(results));
    }

    public bool IsButtonSkipActive() => buttonSkip.ActiveSelf;
    public void OnClick_ButtonSkip() => ShowRewards();

    /// At once, also when the clock is left in the middle of a turn.
    internal void ShowRewards()
    {
        var (results, pack) = (_results, dataFromCardPack);
        (_results, dataFromCardPack) = ([], null);
        Stop();
        if (results is [{ Reward.Type: RewardType.Pack } won])
        {
            if (pack is null) LogMessage.LogError("S290: cardpack data null");
            else MessageBus.Publish(new ShowOpenedPack((CardPackType)won.contentId, pack));
        }
        else if (results.Length > 0) PopupManager.Instance.ShowPrizes(_gift ?? new() { Prizes = [.. results.Select(prize => prize.Reward)] });
        InitDefaultData();
    }

    protected override void OnUpdate()
    {
        trail.Color = Color.White.Faded(luckyWheel.Speed);
        if (!luckyWheel.IsTurning) return;
        Dress(luckyWheel.Speed > 0.15f);
        // The mouse hangs on by its paws, its feet behind.
        grip.Transform.LocalAngles = new Vector3(0, 0, -66 * luckyWheel.Speed);
        if (MathF.Abs(luckyWheel.Angle - _lastTick) < 45) return;
        _lastTick = luckyWheel.Angle;
        GameSingleton.Instance.SoundToolManager.PlayEffect("wheel");
    }

    /// What was struck and not shown comes to the player at home.
    protected override void OnDisabled()
    {
        if (HasUnseenRewards) _gift?.Screen = null;
        Stop();
    }

    private void Stop()
    {
        _show?.Stop();
        Tweens.Kill(this);
    }

    private IEnumerator Strike(SpinReward won)
    {
        // Nothing on the clock looks like it: better no turn than a wrong one.
        if (Find(won) is { } prize)
        {
            yield return luckyWheel.Turn(slowSpinData with { inputFinalAngle = prize.angle });
            Hug(prize);
            yield return Wait.Seconds(HugSeconds);
        }
        ShowRewards();
    }

    /// Each prize flies into a hollow of the tray while the hand goes on to the next.
    private IEnumerator StrikeSeries(SpinReward[] won)
    {
        rewardTrayHolder.SetActive(true);
        for (var i = 0; i < won.Length; i++)
        {
            var isLast = i == won.Length - 1;
            if (isLast) buttonSkip.SetActive(false);
            var prize = Find(won[i]);
            yield return luckyWheel.Turn((isLast ? lastSpinData : fastSpinData) with { inputFinalAngle = prize?.angle ?? 0 });
            if (i < listItemsOnTray.Count) Carry(won[i], prize ?? listItemsOnWheel[0], i);
            yield return Wait.Seconds(BetweenTurns);
        }
        yield return Wait.Seconds(FlySeconds + LookSeconds);
        ShowRewards();
    }

    private LuckySpinRewardPreviewItem? Find(SpinReward result) => listItemsOnWheel.Find(item => item.IsFor(result));

    private void Carry(SpinReward won, LuckySpinRewardPreviewItem from, int place)
    {
        var hollow = listItemsOnTray[place];
        hollow.Init(won);
        flying.Init(won);
        flying.Show(true);
        flying.Transform.Position = from.Transform.Position;
        flying.Transform.LocalScale = Vector3.One;
        flying.Transform.ScaleTo(hollow.Transform.LocalScale, FlySeconds).For(this);
        flying.Transform.MoveTo(hollow.Transform.Position, FlySeconds).Eased(Ease.InOutQuad).For(this).OnComplete(() =>
        {
            flying.Show(false);
            hollow.Show(true);
            hollow.Transform.PunchScale(new(0.15f), 0.25f, 1).For(this);
            // Each a tone higher
            GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_StatCounter)?.Raise(place / 6f);
        });
    }

    /// The hand stops, the mouse does not: it lands on the prize.
    private void Hug(LuckySpinRewardPreviewItem prize)
    {
        slice.Transform.LocalAngles = new Vector3(0, 0, prize.angle);
        slice.FadeTo(1, 0.2f).For(this);
        Dress(true);
        grip.Transform.LocalAngles = Vector3.Zero;
        rider.RectTransform.MoveAnchoredYTo(130, 0.2f).Eased(Ease.OutBack).For(this);
        prize.Transform.PunchScale(new(0.2f), 0.4f, 2).Delayed(0.15f).For(this);
    }

    private void Dress(bool isFlying)
    {
        var look = Resources.Load<Sprite>("GUI/Kit/Actor_Rider" + (isFlying ? "Flying" : ""));
        if (rider.Sprite == look) return;
        rider.Sprite = look;
        rider.SetNativeSize();
    }

    /// The mouse stands on the hand.
    private void Ride()
    {
        Dress(false);
        rider.RectTransform.AnchoredPosition = new(0, -47);
        grip.Transform.LocalAngles = Vector3.Zero;
        _lastTick = 0;
    }
}
