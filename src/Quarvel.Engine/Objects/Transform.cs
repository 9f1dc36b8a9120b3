using System.Numerics;

namespace Quarvel.Engine;

/// Where an object is. Y points up; angles are in degrees. Turns around x and y show as a flat picture seen from the side.
public class Transform
{
    private Vector3 _position, _angles, _scale = Vector3.One;
    private Matrix4x4 _world;
    private bool _stale = true;

    public SceneObject Owner { get; internal set; } = null!;
    public Transform? Parent => Owner.Parent?.Transform;

    /// Set when it or a parent moved; whoever watches it clears it.
    public bool HasChanged { get; set; } = true;

    public virtual Vector3 LocalPosition
    {
        get => _position;
        set
        {
            if (_position == value) return;
            _position = value;
            Touch();
        }
    }

    public Vector3 LocalAngles
    {
        get => _angles;
        set
        {
            value = new(Turn(value.X), Turn(value.Y), Turn(value.Z));
            if (_angles == value) return;
            _angles = value;
            Touch();

            static float Turn(float angle) => angle is >= 0 and < 360 ? angle : angle - 360 * MathF.Floor(angle / 360);
        }
    }

    public Vector3 LocalScale
    {
        get => _scale;
        set
        {
            if (_scale == value) return;
            _scale = value;
            Touch();
        }
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value);
    }

    /// The angle around z in the world, from 0 to 360.
    public float Angle
    {
        get
        {
            var angle = MathF.Atan2(World.M12, World.M11) * (180 / MathF.PI);
            return angle < 0 ? angle + 360 : angle;
        }
        set => LocalAngles = LocalAngles with { Z = value - (Parent?.Angle ?? 0) };
    }

    public Vector3 Up => Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitY, World));
    public Vector3 Right => Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitX, World));

    public Matrix4x4 World
    {
        get
        {
            if (!_stale) return _world;
            _stale = false;
            var turn = _angles == default ? Matrix4x4.Identity : Matrix4x4.CreateFromYawPitchRoll(Radians(_angles.Y), Radians(_angles.X), Radians(_angles.Z));
            var own = Matrix4x4.CreateScale(_scale) * turn;
            own.Translation = LocalPosition;
            return _world = Parent is { } parent ? own * parent.World : own;
        }
    }

    /// Works in the plane of the screen, because interface objects are often flat or squeezed to nothing in depth.
    public Vector3 ToLocal(Vector3 world)
    {
        var m = World;
        var determinant = m.M11 * m.M22 - m.M12 * m.M21;
        var (x, y) = (world.X - m.M41, world.Y - m.M42);
        var depth = m.M33 == 0 ? 0 : (world.Z - m.M43) / m.M33;
        return determinant == 0 ? new(0, 0, depth) : new((x * m.M22 - y * m.M21) / determinant, (y * m.M11 - x * m.M12) / determinant, depth);
    }

    public void Rotate(float angle) => LocalAngles += new Vector3(0, 0, angle);

    internal void PlaceAt(Matrix4x4 world)
    {
        var (parentWorld, parentAngle) = Parent is null ? (Matrix4x4.Identity, 0) : (Parent.World, Parent.Angle);
        LocalPosition = Parent is null ? world.Translation : Parent.ToLocal(world.Translation);
        if (_angles is { X: 0, Y: 0 })
            LocalAngles = new(0, 0, MathF.Atan2(world.M12, world.M11) * (180 / MathF.PI) - parentAngle);
        LocalScale = new(Ratio(Length(world, 0), Length(parentWorld, 0)) * Sign(_scale.X), Ratio(Length(world, 1), Length(parentWorld, 1)) * Sign(_scale.Y), _scale.Z);

        static float Length(Matrix4x4 m, int row) => new Vector3(m[row, 0], m[row, 1], m[row, 2]).Length();
        static float Ratio(float own, float parent) => parent == 0 ? 0 : own / parent;
        static float Sign(float value) => value < 0 ? -1 : 1;
    }

    internal void Touch()
    {
        HasChanged = true;
        _stale = true;
        OnTouched();
        // By index: this runs for everything that moves, and an enumerator would cost memory each time.
        var children = Owner.Children;
        for (var i = 0; i < children.Count; i++) children[i].Transform.Touch();
    }

    private protected virtual void OnTouched() { }

    private static float Radians(float degrees) => degrees * (MathF.PI / 180);
}
