namespace Quarvel.Client.Battle;

/// Silk's shadow does what she does, and one can see through it.
public sealed class Troop3003ViewController : Hero3ViewController
{
    private static readonly Color characterDefaultColor = new(0.47f, 0.47f, 0.47f, 0.53f);

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        characterMediator?.SetCharacterDefaultColor(characterDefaultColor);
        characterMediator?.SetCharacterColor(characterDefaultColor, 0);
    }
}
