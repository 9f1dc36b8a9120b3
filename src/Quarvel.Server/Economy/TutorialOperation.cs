namespace Quarvel.Server;

/// A new player picks the hero he begins with. Asked again, he gets the same one.
internal sealed class TutorialOperation : IOperation
{
    private const int LastHeroToPick = 1;

    public void Run(Player player, Message request)
    {
        var hero = request.Int(ParameterCode.HeroId);
        Refusal.If(hero is < 0 or > LastHeroToPick, ErrorCode.InvalidParameters, "Nobody begins with hero " + hero);
        if (!player.Record.HasHero)
            player.PickHero(hero);
        var cards = new Parameters { [ParameterCode.AvatarId] = player.Record.AvatarId };
        player.ShowCards(cards);
        player.Answer(OperationsCode.TutorialOperation, cards);
    }
}
