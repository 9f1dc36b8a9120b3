using System.Globalization;

namespace Quarvel.Simulation;

/// The game's single tuning values, parsed once. The lists are shared: nobody changes them.
public sealed class ConstantSearchValueHelper
{
    private readonly Dictionary<ConstantName, object> cacheData = [];

    public ConstantSearchValueHelper(ConstantConfigV2Data[] rows, ILog? log = null)
    {
        foreach (var row in rows)
        {
            log?.LogDebug("CONSTANTNAME " + row.CONSTANTNAME);
            log?.LogDebug("constantConfigDatas " + row.Constantvalue);
            cacheData.Add(row.CONSTANTNAME, Parse(row));
        }
    }

    public T GetValue<T>(ConstantName name) => (T)cacheData[name];

    public float Retreatcooldown => GetValue<float>(ConstantName.RetreatCooldown);
    public int Defaultmanaquantity => GetValue<int>(ConstantName.DefaultManaQuantity);
    public int[] Defaultcardids => GetValue<int[]>(ConstantName.DefaultCardIds);
    public int Defaultheroid => GetValue<int>(ConstantName.DefaultHeroId);
    public int[] Manaoutput => GetValue<int[]>(ConstantName.ManaOutput);
    public int[] Manamultiplier => GetValue<int[]>(ConstantName.ManaMultiplier);
    public float[] Manaoutputdelay => GetValue<float[]>(ConstantName.ManaOutputDelay);
    public int[] Maxmana => GetValue<int[]>(ConstantName.MaxMana);
    public int[] Gamephasestarttime => GetValue<int[]>(ConstantName.GamePhaseStartTime);
    public int Burndownstarttime => GetValue<int>(ConstantName.BurndownStartTime);
    public float Burndownspeed => GetValue<float>(ConstantName.BurndownSpeed);
    public float Retreatreturnmana => GetValue<float>(ConstantName.RetreatReturnMana);
    public int Maxunitperteam => GetValue<int>(ConstantName.MaxUnitPerTeam);
    public float Temporarydefogduration => GetValue<float>(ConstantName.TemporaryDefogDuration);
    public float Temporarydefogratio => GetValue<float>(ConstantName.TemporaryDefogRatio);
    public int[] Startlevelbyrarity => GetValue<int[]>(ConstantName.StartLevelByRarity);
    public int Unitmaxlevel => GetValue<int>(ConstantName.UnitMaxLevel);
    public float Minutetogemcost => GetValue<float>(ConstantName.minuteToGemCost);
    public int Unlockchesttimereducebyplayingads => GetValue<int>(ConstantName.unlockChestTimeReduceByPlayingAds);
    public int Totalcarddeckslot => GetValue<int>(ConstantName.totalCardDeckSlot);
    public int Defaultcarddeckslot => GetValue<int>(ConstantName.defaultCardDeckSlot);
    public float Newcardpreparetime => GetValue<int>(ConstantName.newCardPrepareTime);
    public float[] Movespeedvalues => GetValue<float[]>(ConstantName.movespeedValues);
    public float[] Movespeedvalueclassicmode => GetValue<float[]>(ConstantName.moveSpeedValueClassicMode);
    public float GetMoveSpeed(MoveSpeedLevel level, GameplayMode mode) => (mode == GameplayMode.Classic ? Movespeedvalueclassicmode : Movespeedvalues)[(int)level];
    public int Numoffreefirstdealday => GetValue<int>(ConstantName.numOfFreeFirstDealDay);
    public int Changenamecost => GetValue<int>(ConstantName.ChangeNameCost);
    public int Subtracttrophythreshold => GetValue<int>(ConstantName.SubtractTrophyThreshold);
    public float Maxscoredifference => GetValue<float>(ConstantName.maxScoreDifference);
    public float[] Winloseratescore => GetValue<float[]>(ConstantName.winLoseRateScore);
    public float[] Rarityscore => GetValue<float[]>(ConstantName.rarityScore);
    public int Winloserateweight => GetValue<int>(ConstantName.winLoseRateWeight);
    public int Trophyweight => GetValue<int>(ConstantName.trophyWeight);
    public int Deckpowerweight => GetValue<int>(ConstantName.deckPowerWeight);
    public bool Targettowerondeploy => GetValue<bool>(ConstantName.TargetTowerOnDeploy);
    public float Punishmentheroduration => GetValue<float>(ConstantName.PunishmentHeroDuration);
    public int[] Luckyspinpaidcost => GetValue<int[]>(ConstantName.LuckySpinPaidCost);
    public int[] Luckyspinpaidturnamount => GetValue<int[]>(ConstantName.LuckySpinPaidTurnAmount);
    public float Goldtogemrate => GetValue<float>(ConstantName.GoldToGemRate);
    public int Timetorecover1key => GetValue<int>(ConstantName.TimeToRecover1Key);
    public int Maxkey => GetValue<int>(ConstantName.MaxKey);
    public int Gemcosttorefill1key => GetValue<int>(ConstantName.GemCostToRefill1Key);
    public int Timekeyrecoverreducedbyads => GetValue<int>(ConstantName.TimeKeyRecoverReducedByAds);
    public int Luckyspinrefreshcost => GetValue<int>(ConstantName.LuckySpinRefreshCost);
    public int[] Questslotunlockatcastlelv => GetValue<int[]>(ConstantName.QuestSlotUnlockAtCastleLv);
    public int Gemcosttorefillquests => GetValue<int>(ConstantName.GemCostToRefillQuests);
    public bool Burnhptower => GetValue<bool>(ConstantName.BurnHpTower);
    public int Seasonmedalthreshold => GetValue<int>(ConstantName.SeasonMedalThreshold);
    public float Seasonresetrate => GetValue<float>(ConstantName.SeasonResetRate);
    public int[] Castlelvunlockdailydealslot => GetValue<int[]>(ConstantName.CastleLvUnlockDailyDealSlot);
    public int Luckyspincooldown => GetValue<int>(ConstantName.LuckySpinCooldown);
    public int Arenaunlockcasualmode => GetValue<int>(ConstantName.ArenaUnlockCasualMode);
    public int Giantquestduration => GetValue<int>(ConstantName.GiantQuestDuration);
    public int Chickenwingrequired => GetValue<int>(ConstantName.ChickenWingRequired);
    public int Chickenwingquantityofeachmode => GetValue<int>(ConstantName.ChickenWingQuantityOfEachMode);
    public int Usernewsversion => GetValue<int>(ConstantName.UserNewsVersion);
    public int[] KeyRequireToOpenPack => GetValue<int[]>(ConstantName.KeyRequireToOpenPack);
    public int MaxAdsToReduceKeyCooldown => GetValue<int>(ConstantName.MaxAdsToReduceKeyCooldown);
    public int GemCostToOpenBattlePackPerKey => GetValue<int>(ConstantName.GemCostToOpenBattlePackPerKey);
    public int MaxAdsRefreshDailyDeal => GetValue<int>(ConstantName.MaxAdsRefreshDailyDeal);
    public int[] GemCostToRefreshDailyDeal => GetValue<int[]>(ConstantName.GemCostToRefreshDailyDeal);

    private static object Parse(ConstantConfigV2Data row) => row.CONSTANTDATATYPE switch
    {
        ConstantDataType.Int when row.Isarray => StringToArrayInt(row.Constantvalue),
        ConstantDataType.Int => int.Parse(row.Constantvalue, CultureInfo.InvariantCulture),
        ConstantDataType.Float when row.Isarray => StringToArrayFloat(row.Constantvalue),
        ConstantDataType.Float => float.Parse(row.Constantvalue, CultureInfo.InvariantCulture),
        ConstantDataType.Bool => bool.Parse(row.Constantvalue),
        _ => row.Constantvalue,
    };

    /// A piece that is no number counts as 0.
    public static int[] StringToArrayInt(string text) =>
        [.. StringList(text).Select(piece =>
            int.TryParse(piece, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0)];

    public static float[] StringToArrayFloat(string text) =>
        [.. StringList(text).Select(piece => float.Parse(piece, CultureInfo.InvariantCulture))];

    public static string[] StringList(string text) => text.Split(',');
}
