using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

public enum FadeLevel { FadeIn, FadeOutDeploy, FadeOutPreview }

/// The hero's card: grey while the hero is out, and with seconds on it while the hero rests.
public sealed class GameplayButtonCardHero : GameplayGeneralButtonCard
{
    private const float INVERTER_TIME_COOLDOWN = 0.1f;
    private const float Grace = 0.2f;
    private const int CooldownParts = 7;

    private static readonly Color customAlphacolor = new(0.55f, 0.55f, 0.62f);

    public Image avatarGrayGroup = null!;
    public Label textCooldown = null!;

    private float countdownUpdateCooldown, coolDownTimeFirst, maxCoolDownTime, coolDownTimeTracking;
    private FadeLevel fadeLevel;
    private bool isInitFirstTime;

    private bool IsHome => _gameContext!.heroStatus.value[BattleSetup.Now.Team];

    public override void InitButtonData(CardConfigData? card, GameplayCardDeckSlot slot, GameplayCardDeck hand)
    {
        base.InitButtonData(card, slot, hand);
        var heroes = GameSingleton.Instance.GameConfigManager.HeroConfigDatas;
        if (card is null || (uint)card.Id >= (uint)heroes.Length) return;
        (coolDownTimeFirst, maxCoolDownTime) = (heroes[card.Id].Initherocooldown, heroes[card.Id].Cooldown);
        if (!isInitFirstTime) coolDownTimeTracking = coolDownTimeFirst;
        isInitFirstTime = true;
    }

    public override void SetupAppearance()
    {
        base.SetupAppearance();
        if (data.cardConfigData is { } card) ShowFace(avatarGrayGroup, card);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (_gameContext is not { hasHeroStatus: true } game) return;
        if (!game.isPausedGame)
        {
            countdownUpdateCooldown -= Time.Delta;
            if (countdownUpdateCooldown <= 0 && maxCoolDownTime > 0)
            {
                StartCooldown(2 * BattleSetup.Now.Team);
                countdownUpdateCooldown += INVERTER_TIME_COOLDOWN;
            }
        }
        if (!IsHome && fadeLevel == FadeLevel.FadeIn)
        {
            SetAlphaAvatar(0.3f);
            fadeLevel = FadeLevel.FadeOutDeploy;
        }
        else if (IsHome && fadeLevel == FadeLevel.FadeOutDeploy)
        {
            SetAlphaAvatar(1);
            fadeLevel = FadeLevel.FadeIn;
        }
    }

    public void ResetCooldownTimeTracking() => coolDownTimeTracking = maxCoolDownTime;

    public void SetAlphaAvatar(float percent)
    {
        var isAway = MathF.Abs(percent - 0.3f) < 0.01f;
        isClickable = !isAway;
        buttonImage.Color = avatarBWCover.Color = isAway ? customAlphacolor : Color.White;
    }

    public void StartCooldown(int teamOffset)
    {
        if (type != TroopType.Hero) return;
        var cooldown = _gameContext!.heroCooldown;
        if (!IsHome || cooldown.value[teamOffset] < 1) DisableCooldown();
        else UpdateCoolDown(cooldown.value[teamOffset], cooldown.initPhase[teamOffset]);
    }

    /// Counts by itself, and follows the server where it counted too far off.
    public void UpdateCoolDown(int serverCooldownData, bool isInitPhase)
    {
        var total = isInitPhase ? coolDownTimeFirst : maxCoolDownTime;
        var range = GetDataRangeForCooldownData();
        if (range == 0) return;
        var (serverTime, step) = (total * serverCooldownData / range, total / range);
        if (MathF.Abs(serverTime - coolDownTimeTracking) > step + Grace) coolDownTimeTracking = serverTime;
        if (MathF.Abs(serverTime - coolDownTimeTracking) > step) return;
        if (coolDownTimeTracking <= 0)
        {
            DisableCooldown();
            return;
        }
        avatarGrayGroup.Owner.SetActive(true);
        textCooldown.Text = $"{(int)MathF.Ceiling(coolDownTimeTracking)}";
        avatarGrayGroup.FillAmount = total > 0 ? coolDownTimeTracking / total : 0;
        coolDownTimeTracking = Math.Clamp(coolDownTimeTracking - INVERTER_TIME_COOLDOWN, 0, total);
        isClickable = false;
    }

    /// A hero who never left although its card was played can be played again.
    public void DisableCooldown()
    {
        avatarGrayGroup.Owner.SetActive(false);
        if (IsHome && !isClickable && !IsOnItsWay) isClickable = true;
    }

    public int GetDataRangeForCooldownData() => type == TroopType.Hero || GameplayGeneralVariables.IsSkillId(data.troopID) ? CooldownParts : 0;

    private bool IsOnItsWay => ExtrapolateViewSystem.Existing?.IsPending(data.troopID) ?? false;
}
