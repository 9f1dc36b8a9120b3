using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// What a card needs before it can be played, and what is shown while it is on its way.
public static class GameResources
{
    public static bool IsEnoughManaToDeployTroop(int troopID)
    {
        if (GameplayGeneralVariables.IsSkillId(troopID)) return true;
        var prediction = ExtrapolateViewSystem.Instance;
        var mana = prediction.GetCurrentMana();
        return mana >= (GameSingleton.Instance.CardManager.GetCardConfigData(troopID)?.Manacost ?? 0) && mana >= prediction.GetExtrapolatedMana();
    }

    public static bool IsTroopCostManaToBuy(InputFilterData args) => !GameplayGeneralVariables.IsSkillId(args.troopIdSelecting) && IsTroopNeedExtrapolate(args);
    public static bool IsTroopNeedExtrapolate(InputFilterData args) => args.troopType < TroopType.HeroSkill;
}
