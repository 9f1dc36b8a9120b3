/*
 * Declares a sheet whose rows pair a SoundId with a file name, empty until set.
 */
namespace Quarvel.Simulation;

public sealed class SoundDictionary : ConfigSheet<SoundDictionaryData>;

public sealed class SoundDictionaryData
{
    public SoundId SOUNDID { get; set; }
    public string Filename { get; set; } = "";
}
