namespace Quarvel.Client.Battle;

/// Crosses the field once, from either side.
public sealed class Passage : Component
{
    /// Beyond both edges, with room for what trails behind.
    private const float Beyond = 5.4f;

    private float _time, _side, _climb;

    // Pieces and values of the template
    public Transform passing = null!;
    public float seconds = 10;

    /// How far it wanders up and down on its way.
    public float wandering = 0.15f;

    protected override void OnEnabled()
    {
        _time = 0;
        _side = Random.Shared.Next(2) * 2 - 1;
        _climb = Random.Shared.NextSingle() * 1.6f - 0.8f;
        passing.LocalScale = new(_side, 1, 1);
        Move();
    }

    protected override void OnUpdate()
    {
        _time += Time.Delta;
        Move();
    }

    private void Move()
    {
        var way = _time / seconds * 2 - 1;
        passing.LocalPosition = new(_side * way * Beyond, _climb * way + wandering * MathF.Sin(_time * 1.7f), 0);
    }
}
