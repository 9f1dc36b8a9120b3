using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public sealed class KeyTests
{
    /// The popup is the same object each time, and a server may send other sheets in between.
    [Fact]
    public void As_many_doormen_stand_there_as_there_may_be_keys()
    {
        using var run = new GameRun();
        foreach (var most in new[] { 8, 4, 6 })
        {
            run.Config.OnGetDataFromServer(null, null,
                [.. run.Config.ConstantConfigData.Select(row => row.CONSTANTNAME != ConstantName.MaxKey ? row : new() { Id = row.Id, CONSTANTNAME = row.CONSTANTNAME, CONSTANTDATATYPE = row.CONSTANTDATATYPE, Constantvalue = $"{most}" })],
                null, null, null, null);
            run.Game.CardPackDataManager.GetDataFromServer(3, "");
            PopupManager.Instance.ShowKeyInfoPopup();
            run.Seconds(0.5f);
            var popup = GameLoop.Find<KeyInfoPopup>()!;
            Assert.Equal(most, popup.Owner.GetAllInChildren<Image>().Count(image => image.Owner.Name == "Doorman"));
            Assert.Equal((most - 3) * run.Config.ConstantsConfig.Gemcosttorefill1key, run.Game.CardPackDataManager.RefillPrice);
            popup.ClosePopup();
            run.Seconds(0.5f);
        }
        Assert.Empty(run.Errors);
    }
}
