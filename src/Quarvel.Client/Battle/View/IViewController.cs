using System.Numerics;

namespace Quarvel.Client.Battle;

/// The picture of an entity, as the battle world knows it.
public interface IViewController
{
    Vector3 Position { get; set; }

    /// What effects and missiles aim at.
    Vector3 BodyPosition { get; }

    Vector3 Scale { get; set; }

    bool Active { get; set; }

    void InitializeView(Contexts contexts, GameEntity entity);
    void DestroyView();
    void OnGameFinished();
    void SetupRevealData();
    void ProcessReveal();
    void OnUpdate(float dt);
}
