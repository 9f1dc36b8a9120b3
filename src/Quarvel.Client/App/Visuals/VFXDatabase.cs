namespace Quarvel.Client.App;

/// An effect: the template that shows it and the seconds for which it stays.
public sealed record VFXData(VFXId Id, string Prefab, float lifeTime);

/// How a figure flashes when it is hit: for so many seconds, and again no sooner than after the delay.
public sealed record BeHitData(Color originColor, Color targetcolor, float timeStayAtTargetColor, float delayTime, float scaleUpYRatio);

/// The effects, by the templates' resource paths.
public sealed class VFXDatabase
{
    public List<VFXData> ListVFX = [.. Enum.GetValues<VFXId>().Where(id => id != VFXId.None).Select(id => new VFXData(id, "Prefabs/FX/" + id, LifeTime(id)))];
    public BeHitData BehitData = new(Color.White, new(1, 0.76862746f, 0.79607844f), 0.3f, 0.1f, 1.1f);
    public string extrapolateView = "Prefabs/FX/ExtrapolateView";
    public string effectIncrease = "Prefabs/FX/EffectIncrease";
    public string effectIncreaseItem = "Prefabs/FX/EffectIncreaseItem";
    public string chatMessageObjectWorldspace = "Prefabs/FX/ChatMessageWorldspace";
    public string chatMessageObjectGUI = "Prefabs/FX/ChatMessageGUI";
    public string showDamageBlock = "Prefabs/FX/ShowDamageBlock";

    public VFXData? GetVFX(VFXId id) => ListVFX.Find(effect => effect.Id == id);

    private static float LifeTime(VFXId id) => id switch
    {
        VFXId.MainTowerExplosion => 4.2f,
        VFXId.Die or VFXId.Explode_1015 or VFXId.HeroDeployCastle or VFXId.HeroDeployWithThunder or VFXId.HeroDeployWithLight
            or VFXId.HeroDeployGumiho or VFXId.HeroDeployMonk or VFXId.HeroDeployDragon or VFXId.HeroGumihoSummon => 1.5f,
        VFXId.HumanToWolf or VFXId.WolfToHuman or VFXId.DeployFX_1018 or VFXId.DeployFX_1019 or VFXId.DustOnGround or VFXId.HealingFxOnTroop => 1,
        VFXId.BurningText or VFXId.OpenPackEffect or VFXId.upgradeCardFx or VFXId.EffectFlipupEpicCard or VFXId.EffectFlipupLegendCard => 2,
        _ => 0.8f,
    };
}
