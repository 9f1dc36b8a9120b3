namespace Quarvel.Server;

internal partial class Player
{
    public void TellOffers() => Tell(new Message(EventCode.UserOfferDataChanged) { [ParameterCode.UserOfferData] = RecordJson.Write(Record.Offers) });
}
