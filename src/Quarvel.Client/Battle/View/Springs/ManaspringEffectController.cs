/*
 * Plays, pauses and stops the looping fire and the finishing burst of each side, reading the state
 * from the effects themselves instead of keeping its own.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// The lamp-fire of a spring, ours first.
public sealed class ManaspringEffectController : Component
{
    // Pieces of the template
    public ParticleEffect[] activeEffect = [], finishTransfromEffect = [];

    public void ActiveByTeam(int team, bool on)
    {
        var effect = activeEffect[Index(team)];
        // Asking twice for the same thing must not start a burning fire anew.
        if (on == effect.IsEmitting) return;
        if (on) effect.Play();
        else effect.Stop();
    }

    public void PauseEffect(bool pause)
    {
        foreach (var effect in activeEffect)
        {
            // Only a paused fire is resumed, so the end of a pause doesn't light one that was
            // stopped.
            if (pause && effect.IsEmitting) effect.Pause();
            else if (!pause && effect.IsPaused) effect.Play();
        }
    }

    public void FinishTransformByTeam(int team)
    {
        var effect = finishTransfromEffect[Index(team)];
        if (!effect.IsEmitting) effect.Play();
    }

    /// <summary>
    /// Slots go by side: if we are team 1, team 1 gives 0 and team 0 gives 1.
    /// </summary>
    private static int Index(int team) => GameSingleton.Instance.IsMyTeam(team) ? 0 : 1;
}
