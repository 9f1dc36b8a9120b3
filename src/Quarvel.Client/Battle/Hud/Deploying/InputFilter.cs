/*
 * Turns a chosen card and a drag over the field into one checked deploy input. OnEventReceiver
 * writes the card into the current InputFilterData, Hold moves the preview and looks for a landing
 * place in each frame of the touch, and Release checks the result before DispatchInputEvent
 * publishes it. These steps share that one record, and a troopIdSelecting below 0 means that no
 * card is chosen. The record is replaced, not emptied, after a dispatch and in ClearCacheData. The
 * class also hands out unit numbers, counted afresh from live units at each request.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

/// Turns the player's touches into inputs, and gives out the numbers of the units that they will bring.
public sealed class InputFilter : LocalSingleton<InputFilter>, IGameStateListener
{
    /// <summary>
    /// Marks a touch with no landing place. Both coordinates are negative infinity, and Release
    /// tests only X, so no real point on the field can be taken for it.
    /// </summary>
    public static readonly Vector2 Nowhere = new(float.NegativeInfinity);

    private const string CardPreviewTemplate = "Prefabs/Gameplay/CardPreview";

    public GameplayFooterController gameplayFooterController = null!;

    private readonly Bag _disposable = new();
    private readonly GenerateTroopUidModule _generateTroopUidModule = new(new EngineLogService(), DataPacker.troopCountThreshold);
    private InputFilterData inputFilterData = new();
    private GameplayCardDeck gameplayCardDeck = null!;
    private GameContext _gameContext = null!;
    private GameEntity? entity;
    private bool isFunctionEnable = true;

    /// Stays while records come and go.
    private bool haveSnapshot = true;

    public GameplayCardDeck GameplayCardDeck => gameplayCardDeck;

    public bool HaveSnapshot => haveSnapshot;

    /// A card is being dragged.
    public bool HasPreview => inputFilterData.cardPreview.Exists();

    /// <summary>
    /// The numbers for numberTroop new units, or null when the module gives none; Release then
    /// returns the card to the hand.
    /// </summary>
    public int[]? GetUid(int teamId, int numberTroop)
    {
        ForgetLostUnits();
        return _generateTroopUidModule.GetUids(teamId, numberTroop, false);
    }

    public void AddUid(int uid) => _generateTroopUidModule.OnAddUnit(uid);
    public void ReleaseUid(int uid) => _generateTroopUidModule.OnRemoveUnit(uid);

    protected override void OnCreated()
    {
        base.OnCreated();
        MessageBus.Subscribe<CardSenderData>(OnEventReceiver).AddTo(_disposable);
        MessageBus.Subscribe<ClientSnapshotStatusTracking>(OnClientSnapshotStatusChange).AddTo(_disposable);
        MessageBus.Subscribe<PauseGame>(_ => TakeAllBack()).AddTo(_disposable);
    }

    protected override void OnStart()
    {
        _gameContext = Contexts.sharedInstance.game;
        // The entity is there to carry the game state listener, so OnDestroyed has to remove it
        // again.
        entity = _gameContext.CreateEntity();
        entity.AddGameStateListener(this);
        gameplayCardDeck = gameplayFooterController.gameplayCardDeck;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _disposable.Dispose();
        if (entity is { isEnabled: true }) entity.Destroy();
    }

    public void OnGameState(GameEntity entity, GameState value)
    {
        // Relies on the order of GameState: GameOver and every value above it end the input.
        if (value < GameState.GameOver) return;
        LogMessage.Log("Inputfilter game over state!");
        isFunctionEnable = false;
        // The player may still hold a card.
        ClearCacheData();
    }

    public void OnClientSnapshotStatusChange(ClientSnapshotStatusTracking status)
    {
        // In the first arena nobody is kept from playing by a bad line.
        if (Player.Me.arenaData?.currentArena >= 2) haveSnapshot = status.haveSnapshot;
    }

    public void OnEventReceiver(CardSenderData sender)
    {
        if (sender.cardConfigData is not { } card) return;
        var chosen = inputFilterData;
        chosen.troopIdSelecting = card.Id;
        chosen.slotIDSelecting = sender.gameplayCardDeckSlot.slotID;
        chosen.troopType = card.TROOPTYPE;
        chosen.troopViewRange = card.Viewrange;
        chosen.troopBuildableRange = card.Buildablerange;
        chosen.troopCollisionRadius = card.Collisionradius;
        chosen.cardData = card;
        chosen.teamId = BattleSetup.Now.Team;
        MessageBus.Publish(new ChooseCardData(true, card.Manacost));
    }

    public void CancelCardPreview()
    {
        if (inputFilterData.cardPreview.OrNull() is { } preview) preview.ReturnPool();
        inputFilterData.cardPreview = null;
    }

    public void ClearCacheData()
    {
        // The preview must go first: the record holds the reference to it, and the next line drops
        // the record.
        CancelCardPreview();
        inputFilterData = new();
        MessageBus.Publish(new ChooseCardData(false, 0));
    }

    /// The card in this slot has become another.
    public void LetGo(int slotID)
    {
        if (inputFilterData.slotIDSelecting == slotID) TakeAllBack();
    }

    /// Whoever moves the troops hears of it. In a lesson he is here.
    public static bool IsInReach => BattleSetup.Now.IsOffline || GameInternetConnection.IsInternetAvailable(true);

    /// Sends a finished input, also one that was made elsewhere.
    public void DispatchInputEvent(InputFilterData input)
    {
        if (GameSingleton.Instance.TutorialManager.ModifyInput)
        {
            MessageBus.Publish(new DeployTroopEvent(input));
        }
        else
        {
            // Out of reach nothing is sent and the record stays, so the card remains chosen for
            // another try.
            if (!IsInReach) return;
            MessageBus.Publish(input);
        }
        // Whoever heard of the record may keep it: the next touch gets another.
        CancelCardPreview();
        inputFilterData = new();
    }

    protected override void OnUpdate()
    {
        if (Pointer.Touches.Count >= 2)
        {
            LogMessage.Log("Block multi touch");
            return;
        }
        if (!isFunctionEnable)
        {
            CancelCardPreview();
            return;
        }
        if (Pointer.IsDown) Hold();
        else if (Pointer.WasReleased) Release();
    }

    private static Vector2 PointerOnField() => GameplayCamera.Instance.Camera.ToWorld(Pointer.Position);

    private void Hold()
    {
        var held = inputFilterData;
        if (held.troopIdSelecting < 0) return;
        var at = held.currentKeyPosition = PointerOnField();
        // FindDeployPoint reads currentKeyPosition, so the line above has to come first.
        held.validatedPosition = FindDeployPoint(held);
        if (held.slotIDSelecting < 0) return;

        // While the pool gives nothing, each frame tries again and the drag goes on without a
        // preview.
        if (!HasPreview && Pool.Spawn(CardPreviewTemplate, null, new(GameplayGeneralVariables.OutsideVector, 0))?.Get<CardPreview>() is { } preview)
        {
            held.cardPreview = preview;
            preview.Init(held);
        }
        held.cardPreview?.UpdatePosition(held.troopType, held.validatedPosition, at);
        if (IsInReach) gameplayCardDeck.DisplayCardBeingPreview(held.slotIDSelecting);
    }

    /// <summary>
    /// Spells and hero skills need no free place, so the finger is only clamped to the battlefield.
    /// Other cards need a place that suits their team and card, and get Nowhere if FindLandingPlace
    /// finds none.
    /// </summary>
    private Vector2 FindDeployPoint(InputFilterData held)
    {
        if (held.troopType is TroopType.Spell or TroopType.HeroSkill) return GameArea.GetClampedPositionOnBattlefield(held.currentKeyPosition);
        return _gameContext.battlefield.value.FindLandingPlace(held.currentKeyPosition, held.teamId, held.cardData) ?? Nowhere;
    }

    /// <summary>
    /// Runs the checks in order; the numbers for the units are asked for last, so an input refused
    /// earlier takes none.
    /// </summary>
    private void Release()
    {
        var input = inputFilterData;
        input.keyUpPosition = PointerOnField();
        if (_gameContext.gameState.value != GameState.Playing) return;
        if (!haveSnapshot)
        {
            Toast.Warn("TITLE_INTERNET_NOT_STABLE");
            CancelCardPreview();
            gameplayCardDeck.DisplayAllCardsComeBackDeck();
            return;
        }
        if (input.troopIdSelecting < 0)
        {
            CancelCardPreview();
            gameplayCardDeck.DisplayAllCardsComeBackDeck();
            return;
        }
        if (GameArea.IsPointerOverGUI())
        {
            LogMessage.Log("OverGUI -1!");
            CancelCardPreview();
        }
        if (!GameArea.IsPositionAboveRedLine(input.keyUpPosition, input.troopType))
        {
            TakeBack(input);
            return;
        }
        if (GameSingleton.Instance.TutorialManager.IsGreetingDue)
        {
            // Whoever is quicker than the trainer is greeted at once.
            TakeAllBack();
            MessageBus.Publish(new ResumeTutorial(0));
            return;
        }
        if (input.troopType != TroopType.HeroSkill && !GameResources.IsEnoughManaToDeployTroop(input.troopIdSelecting))
        {
            MessageBus.Publish(new NotEnoughMana(Ui.Local("TITLE_NOT_ENOUGH_MANA")));
            TakeBack(input);
            gameplayCardDeck.UnFocusAllCardTroop();
            ClearCacheData();
            return;
        }
        input.teamId = _gameContext.teamSide.value;
        if (float.IsNegativeInfinity(input.validatedPosition.X))
        {
            Toast.Warn("TITLE_NO_PLACE");
            TakeBack(input);
            return;
        }
        // A hero skill brings one unit, other cards cardData.Count: a card with Count 3 asks for
        // three numbers.
        if (GetUid(input.teamId, input.troopType == TroopType.HeroSkill ? 1 : input.cardData!.Count) is not { } uids)
        {
            TakeBack(input);
            return;
        }
        // The receivers get the landing place, not the finger: released at (3, 5) with a place
        // found at (3, 4), the input says (3, 4).
        input.keyUpPosition = input.validatedPosition;
        input.troopUid = uids;
        input.InputType = UserInputType.DeployCardInHand;
        DispatchInputEvent(input);
        // Matters when DispatchInputEvent returned early for want of a connection; otherwise the
        // preview is already gone.
        CancelCardPreview();
    }

    /// Whoever stops the battle finds every card in the hand, the one in the air too.
    private void TakeAllBack()
    {
        // LetGo and the pause may come with no card chosen, and then the deck is left untouched.
        if (inputFilterData.troopIdSelecting < 0) return;
        ClearCacheData();
        gameplayCardDeck.UnFocusAllCardTroop();
        gameplayCardDeck.DisplayAllCardsComeBackDeck();
    }

    /// <summary>
    /// Only the preview goes. The record keeps its card, so the next touch can try again, unlike
    /// after ClearCacheData.
    /// </summary>
    private void TakeBack(InputFilterData input)
    {
        gameplayCardDeck.DisplayCardComeBackDeck(input.slotIDSelecting);
        CancelCardPreview();
    }

    /// Numbers of deploys that came to nothing would fill the side: only live units and deploys on their way count.
    private void ForgetLostUnits()
    {
        // The rebuild from live entities comes first, then the numbers of deploys still pending
        // are added; without them a new unit could get a number already on its way.
        _generateTroopUidModule.InitFromReconnect(_gameContext.entityList.ListActivEntity);
        foreach (var uid in ExtrapolateViewSystem.Existing?.PendingUids ?? []) AddUid(uid);
    }
}
