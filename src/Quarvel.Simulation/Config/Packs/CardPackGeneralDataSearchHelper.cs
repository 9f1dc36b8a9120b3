/*
 * Finds a pack's row by id in a dictionary or by type in a scan; the first match counts, and none
 * gives null.
 */
namespace Quarvel.Simulation;

public sealed class CardPackGeneralDataSearchHelper(CardPackGeneralConfigData[] dataArray)
{
    private readonly Dictionary<int, CardPackGeneralConfigData> rowsByPack = dataArray.FirstById(row => row.Packid);

    public CardPackGeneralConfigData? GetCardPackGeneralConfigData(int packID) => rowsByPack.GetValueOrDefault(packID);
    public CardPackGeneralConfigData? GetData(CardPackType type) => Array.Find(dataArray, row => row.CARDPACKTYPE == type);
}
