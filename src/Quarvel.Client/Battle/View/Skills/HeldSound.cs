using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A sound that may have to end early.
public sealed class HeldSound
{
    private GameSoundUnit? _unit;
    private int _sound;

    public void Hold(GameSoundUnit? unit)
    {
        Stop();
        (_unit, _sound) = (unit, unit?.soundId ?? 0);
    }

    /// Whoever was heard to the end plays something else by now, and is left alone.
    public void Stop()
    {
        if (_unit is { Owner.Active: true } unit && unit.soundId == _sound) unit.Stop();
        _unit = null;
    }
}
