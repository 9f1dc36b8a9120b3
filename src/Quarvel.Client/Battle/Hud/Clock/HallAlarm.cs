using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Lets the player feel every blow on his own hall: the edges of the screen turn red, and a bell tolls when it gets serious.
public sealed class HallAlarm : Component, ITakedamageListener
{
    private const float Serious = 0.5f, BellRest = 5, BlowRest = 1, BlowPitch = 0.2f, PulseSeconds = 0.7f;

    public Image edges = null!;

    private float sinceBell = BellRest, sinceBlow = BlowRest;

    protected override void OnUpdate()
    {
        (sinceBell, sinceBlow) = (sinceBell + Time.Delta, sinceBlow + Time.Delta);
        // The hall comes with the first snapshot.
        if (Contexts.sharedInstance.game.GetEntityWithEntityUID(GameplayGeneralVariables.CastleUid(BattleSetup.Now.Team)) is { hasTakedamageListener: false } hall) hall.AddTakedamageListener(this);
    }

    public void OnTakedamage(GameEntity hall)
    {
        var game = Contexts.sharedInstance.game;
        if (game.gameState.value != GameState.Playing || GameTime.GetCurrentGamePhase(game.gameFrame.value) == GamePhases.Burndown) return;
        var isSerious = CastleEntityViewController.Of(BattleSetup.Now.Team) is { HallHealth: < Serious };
        Tweens.Kill(edges);
        edges.Color = Color.White.Faded(isSerious ? 1 : 0.6f);
        edges.FadeTo(0, PulseSeconds);
        if (sinceBlow >= BlowRest)
        {
            sinceBlow = 0;
            GameSingleton.Instance.SoundToolManager.PlayEffect("castle-hit")?.Vary(BlowPitch);
        }
        if (!isSerious || sinceBell < BellRest) return;
        sinceBell = 0;
        GameSingleton.Instance.SoundToolManager.PlayEffect("alarm-bell");
    }
}
