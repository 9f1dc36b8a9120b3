using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using static Quarvel.Client.Battle.GameplayGeneralVariables;

namespace Quarvel.Client.Tutorial;

/// An enemy comes near, the battle stops, and the card that beats him is carried to where it does. This one: a duellist against somebody who splashes.
public class TutV4Step9 : StepWithTextPopup
{
    private const float actionDragCooldown = 2, Patience = 25, SendFor = 15, LandingSeconds = 4, FramesToSecond = 0.2f;

    private static readonly Vector2 BeforeHall = new(0.8f, 2);

    public SceneObject footerCover = null!;

    private Group<GameEntity> _allEntityGroup = null!;
    private readonly List<GameEntity> _units = [];
    private Vector2? _dropPosition;
    private Vector2 _castlePosition;
    private int? pickedCardId;
    private float actionDragTracking, _waited;
    private bool isStartStep, startActionDrag, _isSentFor;

    protected virtual Trait GetTargetTrait() => Trait.Splash;
    protected virtual float GetCastleRange() => 6;
    protected virtual Vector2 GetOffsetToDeployTroop() => new(0, -0.5f);
    protected virtual float TimeDelayToNextStep() => 0;

    /// Reported at its beginning; the next number tells of its end.
    protected virtual int FirstReport => 31;

    /// Of the player's own: with one of them in the field the lesson would be lost.
    protected virtual int[] Disturbing => [];

    protected virtual CardConfigData? FindRightCard(List<CardConfigData> cards) => cards.Find(card => TraitOf(card) == Trait.Single && AttackOf(card) == AttackType.Melee);

    protected static Trait TraitOf(CardConfigData card) => GameSingleton.Instance.GameConfigManager.GetTraitId(card.Id);
    protected static AttackType AttackOf(CardConfigData card) => GameSingleton.Instance.GameConfigManager.GetAttackType(card.Id);

    public override void BeginStep()
    {
        base.BeginStep();
        (isStartStep, startActionDrag, _isSentFor, _dropPosition, pickedCardId, _waited) = (false, false, false, null, null, 0);
        Game.isPauseSuggestSystem = true;
        _allEntityGroup = Game.GetGroup(GameMatcher.AllOf(GameMatcher.EntityUID, GameMatcher.TroopView));
        _castlePosition = Game.GetEntityWithEntityUID(CastleUid(0)) is { } castle ? castle.transform.Place : default;
        footerCover.SetActive(true);
        MessageBus.Publish(new UnPauseGame());
        MessageBus.Subscribe<DeployTroopEvent>(OnDeploy).AddTo(_disposable);
        MessageBus.Subscribe<OnTroopSpawned>(OnTroopSpawned).AddTo(_disposable);
    }

    public override void EndStep()
    {
        if (!IsCurrent) return;
        startActionDrag = false;
        base.EndStep();
    }

    protected override void SendEventAtStepBegin() => Report(FirstReport);
    protected override void SendEventAtStepEnd() => Report(FirstReport + 1);

    protected override void OnUpdate()
    {
        if (!IsCurrent) return;
        if (startActionDrag) RepeatHint();
        if (isStartStep)
        {
            // A card that nobody let onto the field must not hold up the battle.
            if (!startActionDrag && (_waited += BattleTime.Delta) > LandingSeconds) EndStep();
            return;
        }
        if (Game.isPausedGame) return;
        // Without its enemy or its card a lesson is left out: no other card comes while the hand rests.
        if ((_waited += Time.Delta) > Patience || FindRightCard(CardsOf(Slots())) is null)
        {
            EndStep();
            return;
        }
        // Who came first may have fallen while his lesson waited.
        _dropPosition = FindTarget();
        if (_dropPosition is null && _waited > SendFor && !_isSentFor) SendForEnemy();
        var ready = Slots().FindAll(slot => slot.buttonCardReference is { isClickable: true, Owner.ActiveSelf: true });
        if (_dropPosition is not { } place || !IsPlayTroopStateFine() || FindRightCard(CardsOf(ready)) is not { } card || !GameResources.IsEnoughManaToDeployTroop(card.Id)) return;
        (pickedCardId, isStartStep) = (card.Id, true);
        StartBehavior(ready.Find(slot => slot.cardConfigDataOnSlot?.Id == card.Id)!, place);
    }

    /// The trainer forgot whom the lesson is about, or lost him on the way.
    private void SendForEnemy()
    {
        _isSentFor = true;
        var deck = TestServerSimulation.Instance.battleSimulator?.deckData[1].GetListCardId() ?? [];
        foreach (var card in deck.Where(card => GameSingleton.Instance.GameConfigManager.GetTraitId(card) == GetTargetTrait()).Take(1))
            DeployTroop(card, EffectCasterSystem.Instance.GetCampPos(isAlly: true).AsVector2() + BeforeHall, teamId: 1);
    }

    private bool IsPlayTroopStateFine() => !_allEntityGroup.GetEntities(_units).Exists(unit => unit.entityData.value.teamId == 0 && Disturbing.Contains(unit.entityData.value.cardId));

    private Vector2? FindTarget() => _allEntityGroup.GetEntities(_units).Select(FindPlace).FirstOrDefault(place => place is not null);

