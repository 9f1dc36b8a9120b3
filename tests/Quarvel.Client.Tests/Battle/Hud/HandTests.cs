using System.Numerics;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

/// A finger plays cards in a real battle.
public sealed class HandTests : IDisposable
{
    private readonly GameRun run = new();
    private readonly GameContext game = Contexts.sharedInstance.game;
    private readonly List<ToastPopupData> toasts;

    public HandTests()
    {
        PolicyLocalData.Now.SetUserAcceptPolicy();
        BattleSetup.Coming = new() { IsOffline = true, Bot = new(AIBotId.DoNothingBot) };
        run.Load(SceneName.Gameplay);
        run.Seconds(5);
        toasts = GameRun.Listen<ToastPopupData>();
    }

    public void Dispose() => run.Dispose();

    private static GameplayCardDeck Hand => GameplayUIRoot.Instance.GetGamePlayCardDeck();
    private static GameplayCardDeckSlot Slot(Func<CardConfigData, bool> wanted) =>
        Hand.GetCardSlots().First(slot => slot is { cardConfigDataOnSlot: { } card, buttonCardReference.Owner.Active: true } && wanted(card));

    private void Press(SceneObject thing) => Carry(Pointer.PlaceOf(thing));
    private Vector2 OnScreen(float x, float y) => GameplayCamera.Instance.Camera.ToScreen(new(x, y));

    private void Carry(Vector2 to)
    {
        Pointer.Feed(to, true);
        run.Frames(1);
    }

    private void Play(GameplayCardDeckSlot slot)
    {
        Press(slot.buttonCardReference!.Owner);
        Carry(OnScreen(1, -1.5f));
        Drop();
    }

    private static bool CanPay(GameplayCardDeckSlot slot) =>
        slot.cardConfigDataOnSlot is not { } card || !slot.buttonCardReference!.Owner.Active || GameResources.IsEnoughManaToDeployTroop(card.Id);

    private void Drop()
    {
        Pointer.Feed(Pointer.Position, false);
        run.Frames(1);
    }

