using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// A fallen lantern: whoever breaks it gets what is in it.
public sealed class ManaDropViewController : BaseViewController, ITroopView
{
    private CharacterMediator? characterMediator;

    public override Vector3 BodyPosition => Position;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        cardConfig = gameSingleton.CardManager.GetCardConfigData(entity.entityData.value.cardId, false);
        characterMediator ??= Get<CharacterMediator>();
        characterMediator?.Init(entity);
        characterMediator?.PlayIdle(false);
        CreateHealthBar();
        if (!entity.entityData.value.stoodThere) EffectCasterSystem.Instance.Cast(VFXId.ManaDropShowUp, Position, haveDuration: true);
    }

    public override void SetupRevealData()
    {
        entity!.AddReveal(new() { isSeenPast = true });
        entity.isHiddenTroop = false;
    }

    public override void DestroyView()
    {
        var team = GetLastHitter();
        EffectCasterSystem.Instance.Cast(VFXId.ManaDropBreak, Position, haveDuration: true);
        EffectCasterSystem.Instance.CreateManaDropSequence(Position, team);
        LogMessage.Log($"TeamID last hit mana drop >>>>>>>>>>>>{team} state {entity!.characterState.value}");
        characterMediator?.ResetData();
        base.DestroyView();
    }

    public void OnTakeDamage() => characterMediator?.PlayBehitOnSelf();
    public Vector3 GetCharacterPartPosition(CharacterPartType partType, Vector3 offset = default) => Position;
    public TroopType GetTroopType() => TroopType.ManaDrop;
    public CharacterMediator? GetCharacterMediator() => characterMediator;

    /// His team stands where others name their enemy. The lantern falls with his blow, which only the next snapshot tells of.
    private int GetLastHitter() =>
        contexts.game.snapshotSet.snap1?.DicUIdToEntity.GetValueOrDefault(entity!.entityUID.entityUID)?.EnemyTargetuid ?? entity!.entityData.value.enemyId;

    private void CreateHealthBar()
    {
        var uid = entity!.entityUID.entityUID;
        var bar = contexts.game.CreateEntity();
        bar.AddHealthBar(1, HpBarType.Troop_Medium);
        bar.AddTransform(Position, Vector3.One, false);
        bar.AddFollowTarget(uid, characterMediator?.GetHealthBarLocalPosition() ?? default);
        bar.AddAsset(AssetType.VisualFx, (int)VFXId.HealthBar_Troop);
    }
}
