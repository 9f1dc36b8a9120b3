using System.Collections;

namespace Quarvel.Client.App;

/// Fetches clips by their resource paths while the game goes on.
public class GameSoundLoader(Scheduler timing)
{
    private const int MostVariations = 12;

    /// Of two rows for one cue the later one counts.
    public void LoadAllSoundAsset(SoundDictionaryData[] rows, Action<Dictionary<int, AudioClip>> onSoundLoaded)
    {
        timing.Run(Steps());

        IEnumerator Steps()
        {
            var data = new Dictionary<int, AudioClip>();
            var loads = rows.Reverse().Select(row => (row.SOUNDID, Clip: Load(row.Filename))).ToArray();
            foreach (var (id, load) in loads)
            {
                yield return Wait.Until(() => load.IsDone);
                if (load.Value is { } clip) data.TryAdd((int)id, clip);
            }
            LogMessage.Log("All sound loaded");
            onSoundLoaded(data);
        }
    }

    /// A sound that is heard often has several takes.
    public void LoadSoundForTroop(int troopId, TroopSoundId state, Action<List<AudioClip>> onTroopSoundLoaded)
    {
        timing.Run(Steps());

        IEnumerator Steps()
        {
            var loads = Enumerable.Range(0, MostVariations).Select(take => Load($"SFX/Sound/Troop{troopId}/Troop{state}_{take}")).ToArray();
            yield return Wait.Until(() => loads.All(load => load.IsDone));
            onTroopSoundLoaded([.. loads.Select(load => load.Value).OfType<AudioClip>()]);
        }
    }

    public virtual Loading<AudioClip> Load(string path) => Resources.LoadInBackground<AudioClip>(path);
}
