using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Lets the player feel every blow on his own hall: the edges of the screen turn red, and a bell tolls when it gets serious.
public sealed class HallAlarm : Component
{
    private const float Serious = 0.5f, BellRest = 5, BlowRest = 1, BlowPitch = 0.2f, PulseSeconds = 0.7f;

    public Image edges = null!;

    private float sinceBell = BellRest, sinceBlow = BlowRest;

    /// Null before the first look: whoever comes back to a damaged hall has not felt those blows.
    private float? seen;

    protected override void OnUpdate()
    {
        (sinceBell, sinceBlow) = (sinceBell + Time.Delta, sinceBlow + Time.Delta);
        var game = Contexts.sharedInstance.game;
        if (game is not { hasGameState: true, gameState.value: GameState.Playing }) return;
        if (game.GetEntityWithEntityUID(GameplayGeneralVariables.CastleUid(BattleSetup.Now.Team)) is not { hasHealth: true } hall) return;
        var (before, now) = (seen, hall.health.value);
        seen = now;
        if (before is null || now >= before || GameTime.GetCurrentGamePhase(game.gameFrame.value) == GamePhases.Burndown) return;
        Tweens.Kill(edges);
        edges.Color = Color.White.Faded(now < Serious ? 1 : 0.6f);
        edges.FadeTo(0, PulseSeconds);
        if (sinceBlow >= BlowRest)
        {
            sinceBlow = 0;
            GameSingleton.Instance.SoundToolManager.PlayEffect("castle-hit")?.Vary(BlowPitch);
        }
        if (now >= Serious || sinceBell < BellRest) return;
        sinceBell = 0;
        GameSingleton.Instance.SoundToolManager.PlayEffect("alarm-bell");
    }
}
