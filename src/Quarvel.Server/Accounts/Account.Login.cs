/*
 * Lets a player into his account and fills it at his first login. `Login` checks the key, has
 * `Change` fill or mend the record and store it, and only then swaps the link, so a refused login
 * leaves the old link in place. `Brief` gathers what the client starts from. `Rehearse` takes a
 * player without an account through much the same steps. Other calls may run while `Login` waits,
 * so what it saw before an `await` may have changed after it.
 */
using System.Security.Cryptography;
using System.Text.Json;
using Microsoft.Extensions.DependencyInjection;

namespace Quarvel.Server;

internal partial class Account
{
    private const int GoldAtStart = 200, GemsAtStart = 50;

    public Task<bool> Exists()
    {
        // Whoever tries out names must not fill the memory.
        if (!state.RecordExists)
            DeactivateOnIdle();
        // The grain goes only after its running calls have ended, so this answer still gets out.
        return Task.FromResult(state.RecordExists);
    }

    public async Task<Message[]> Login(Message login, IPlayerLink link, string origin, string certificate)
    {
        try
        {
            var key = login.Text(ParameterCode.TokenId);
            Refusal.If(key == "", ErrorCode.IdTokenFail, "A login without a key");
            // An account without a record takes whatever key comes first. The hash of that key is
            // stored below, and later logins are measured by it.
            var mayCome = !state.RecordExists || AccountKey.Opens(state.State, key, login.Text(ParameterCode.DeviceId), certificate);
            Refusal.If(!mayCome, ErrorCode.IdTokenFail, "The account belongs to another device");
            if (state.State.FakeId == "")
                newcomers.Admit(origin);
            await WithdrawChallenge();
            // Claimed here because the change below runs without waiting. The name is bound to
            // this id before the record is stored.
            var shortName = state.State.FakeId == "" ? await ClaimShortName() : "";

            var told = await Change("Login", player =>
            {
                player.ForgetFuture();
                player.EnterSeason();
                // The game that asked for an opponent is gone. Who only signs in twice goes on looking.
                if (!link.Equals(this.link))
                    player.Wish = null;
                // Asked again, because another login may have filled the account while the name
                // was being claimed.
                if (player.Record.FakeId == "")
                    Create(player, shortName, login.Text(ParameterCode.UserName));
                // Names of old were not looked at as closely.
                if (!PlayerName.IsFit(player.Record.Name))
                    player.Record.Name = "Player" + player.Record.FakeId;
                (player.Record.KeyHash, player.Record.DeviceId) = (AccountKey.Hash(key), "");
                // Comes before `Brief`, which shows the cards and tells the client whether a hero
                // is still to be picked.
                if (!player.Record.HasHero && login.Bool(ParameterCode.AutoGenUserCard))
                    player.PickHero(0);
                // Has to be the first thing told: `Login` sends `told[0]` ahead of the way back to
                // a battle and the rest after it.
                player.Answer(OperationsCode.Login, Brief(player));
                player.Greet();
                return Task.CompletedTask;
            });
            if (this.link is { } old && !old.Equals(link))
                old.Dismiss();
            // `Attach` turns away a link other than the current one while that is online, so the
            // old one must be gone first. What was missed is dropped, as the client starts afresh
            // from `Brief`.
            this.link = null;
            missed.Clear();
            var season = GreetSeason();
            await Attach(link);
            // His game must hear of the battle before it has led him home.
            return [told[0], .. await ReturnToTable(), season, .. told[1..], .. TellLastBattle()];
        }
        catch (Refusal refusal)
        {
            return [Message.Refusal(refusal.Error, refusal.Message)];
        }
        catch (ParameterException e)
        {
            // For parameters read outside `Change`, which turns its own into a `Refusal`.
            return [Message.Refusal(ErrorCode.InvalidParameters, e.Message)];
        }
    }

    /// The first player would wait a second until all the code is ready that a login needs. Instead somebody comes before him whom nobody knows and nobody keeps.
    internal static async Task Rehearse(IServiceProvider services)
    {
        var player = new Player("", new(), services.GetRequiredService<GameData>(), DateTime.UtcNow, "Login");
        player.EnterSeason();
        Create(player, "", "");
        player.PickHero(0);
        Brief(player);
        player.Greet();
        player.Conclude();
        // The bytes are thrown away: only the serializer is to have met the record once.
        JsonSerializer.SerializeToUtf8Bytes(player.Record);
        // No player may be called so.
        await services.GetRequiredService<IGrainFactory>().GetGrain<IAccount>("a rehearsal").Receive("", new Message(OperationsCode.Login));
    }

    /// <summary>
    /// Fills the record in memory only; storing it is left to the caller. As `LastVisit` is now,
    /// `FollowDay` has no new day to tell until the date changes. A name that isn't fit gives way
    /// to "Player" and the short name.
    /// </summary>
    internal static void Create(Player player, string shortName, string name)
    {
        var record = player.Record;
        record.Created = record.LastVisit = player.Now;
        record.FakeId = shortName;
        record.Name = PlayerName.IsFit(name) ? name : "Player" + shortName;
        record.Purse.Gold = GoldAtStart;
        record.Purse.Gems = GemsAtStart;
        record.Keys.Count = player.Data.Constants.Maxkey;
    }

    /// The client replaces all it knows of the player by this.
    private static Parameters Brief(Player player)
    {
        var record = player.Record;
        var brief = new Parameters
        {
            [ParameterCode.SimulatorCode] = BattleSimulator.simulatorVersion,
            [ParameterCode.UserName] = record.Name,
            [ParameterCode.Trophy] = record.Battles.Trophies,
            [ParameterCode.Arena] = record.Battles.Arena,
            [ParameterCode.UserId] = player.Id,
            [ParameterCode.GamesServiceId] = record.GamesServiceId,
            [ParameterCode.SocialId] = record.SocialId,
            [ParameterCode.FakeId] = record.FakeId,
            [ParameterCode.AvatarId] = record.AvatarId,
            [ParameterCode.Country] = record.Country,
            [ParameterCode.ChangeName] = record.NameChanges,
            [ParameterCode.MaxTrophy] = record.Battles.MaxTrophies,
            [ParameterCode.Roadmap] = record.RoadStep,
            [ParameterCode.TotalPlayTime] = record.Battles.PlayTime.Ticks,
            [ParameterCode.BattleWinCount] = record.Battles.Wins,
            [ParameterCode.BattleLoseCount] = record.Battles.Losses,
            [ParameterCode.TutV4Process] = record.Battles.TutorialWins,
            [ParameterCode.NewUser] = !record.HasHero,
        };
        player.ShowCards(brief);
        player.ShowWaitingPacks(brief);
        return brief;
    }

    /// <summary>
    /// The grain called by the drawn letters decides whether they are free. If it says no, others
    /// are drawn, as often as it takes.
    /// </summary>
    private async Task<string> ClaimShortName()
    {
        while (true)
        {
            var name = RandomNumberGenerator.GetString(Alias.Letters, Alias.Length);
            if (await GrainFactory.GetGrain<IAlias>(name).Claim(Id))
                return name;
        }
    }
}
