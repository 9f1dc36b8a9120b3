namespace Quarvel.Client;

/// <summary>Holds together what a figure is made of: its picture, its body points, what it throws.</summary>
public partial class CharacterMediator : Component
{
    /// <summary>Begins a new life; without an entity it is only looked at.</summary>
    public virtual void Init(GameEntity? entity) { }
}
