namespace Quarvel.Client.App;

/// One sound in several takes, never the same twice in a row. Each time it is heard the next take is fetched, until there are no more.
internal sealed class Takes(AudioClip first, GameSoundLoader loader)
{
    /// The one that was heard last lies at the end.
    private readonly List<AudioClip> _clips = [first];
    private bool _isAsking;

    public AudioClip Next()
    {
        var place = Random.Shared.Next(Math.Max(1, _clips.Count - 1));
        var clip = _clips[place];
        _clips.RemoveAt(place);
        _clips.Add(clip);
        // Not before: a take that is there at once would be heard in place of this one.
        Ask();
        return clip;
    }

    private void Ask()
    {
        if (_isAsking) return;
        _isAsking = true;
        loader.Load($"{first.Name}_{_clips.Count}").OnDone(clip =>
        {
            if (clip is null) return;
            _clips.Insert(0, clip);
            _isAsking = false;
        });
    }
}
