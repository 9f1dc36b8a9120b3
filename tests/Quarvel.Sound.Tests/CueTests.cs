/*
 * Compares the game's sheets with the sounds that Cues can find, so that no sheet entry or card is
 * left silent.
 */
using Quarvel.Simulation;

namespace Quarvel.Sound.Tests;

public sealed class CueTests
{
    readonly GameSheets sheets = new();

    [Fact]
    public void EverySoundThatTheSheetsNameExists()
    {
        var rows = sheets.Get<SoundDictionary>().dataArray;
        // The exclusive or demands that a name is either a cue or a tune: neither fails, and so
        // does both.
        Assert.All(rows, row => Assert.True(
            Cues.Find(row.Filename) != null ^ Cues.FindTune(row.Filename) != null, row.Filename));
        // Order matters here: the rows must follow the enum's ascending values, without gaps or
        // repeats.
        Assert.Equal(Enum.GetValues<SoundId>().Except([SoundId.None, SoundId.BaseCharacterSoundIndex]),
            rows.Select(row => row.SOUNDID));
    }

    [Fact]
    public void EveryCardHasItsSounds()
    {
        foreach (var card in sheets.Get<CardConfig>().dataArray)
        {
            var folder = $"SFX/Sound/Troop{card.Id}/Troop";
            Assert.True(Cues.Find(folder + "Deploy_0") != null, $"{card.Name} arrives in silence");
            if (card.Damage > 0)
                Assert.True(Cues.Find(folder + "Attack_0") != null, $"{card.Name} attacks in silence");
            // The && binds first, so a hero needs this sound even without damage, while others
            // need it only if they do damage from afar.
            if (card.Damage > 0 && card.Isranger || card.TROOPTYPE == TroopType.Hero)
                Assert.True(Cues.Find(folder + "HitTarget_0") != null, $"{card.Name}'s shots land in silence");
        }
        // Shows that Find does not simply answer to any name of the right shape.
        Assert.Null(Cues.Find("SFX/Sound/Troop1007/TroopAttack_11"));
    }
}
