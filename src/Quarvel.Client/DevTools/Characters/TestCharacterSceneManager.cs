/*
 * Runs a scene for trying out figures by keyboard. OnStart gathers the figures among the scene's
 * roots and gives them and the mock enemies health bars. Each update reads the keys once into
 * shared fields, then steps every active figure with them, then moves the missiles. A figure's
 * atkCooldownCount decides its step: while an attack lasts, Act plays it out, and otherwise the
 * figure may attack or walk.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Battle;

namespace Quarvel.Client.DevTools;

/// Lets all figures of the scene walk by the arrow keys, strike by Space, from a roof by Z, reel by B, die by D and appear by S. 1 to 7 do something to them, 8 and 9 let them throw a dart, straight and in an arch.
public sealed class TestCharacterSceneManager : Component
{
    private const float DartSpeed = 3;

    private static readonly Vector3 AboveHead = new(0, 0.1f, 0);

    // Pieces of the scene
    public string testBehitFxPrefab = "Prefabs/Hits/Hit", testHpBarAllyPrefab = "Prefabs/Test/HealthBar_Ally", testHpBarEnemyPrefab = "Prefabs/Test/HealthBar_Enemy";
    public List<CharacterMediator> mockEnemies = [];

    private readonly List<TestCharacterData> characters = [];
    private readonly List<BaseProjectileMediator> projectiles = [];
    private Vector3 moveDir;
    private bool atkFlag, isHeroOnCastle, moveFlag, testBehitPosFlag, triggerDieFlag, triggerSpawnFlag;

    protected override void OnStart()
    {
        var constants = GameConfigDatabase.Instance.GameConfigDatabaseRef.constantsConfig.dataArray[0];
        // Only roots are looked at; a figure further down in the scene is not steered.
        foreach (var root in Scenes.Running.GetRoots())
            if (root.Get<CharacterMediator>() is { } mediator) characters.Add(new(mediator, constants));
        foreach (var enemy in mockEnemies)
        {
            Present(enemy, testHpBarEnemyPrefab);
            enemy.Dress(false);
        }
        foreach (var character in characters) Present(character.mediator, testHpBarAllyPrefab);
    }

    protected override void OnUpdate()
    {
        ReadInput();
        for (var i = characters.Count - 1; i >= 0; i--)
            if (characters[i].mediator.Owner.Active) Step(characters[i], Time.Delta);
        // Runs backwards so that removing a finished missile doesn't make the loop skip its
        // neighbour.
        for (var i = projectiles.Count - 1; i >= 0; i--)
        {
            projectiles[i].OnUpdate(Time.Delta);
            if (!projectiles[i].IsActive) projectiles.RemoveAt(i);
        }
    }

    private static void Present(CharacterMediator figure, string healthBar)
    {
        figure.Init(null);
        // The bar is spawned under the figure at a local position, so it moves along with it.
        Pool.Spawn(healthBar, figure.Owner, figure.GetCharacterPartLocalPosition(CharacterPartType.HeadPos) + AboveHead);
        figure.PlayIdle(true);
    }

    private void ReadInput()
    {
        // One direction at a time, never a slant: Right wins over Up, Up over Left, Left over
        // Down.
        moveDir = Keys.IsDown(Key.Right) ? Vector3.UnitX : Keys.IsDown(Key.Up) ? Vector3.UnitY : Keys.IsDown(Key.Left) ? -Vector3.UnitX : Keys.IsDown(Key.Down) ? -Vector3.UnitY : default;
        moveFlag = moveDir != default;
        isHeroOnCastle = Keys.WasPressed(Key.Z);
        // Z alone is enough to strike; it only adds that the blow comes from a roof.
        atkFlag = isHeroOnCastle || Keys.WasPressed(Key.Space);
        (testBehitPosFlag, triggerDieFlag, triggerSpawnFlag) = (Keys.WasPressed(Key.B), Keys.WasPressed(Key.D), Keys.WasPressed(Key.S));
    }

    private void Step(TestCharacterData character, float dt)
    {
        var mediator = character.mediator;
        mediator.UpdateSortingLayer();
        character.states.OnUpdate();
        // '1' becomes 0 and '9' becomes 8. Other characters land outside that range, and Try
        // ignores them.
        foreach (var typed in Keys.Typed) Try(character, typed - '1');
        if (testBehitPosFlag)
        {
            mediator.PlayBehitOnSelf();
            Pool.Spawn(testBehitFxPrefab, null, mediator.GetCharacterPartPos(CharacterPartType.BehitPos));
        }
        if (triggerDieFlag) mediator.TriggerCharacterEvent(CharacterTriggerType.Die);
        if (triggerSpawnFlag) mediator.TriggerCharacterEvent(CharacterTriggerType.Spawn);
        // While the pause between attacks lasts, the figure neither walks nor strikes anew. Act
        // gets the time before dt is added, so the first frame of an attack begins at exactly 0.
        if (character.atkCooldownCount <= mediator.testingDelayBtwAtk)
        {
            Act(character, character.atkCooldownCount, dt);
            character.atkCooldownCount += dt;
        }
        else if (!atkFlag || !Attack(character)) Move(character, dt);
    }

    private void Try(TestCharacterData character, int number)
    {
        // The seven states take 0 to 6, which leaves 7 and 8 for the darts. An eighth state would
        // take the straight dart's key, as states are tried first.
        if (number >= 0 && number < TestStates.Count) character.states.Switch(number);
        else if (number is 7 or 8 && Nearest(character) is { } enemy)
            Throw(character, enemy, number == 7 ? new StraightProjectileViewController(DartSpeed) : new ProjectileParabolViewController(DartSpeed));
    }

    private static void Throw(TestCharacterData character, CharacterMediator enemy, BaseTrajectoryController dart)
    {
        // Starts the cooldown as an attack does, but clears the target, so that Act doesn't strike
        // or shoot on top of the dart.
        var way = enemy.Transform.Position - character.mediator.Transform.Position;
        (character.atkCooldownCount, character.targetEnemyMediator) = (0, null);
        // X comes before Y here, so the angle is counted from straight up in half turns: up is 0,
        // right 0.5, left -0.5, down 1. Ways to the left are also flipped.
        character.mediator.animationController?.PlayAnimation(GameplayGeneralVariables.GetAnimationNameFromAngle(MathF.Atan2(way.X, way.Y) / MathF.PI), loop: false, isFlipX: way.X < 0);
        ProjectileViewController.Throw(character.mediator, enemy, dart);
    }

    /// False when nobody stands near enough.
    private bool Attack(TestCharacterData character)
    {
        var mediator = character.mediator;
        if (Nearest(character) is not { } enemy)
        {
            // After this, Step lets the figure walk or idle as if no key had been struck.
            LogMessage.LogError($">>INFO: no mocked enemy found within radius {mediator.testingAtkRange} around {mediator.Owner.Name}");
            return false;
        }
        (character.atkCooldownCount, character.targetEnemyMediator) = (0, enemy);
        mediator.PlayAttack(enemy.Transform.Position - mediator.Transform.Position, isHeroOnCastle, true);
        return true;
    }

    private void Move(TestCharacterData character, float dt)
    {
        if (!moveFlag)
        {
            character.mediator.PlayIdle(true);
            return;
        }
        character.mediator.PlayMove(moveDir, true);
        character.mediator.Transform.Position += moveDir * (character.MoveSpeed * dt);
    }

    /// <summary>
    /// Plays the later parts of a running attack: the hit or missile at testingActionMoment, and
    /// the return to idle at testingAttackTime. Step stops calling it once testingDelayBtwAtk has
    /// passed, so a moment set later than that can be missed.
    /// </summary>
    private void Act(TestCharacterData character, float time, float dt)
    {
        var mediator = character.mediator;
        if (IsNow(mediator.testingActionMoment) && character.targetEnemyMediator is { } target)
        {
            // The missiles join the shared list, and from then on OnUpdate moves them. Other
            // figures hit their target at once.
            if (character.IsRanger()) projectiles.AddRange(mediator.CreateProjectiles(new(new(), mediator, target, 0, mediator.GetCharacterPartPos(CharacterPartType.AttackPos)), true));
            else mediator.PlayBehitOnTarget(target.Transform.Position, target, true);
        }
        if (IsNow(mediator.testingAttackTime)) mediator.PlayIdle(true);

        // True in just one frame for each moment: at time 0.48 with dt 0.05 it covers 0.48 up to
        // but not including 0.53, so 0.5 falls in it, and the next frame begins at 0.53.
        bool IsNow(float moment) => time <= moment && moment < time + dt;
    }

    /// Of those within reach; height doesn't count.
    private CharacterMediator? Nearest(TestCharacterData character)
    {
        var (nearest, least) = ((CharacterMediator?)null, character.sqAtkRange);
        for (var i = mockEnemies.Count - 1; i >= 0; i--)
        {
            var way = mockEnemies[i].Transform.Position - character.mediator.Transform.Position;
            var distance = way.X * way.X + way.Y * way.Y;
            // The first find may stand exactly on the edge of the range, and later ones must be
            // strictly nearer. With range 2 the limit is 4, and an enemy at (1, 1) from the figure
            // measures 2. Of two equally near, the one later in the list stays.
            if (nearest is null ? distance <= least : distance < least) (nearest, least) = (mockEnemies[i], distance);
        }
        return nearest;
    }
}
