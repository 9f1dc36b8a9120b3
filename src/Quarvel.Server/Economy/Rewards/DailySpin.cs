/*
 * Spins the lucky wheel for free, for a video or for gems; the kind None only reports. Run checks
 * and charges by kind, and makes sure that the wheel has fields. Spin then draws the rewards,
 * gives them and lays out new fields, which TellWheel sends together with what was won.
 */
namespace Quarvel.Server;

/// Spins the lucky wheel, or only tells how it stands.
internal sealed class DailySpin : IOperation
{
    public void Run(Player player, Message request)
    {
        var (kind, spins) = ((DailySpinType)request.Int(ParameterCode.SpinType), request.Int(ParameterCode.Quantity));
        var (wheel, now) = (player.Record.Wheel, player.Now);
        switch (kind)
        {
            case DailySpinType.None:
                break;
            case DailySpinType.FreeSpin:
                // Free spins and video spins go one at a time; only gems buy several at once.
                Refusal.If(spins != 1 || now < wheel.NextFreeSpin, ErrorCode.FreeSpinFailed, "No free spin before " + wheel.NextFreeSpin);
                wheel.NextFreeSpin = now.AddMinutes(player.Data.Constants.Luckyspincooldown);
                break;
            case DailySpinType.AdsSpin:
                Refusal.If(spins != 1 || wheel.VideoSpins.On(now) >= Player.VideosForWheel, ErrorCode.FreeSpinFailed, "No more videos today");
                wheel.VideoSpins.Add(now);
                break;
            case DailySpinType.GemSpin:
                var price = player.Data.Rules.Prices.GetSpins(spins);
                // No price means that this number of spins has no offer, so nothing is paid.
                Refusal.If(price is null, ErrorCode.InvalidParameters, spins + " spins are not sold");
                player.Pay(gems: price!.Value);
                break;
            default:
                throw new Refusal(ErrorCode.InvalidParameters, "Nobody spins like " + kind);
        }
        // Must come before Spin, which draws from these fields.
        if (wheel.Fields.Length == 0)
            player.FillWheel();
        player.TellWheel(kind == DailySpinType.None ? null : Spin(player, request, kind, spins));
    }

    /// The client has the old fields still before its eyes; the answer shows it the next ones.
    private static List<SpinReward> Spin(Player player, Message request, DailySpinType kind, int spins)
    {
        var wheel = player.Record.Wheel;
        // Each kind has its own place in the cycle, passed by reference so that the draw can move
        // it. The kind's number is the index, so it must stay below the length of `Steps`.
        var won = player.Data.Rules.Wheel.GetSpinRewards(wheel.Fields, kind, ref wheel.Steps[(int)kind], spins);
        foreach (var reward in won)
            player.Give(reward.Reward, request);
        // Only a single reward can get a bonus; after several, an older one that was not claimed
        // is dropped, too.
        wheel.Bonus = won is [var single] ? single : null;
        if (wheel.Bonus is { } bonus)
            bonus.bonusQuantities = bonus.contentCapacity;
        player.Count(TriggerType.PlayLuckySpin, spins);
        player.FillWheel();
        return won;
    }
}
