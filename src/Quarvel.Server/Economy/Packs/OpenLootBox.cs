namespace Quarvel.Server;

/// Opens the pack that the last won battle gave.
internal sealed class OpenLootBox : IOperation
{
    public void Run(Player player, Message request)
    {
        if (player.ShowPackAgain(request))
            return;
        if (request.Has(ParameterCode.PackId))
        {
            player.RefuseUnlessDeveloper();
            var type = (CardPackType)request.Int(ParameterCode.PackId);
            Refusal.If(!Enum.IsDefined(type), ErrorCode.InvalidParameters, "There is no pack " + type);
            player.OpenPack(request, player.Data.Rules.Packs.CreateCardPack(type, player.Record.Battles.Arena));
            return;
        }
        var payMissingKeys = request.Int(ParameterCode.Param_1) == 1;
        var packs = player.Record.Packs;
        Refusal.If(packs.Won is not { packId: >= 0 }, ErrorCode.InvalidRequest, "No pack is waiting");

        var (won, rules) = (packs.Won!, player.Data.Rules);
        var keys = rules.Prices.GetKeysToOpen((CardPackType)won.packId);
        if (payMissingKeys)
        {
            player.RefillKeys();
            var missing = Math.Max(keys - player.Record.Keys.Count, 0);
            player.Pay(gems: rules.Prices.GetMissingKeys(missing));
            keys -= missing;
        }
        player.TakeKeys(keys);

        var lesson = player.FindLessonPack(packs.WonInLesson);
        var content = lesson != null ? rules.Packs.CreateTutorialPack(lesson) : rules.Packs.CreateCardPack((CardPackType)won.packId, won.arena_From1);
        var (step, skipped) = (packs.Step, packs.Skipped);
        rules.WonPacks.OnOpenCardPack(ref step, ref skipped);
        (packs.Step, packs.Skipped, packs.Won, packs.WonInLesson) = (step, skipped, null, 0);
        player.OpenPack(request, content);
    }
}
