using System.Numerics;

namespace Quarvel.Client.Battle;

/// <summary>The picture of an entity, as the battle world knows it.</summary>
public interface IViewController
{
    Vector3 Position { get; set; }

    /// <summary>What effects and missiles aim at.</summary>
    Vector3 BodyPosition { get; }

    Vector3 Scale { get; set; }

    /// <summary>In degrees.</summary>
    Vector3 Rotation { get; set; }

    bool Active { get; set; }

    void InitializeView(Contexts contexts, GameEntity entity);
    void DestroyView();
    void OnGameFinished();
    void SetupRevealData();
    void ProcessReveal();
    void OnUpdate(float dt);
}
