/*
 * Plays a battle by feeding the Pointer, so its moves take the same way as a finger's. Fight is a
 * routine that makes at most one move a turn: the way home if the lesson asks for it, else a
 * button that lies in the way, else a card. Touch spreads press, drag and release over several
 * frames. Then Fight waits, and it ends when the time is up or the game is no longer being played.
 */
using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Tutorial;

namespace Quarvel.Client.DevTools;

/// Plays a battle for a script as a beginner would: whatever he can pay, before his hall on the side where he is attacked, and every button that lies in the way.
internal static class ScriptedFighter
{
    private const float Pause = 2.5f, DragSeconds = 0.25f;

    private static readonly ScriptTarget[] Buttons = [new("GoButton", false), new("NextButton", false)];

    private static Vector2 HomeSign => Pointer.PlaceOf(GameplayUIRoot.Instance.GetRetreatButtonController().Owner);

    /// <summary>
    /// hasGameState is tested first, so the state is read only when there is one.
    /// </summary>
    private static bool IsPlaying => Contexts.sharedInstance.game is { hasGameState: true, gameState.value: GameState.Playing };

    public static IEnumerator Fight(ScriptLine line)
    {
        // Without a number the fight has no time limit and lasts until the battle ends.
        if (!line.TryNumber(out var seconds)) seconds = float.MaxValue;
        line.End();
        var end = Engine.Time.Now + seconds;
        for (var turn = 0; Engine.Time.Now < end && IsPlaying; turn++)
        {
            // The order matters: a lesson's step and its buttons come before cards. Places are
            // fractions of the screen, so 0.38 is left of the middle and 0.62 right of it.
            if (TutorialViewController.Instance.CurrentStep is CallHomeStep) yield return Touch(HomeSign, HomeSign);
            else if (Buttons.Select(button => button.Place(out _)).FirstOrDefault(place => place is not null) is { } button) yield return Touch(button, button);
            else if (FindCard(turn) is { } card) yield return Touch(card, new(IsAttackedLeft() ?? turn % 2 == 0 ? 0.38f : 0.62f, 0.42f));
            for (var next = Engine.Time.Now + Pause; Engine.Time.Now < next && IsPlaying;) yield return null;
        }
    }

    /// <summary>
    /// The enemy with the lowest Y below 0 decides. Of two at Y -1 and Y -4 the second counts, and
    /// with X -2 it makes the answer true.
    /// </summary>
    private static bool? IsAttackedLeft() => Contexts.sharedInstance.game.GetGroup(GameMatcher.AllOf(GameMatcher.EntityUID, GameMatcher.TroopView)).GetEntities()
        .Where(unit => !GameSingleton.Instance.IsMyTeam(unit.entityData.value.teamId) && unit.transform.position.Y < 0)
        .MinBy(unit => unit.transform.position.Y)?.transform.position.X < 0;

    private static Vector2? FindCard(int turn)
    {
        // The first slot tried moves on with each turn, so one card isn't always preferred: with 4
        // slots, turn 5 tries 1, 2, 3, 0. A card must be clickable, affordable and within reach of
        // a touch; null means none is.
        var hand = GameplayUIRoot.Instance.GetGamePlayCardDeck();
        var slots = hand.GetCardSlots();
        // The hero first
        for (var i = -1; i < slots.Count; i++)
            if ((i < 0 ? hand.heroSlot : slots[(turn + i) % slots.Count]) is { buttonCardReference: { isClickable: true, data.cardConfigData: { } card } button } && GameResources.IsEnoughManaToDeployTroop(card.Id) && new ScriptTarget($"{button.Owner.Parent!.Name}/Card", false).Place(out _) is not null)
                return Pointer.PlaceOf(button.Owner);
        return null;
    }

    private static IEnumerator Touch(Vector2 from, Vector2 to)
    {
        Pointer.Feed(from, true);
        yield return null;
        // Equal ends skip the drag and make a plain tap. Unscaled time keeps the drag at 0.25
        // seconds whatever the game's speed.
        for (var passed = 0f; passed < DragSeconds && from != to; passed += Engine.Time.UnscaledDelta)
        {
            Pointer.Feed(Vector2.Lerp(from, to, passed / DragSeconds), true);
            yield return null;
        }
        // The drag stops short of its end, so the finger is put exactly there and held for two
        // frames before it lifts. The frame after that keeps this release apart from the next
        // press.
        Pointer.Feed(to, true);
        yield return Wait.Frames(2);
        Pointer.Feed(to, false);
        yield return null;
    }
}