    [Fact]
    public void A_dragged_card_lands_where_its_ghost_was_and_costs_its_mana_once()
    {
        var slot = Slot(card => card is { TROOPTYPE: TroopType.Troop, Manacost: <= 5 });
        var (card, mana) = (slot.cardConfigDataOnSlot!, ExtrapolateViewSystem.Instance.GetCurrentMana());
        Press(slot.buttonCardReference!.Owner);
        Carry(OnScreen(1, -1.5f));
        var ghost = GameLoop.Find<CardPreview>()!;
        Assert.InRange(Vector2.Distance(new(ghost.Transform.Position.X, ghost.Transform.Position.Y), new(1, -1.5f)), 0, 0.2f);
        Assert.False(slot.buttonCardReference!.Owner.Active);

        var sent = GameRun.Listen<InputFilterData>();
        Drop();
        Assert.Equal(card.Count, Assert.Single(sent).troopUid!.Length);
        Assert.Equal(mana - card.Manacost, ExtrapolateViewSystem.Instance.GetCurrentMana());
        run.Seconds(1.2f);
        Assert.All(sent[0].troopUid!, uid => Assert.Equal(card.Id, game.GetEntityWithEntityUID(uid)!.entityData.value.cardId));
        Assert.Empty(toasts);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void A_card_that_is_put_back_stays_chosen_and_the_next_touch_plays_it()
    {
        var slot = Slot(card => card is { TROOPTYPE: TroopType.Troop, Manacost: <= 5 });
        Press(slot.buttonCardReference!.Owner);
        Drop();
        Assert.True(slot.buttonCardReference!.Owner.Active);
        Assert.True(slot.buttonCardReference.IsFocus());

        var sent = GameRun.Listen<InputFilterData>();
        Carry(OnScreen(-1, -2));
        Drop();
        Assert.Single(sent);
    }

    [Theory]
    [InlineData(501, 3001, 3)]
    [InlineData(1020, 1020, 1)]
    [InlineData(500, 0, 0)]
    public void Whoever_will_come_stands_there_while_the_card_is_dragged(int card, int ghost, int count)
    {
        MessageBus.Publish(new CardSenderData(run.Config.GetCardConfigData(card), Hand.GetCardSlots()[0]));
        Carry(OnScreen(1, -1.5f));
        var ghosts = GameLoop.Find<CardPreview>()!.cardPreviewContainer.GetAllInChildren<CharacterMediator>().Select(figure => figure.cardId);
        Assert.Equal(Enumerable.Repeat(ghost, count), ghosts);
        Drop();
        Assert.Null(GameLoop.Find<CardPreview>());
        Assert.Empty(run.Errors);
    }

    [Theory]
    [InlineData(1031, true)]
    [InlineData(502, true)]
    [InlineData(1004, false)]
    public void A_card_that_helps_marks_the_own_troops_while_it_is_dragged(int card, bool isMarked)
    {
        MessageBus.Publish(new InputFilterData { InputType = UserInputType.SpawnTroop, troopIdSelecting = 1007, troopUid = [4], keyUpPosition = new(1, -1) });
        run.Seconds(2);
        var guard = game.GetEntityWithEntityUID(4)!;
        var figure = ((BaseTroopViewController)guard.troopView.instance).GetCharacterMediator()!.animationService!.Figure;
        MessageBus.Publish(new CardSenderData(run.Config.GetCardConfigData(card), Hand.GetCardSlots()[0]));
        for (var i = 0; i < 3; i++) Carry(OnScreen(guard.transform.position.X, guard.transform.position.Y));
        Assert.Equal(isMarked, figure.Color.G > figure.Color.R);
    }

    [Fact]
    public void Too_dear_a_card_comes_back_with_a_word()
    {
        for (var tries = 0; tries < 4 && Hand.GetCardSlots().TrueForAll(CanPay); tries++) Play(Slot(card => card.Manacost > 0));
        var slot = Hand.GetCardSlots().First(slot => !CanPay(slot));
        var sent = GameRun.Listen<InputFilterData>();
        var words = GameRun.Listen<NotEnoughMana>();
        Play(slot);
        Assert.Empty(sent);
        Assert.Equal(run.Config.GetLocalization("TITLE_NOT_ENOUGH_MANA", ""), Assert.Single(words).text);
        Assert.True(slot.buttonCardReference!.Owner.Active);
    }

    [Fact]
    public void Every_tower_can_stand_beside_its_castle()
    {
        foreach (var tower in run.Config.CardConfig.Where(card => card is { TROOPTYPE: TroopType.Tower, Isenableingame: true }))
        {
            var field = game.battlefield.value;
            var cell = field.GetCellById(field.GetNearestValidCellId(new(1.5f, -2), 0, tower));
            Assert.InRange(Vector3.Distance(cell!.Center, new(1.5f, -2, 0)), 0, 0.3f);
        }
    }

    [Fact]
    public void Only_blows_on_the_own_hall_raise_the_alarm()
    {
        var (battle, edges) = (TestServerSimulation.Instance.battleSimulator!, GameLoop.Find<HallAlarm>()!.edges);
        Hurt(1);
        Assert.Equal(0, edges.Color.A);
        Hurt(0);
        Assert.InRange(edges.Color.A, 0.1f, 1);

        void Hurt(int team)
        {
            battle.GetCastle(team).AddHp(-100);
            run.Seconds(0.6f);
        }
    }

    [Fact]
    public void A_hero_who_comes_home_while_the_hand_is_dealt_has_her_colours_back()
    {
        var hero = (GameplayButtonCardHero)Hand.heroSlot.buttonCardReference!;
        game.heroStatus.value[0] = false;
        run.Frames(2);
        Assert.NotEqual(Color.White, hero.buttonImage.Color);

        game.heroStatus.value[0] = true;
        Hand.heroSlot.SetCardRefData(hero.data.cardConfigData, Hand);
        run.Frames(2);
        Assert.Equal(Color.White, hero.buttonImage.Color);
    }

    [Fact]
    public void A_double_tap_calls_people_home_and_not_back_again()
    {
        Play(Slot(card => card is { TROOPTYPE: TroopType.Troop, Manacost: <= 5 }));
        run.Seconds(4);
        var retreat = GameplayUIRoot.Instance.GetRetreatButtonController();
        retreat.retreatButtonView.OnClick();
        run.Seconds(0.3f);
        retreat.retreatButtonView.OnClick();
        Assert.Equal((true, false), (retreat.Data.isUsedRetreat, retreat.Data.isUsedCancelRetreat));
    }

    [Fact]
    public void Every_call_can_be_taken_back_while_people_walk()
    {
        var retreat = GameplayUIRoot.Instance.GetRetreatButtonController();
        for (var call = 0; call < 2; call++)
        {
            Play(Slot(card => card is { TROOPTYPE: TroopType.Troop, Manacost: <= 5 }));
            run.Seconds(9);
            retreat.retreatButtonView.OnClick();
            run.Seconds(1);
            Assert.True(retreat.retreatButtonView.titleCancel.Active);
            run.Seconds(20);
            Assert.False(retreat.IsAbleToRetreat());
        }
    }

    [Fact]
    public void A_card_that_becomes_another_slips_out_of_the_hand()
    {
        var slot = Slot(card => card.Manacost <= 5);
        Press(slot.buttonCardReference!.Owner);
        Carry(OnScreen(1, -1.5f));
        var dealt = TestServerSimulation.Instance.battleSimulator!.deckData[0].DeckDataGenerator.CardsInHand;
        dealt[slot.slotID] = Enumerable.Range(SimulatorTools.cardIndexDelta, 6).First(card => !dealt.Contains(card));
        run.Seconds(0.5f);
        var sent = GameRun.Listen<InputFilterData>();
        Drop();
        Assert.Empty(sent);
        run.Seconds(1);
        Assert.True(slot.buttonCardReference.isClickable && slot.buttonCardReference.Owner.Active);
    }

    [Fact]
    public void A_window_that_becomes_narrow_still_shows_the_whole_field()
    {
        Camera.Aspect = 0.46f;
        run.Frames(2);
        Assert.InRange(OnScreen(GameArea.bfTopRight.X, 0).X, 0.9f, 1);
    }

    [Fact]
    public void Nobody_to_call_home_costs_no_rest()
    {
        var retreat = GameplayUIRoot.Instance.GetRetreatButtonController();
        retreat.retreatButtonView.OnClick();
        Assert.True(retreat.IsReadyToRetreat());
        Assert.Single(toasts);
    }
}
