/*
 * Pays what a watched video adds, for the kind of reward that the request names. The condition of
 * each case tests whether something is there to add; if not, control falls to the default, which
 * refuses. The spin's and the deal's bonus are removed before they are given, so each is paid
 * once.
 */
namespace Quarvel.Server;

/// What a watched video adds to the last spin, pack or deal, or takes from the wait for a key.
internal sealed class ClaimVideoReward : IOperation
{
    public void Run(Player player, Message request)
    {
        var video = (RewardType)request.Int(ParameterCode.Reward);
        var record = player.Record;
        switch (video)
        {
            case RewardType.DoubleLuckySpinReward when record.Wheel.Bonus is { } spin:
                record.Wheel.Bonus = null;
                player.Give(spin.Bonus, request);
                break;
            // The condition itself takes the cards out of the remembered pack, so asking it twice
            // would lose them.
            case RewardType.ExtraCard when player.TakeBonus(Player.PackId(request)) is { Count: > 0 } cards:
                player.Give(cards);
                break;
            case RewardType.DoubleDailyDeal when record.Deals.Bonus is { } deal && deal.slotId == request.Int(ParameterCode.PackId):
                record.Deals.Bonus = null;
                player.Give(deal.Bonus, request);
                break;
            case RewardType.DecreaseKeyCooldown when player.HurryKeys():
                // Carries the state of the keys, and returns so that the plain answer below
                // doesn't follow.
                player.Answer(OperationsCode.ClaimVideoReward, player.DescribeKeys());
                return;
            default:
                throw new Refusal(ErrorCode.InvalidRequest, "A video adds nothing to " + video);
        }
        player.Answer(OperationsCode.ClaimVideoReward);
    }
}
