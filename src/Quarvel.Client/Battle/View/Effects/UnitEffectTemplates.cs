/*
 * Builds the effects that belong to no single card's picture: a unit's farewell, a building's fall
 * and a shield. The first two hang their bodies on a component, Farewell or BuildingFall, and take
 * their length from its Seconds, so root and movement end together.
 */
using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

[Template("Prefabs/FX/Die")]
internal static class FarewellTemplate
{
    /// <summary>
    /// When the dust rises. It is not read from Farewell, so a new timing there leaves it behind.
    /// </summary>
    private const float Lands = 0.3f;

    private static SceneObject Build()
    {
        var effect = OneShot("Farewell", Farewell.Seconds);
        var farewell = effect.Add<Farewell>();
        farewell.memory = effect.Body("Memory");
        farewell.memory.IsShape = true;
        farewell.body = effect.Body("Body");
        farewell.hat = effect.Body("Hat");
        effect.Air("Dust", 1.3f, Lands);
        return effect;
    }
}

[Template("Prefabs/FX/BuildingFalls")]
internal static class BuildingFallsTemplate
{
    private static SceneObject Build()
    {
        var effect = OneShot("BuildingFalls", BuildingFall.Seconds);
        effect.Add<BuildingFall>().body = effect.Body("Building");
        effect.Air("Dust", 1.7f);
        // Begins at Leans and gets all the time that is left, so it ends with the root.
        var heap = effect.Air("Rubble", 1.45f, BuildingFall.Leans, BuildingFall.Seconds - BuildingFall.Leans);
        (heap.Figure.SortingLayer, heap.Figure.Order, heap.FadeOut, heap.From, heap.GrowSeconds) = (SortingLayer.Shadows, 1, 1.5f, 0.5f, 0.25f);
        effect.Air("Planks", 1.5f, BuildingFall.Leans - 0.04f, y: 0.1f);
        effect.Air("Dust", 2.3f, BuildingFall.Leans);
        return effect;
    }
}

[Template("Prefabs/Fx/1031_shield")]
internal static class ShieldTemplate
{
    private static SceneObject Build()
    {
        var shield = Lasting("Shield");
        shield.Air("Shield", 0.5f).Color = Color.White.Faded(0.8f);
        return shield;
    }
}
