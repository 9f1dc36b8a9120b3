/*
 * Lists of boosts by card group become one table here, keyed by card id, play style and place,
 * which `GetPriorityBoost` reads while a card's places are rated. The constructor fills it once,
 * and a key that was not entered reads as 0.
 */
namespace Quarvel.Simulation;

/// A bot's extra priorities by card, style and kind of place.
public sealed class AIBoosts
{
    private readonly Dictionary<(int CardId, bool IsOffensive, AISpawnPosEnum Place), float> boosts = [];

    public AIBoosts(List<AIBoostData> boostDatas, BaseServerConfigManager configManager)
    {
        // A group that is not found yields no cards, so its boost is passed over.
        foreach (var boost in boostDatas)
            foreach (var cardId in configManager.GetAITargetGroupConfig(boost.boostedGroupId)?.Cardids ?? [])
            {
                // The style `both` passes this test and the next, so it enters the card twice.
                if (boost.boostedPlayStyle is AIPlayStyle.offensive or AIPlayStyle.both)
                    Enter(cardId, true, boost);
                if (boost.boostedPlayStyle is AIPlayStyle.defensive or AIPlayStyle.both)
                    Enter(cardId, false, boost);
            }
    }

    public float GetPriorityBoost(int cardId, bool isOffensiveDeploy, AISpawnPosEnum place) => boosts.GetValueOrDefault((cardId, isOffensiveDeploy, place));

    private void Enter(int cardId, bool isOffensive, AIBoostData boost)
    {
        if (boost.boostedSpawnPos != AISpawnPosEnum.AnyPos)
        {
            Raise(boost.boostedSpawnPos);
            return;
        }
        // `AnyPos` is spread over the single places, because lookups ask for one place; `length`
        // itself is left out.
        for (var place = AISpawnPosEnum.FrontOfCastle; place < AISpawnPosEnum.length; place++)
            Raise(place);

        // Where boosts overlap the highest stays: 5 and then 3 leaves 5. Starting from
        // `float.MinValue` lets a lone negative boost be kept too.
        void Raise(AISpawnPosEnum place) =>
            boosts[(cardId, isOffensive, place)] = Math.Max(boost.boostPriority, boosts.GetValueOrDefault((cardId, isOffensive, place), float.MinValue));
    }
}