    /// Where the card goes if that unit is the one it is for. Always on the left, where the way is free.
    protected virtual Vector2? FindPlace(GameEntity unit)
    {
        if (!IsAttacker(unit) || GameSingleton.Instance.GameConfigManager.GetTraitId(unit.entityData.value.cardId) != GetTargetTrait()) return null;
        var place = unit.transform.Place + GetOffsetToDeployTroop();
        return place with { X = -Math.Abs(place.X) };
    }

    /// An enemy near the player's hall.
    protected bool IsAttacker(GameEntity unit)
    {
        var range = GetCastleRange() * Lessons.GetCastleBuildableScaleValue();
        return unit.entityData.value.teamId == 1 && Vector2.DistanceSquared(unit.transform.Place, _castlePosition) < range * range;
    }

    /// On this side of the river, both can be seen: the enemy and where he is awaited.
    private void StartBehavior(GameplayCardDeckSlot slot, Vector2 place)
    {
        MessageBus.Publish(new PauseGame());
        footerCover.SetActive(false);
        var enemy = place - GetOffsetToDeployTroop();
        _dropPosition = place = Game.battlefield.value.FindLandingPlace(place, 0, slot.cardConfigDataOnSlot) ?? place;
        var camera = GameplayCamera.Instance.Camera;
        guide.ShowPlace(camera.ToScreen(enemy), camera.ToScreen(place), speaker, TextKey);
        guide.Lift(slot.buttonCardReference!.Owner);
        (startActionDrag, actionDragTracking) = (true, actionDragCooldown);
    }

    private void RepeatHint()
    {
        actionDragTracking += Time.Delta;
        if (actionDragTracking < actionDragCooldown) return;
        actionDragTracking = 0;
        if (Game.GetGroup(GameMatcher.SuggestionComponents).Count > 0) return;
        Game.CreateEntity().AddSuggestionComponents(SuggestionType.DeployTroop, pickedCardId!.Value, new(_dropPosition!.Value, 0), false);
        guide.ShowTheWay(SuggestionView.SlideSeconds);
    }

    /// Wherever the player lets go of it, the card lands where it belongs.
    private void OnDeploy(DeployTroopEvent deploy)
    {
        var input = deploy.inputFilterData;
        if (_dropPosition is not { } place || !isStartStep)
        {
            InputFilter.Instance.GameplayCardDeck.DisplayAllCardsComeBackDeck();
            return;
        }
        (input.validatedPosition, input.keyUpPosition) = (place, place);
        guide.PutBack();
        guide.Wait();
        (startActionDrag, _waited, Lessons.ModifyInput) = (false, 0, false);
        Game.isClearAllSuggestion = true;
        MessageBus.Publish(input);
        MessageBus.Publish(new UnPauseGame());
    }

    private void OnTroopSpawned(OnTroopSpawned spawned)
    {
        if (spawned.cardId != pickedCardId || spawned.teamId != GameSingleton.Instance.TeamId) return;
        _disposable.Clear();
        Timers.AfterFrames((int)(TimeDelayToNextStep() / FramesToSecond), EndStep).AddTo(_disposable);
    }

    private static List<GameplayCardDeckSlot> Slots() => GameplayUIRoot.Instance.GetGamePlayCardDeck().GetCardSlots();
    private static List<CardConfigData> CardsOf(List<GameplayCardDeckSlot> slots) => [.. slots.Select(slot => slot.cardConfigDataOnSlot).OfType<CardConfigData>()];
}

/// A splash against a swarm.
public sealed class TutV4Step10 : TutV4Step9
{
    protected override Trait GetTargetTrait() => Trait.Swarm;
    protected override Vector2 GetOffsetToDeployTroop() => new(0, -2.8f);
    protected override int FirstReport => 33;
    protected override int[] Disturbing => meleeSingleCardIDs;
    protected override CardConfigData? FindRightCard(List<CardConfigData> cards) => cards.Find(card => TraitOf(card) == Trait.Splash && AttackOf(card) == AttackType.Ranged);
}

/// A swarm against a duellist.
public sealed class TutV4Step11 : TutV4Step9
{
    protected override Trait GetTargetTrait() => Trait.Single;
    protected override Vector2 GetOffsetToDeployTroop() => new(0, -1.5f);
    protected override int FirstReport => 35;
    protected override int[] Disturbing => rangeSplashCardIDs;
    protected override CardConfigData? FindRightCard(List<CardConfigData> cards) => cards.Find(card => TraitOf(card) == Trait.Swarm);
}

/// Once more a duellist against a splash.
public sealed class TutV4Step12 : TutV4Step9
{
    protected override Vector2 GetOffsetToDeployTroop() => new(0, -3);
    protected override float TimeDelayToNextStep() => 0.5f;
    protected override int FirstReport => 37;
    protected override int[] Disturbing => spawnGroundCardIDs;
}

/// Somebody who throws, behind him.
public sealed class TutV4Step13 : TutV4Step9
{
    protected override Vector2 GetOffsetToDeployTroop() => new(0, -3);
    protected override float GetCastleRange() => 10;
    protected override int FirstReport => 39;
    protected override CardConfigData? FindRightCard(List<CardConfigData> cards) => cards.FindLast(card => AttackOf(card) == AttackType.Ranged) ?? cards.FindLast(card => AttackOf(card) == AttackType.Melee);
}
