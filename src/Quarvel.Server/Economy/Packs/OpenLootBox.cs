namespace Quarvel.Server;

/// Opens the won pack that the player sees before him.
internal sealed class OpenLootBox : IOperation
{
    public void Run(Player player, Message request)
    {
        if (player.ShowPackAgain(request))
            return;
        var type = (CardPackType)request.Int(ParameterCode.PackId);
        // Nobody won it: a developer wants to see one.
        if (!request.Has(ParameterCode.Param_1))
        {
            player.RefuseUnlessDeveloper();
            Refusal.If(!Enum.IsDefined(type), ErrorCode.InvalidParameters, "There is no pack " + type);
            player.OpenPack(request, player.Data.Rules.Packs.CreateCardPack(type, player.Record.Battles.Arena));
            return;
        }
        var payMissingKeys = request.Int(ParameterCode.Param_1) == 1;
        var packs = player.Record.Packs;
        Refusal.If(packs.Won is not { packId: >= 0 } || packs.Won.packId != (int)type, ErrorCode.InvalidRequest, "No " + type + " is waiting");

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
        (packs.Step, packs.Skipped) = (step, skipped);
        packs.PutAway();
        player.OpenPack(request, content, next: packs.Won);
    }
}
