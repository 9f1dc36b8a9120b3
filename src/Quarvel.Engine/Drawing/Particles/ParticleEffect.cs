/*
 * Simulates and draws the particles of one ParticleRecipe. Each late update ages and moves the
 * living ones, then lets Emit add new ones while IsEmitting. The living fill _particles from index
 * 0 to _count - 1; what lies behind them is stale. A camera reaches them through the public Draw,
 * which does nothing once the effect has joined a canvas; then the internal Draw with a tint is
 * the way in. Play, Pause and Stop pass an action through All to the effects that the owner finds.
 */
using System.Numerics;

namespace Quarvel.Engine;

/// Sparks, smoke, leaves: many small pictures that follow one recipe.
/// On a rectangle of a canvas they are drawn among its pictures, unless they have a sorting layer or order of their own.
public sealed class ParticleEffect : Renderer
{
    private const int Most = 1000;

    private static readonly Random Random = new();

    private Particle[] _particles = new Particle[16];
    private int _count;
    /// <summary>
    /// _time starts at minus the delay, and nothing is emitted until it passes 0. _due keeps the
    /// fraction of a particle that the rate has earned so far.
    /// </summary>
    private float _time, _due;
    private bool _isOnCanvas;

    public ParticleRecipe? Recipe { get; set; }

    public bool PlaysWhenEnabled { get; set; } = true;
    public Color StartColor { get; set; } = Color.White;

    /// Width and height of new particles, as factors.
    public Vector2 StartSize { get; set; } = Vector2.One;

    public bool IsEmitting { get; private set; }
    public bool IsPaused { get; private set; }

    /// Emits, or still has particles in the air.
    public bool IsAlive => IsEmitting || _count > 0;

    public int Count => _count;

    /// From the start, or on from a pause; the effects below play with it.
    public void Play() => All(effect => effect.Begin());

    public void Pause() => All(effect => effect.IsPaused = true);

    /// Emits nothing more; what flies, flies on.
    public void Stop() => All(effect => effect.IsEmitting = effect.IsPaused = false);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _isOnCanvas = false;
        JoinCanvas();
        if (PlaysWhenEnabled) Begin();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        (IsEmitting, IsPaused, _count) = (false, false, 0);
    }

    /// Popups come to their canvas only when they open.
    private void JoinCanvas()
    {
        // Once joined, it stays so until the next OnEnabled; a later change of layer or order does
        // not take it off the canvas.
        if (_isOnCanvas) return;
        _isOnCanvas = Transform is RectTransform && SortingLayer == default && Order == 0 && GetInParents<Canvas>() is not null;
        if (_isOnCanvas) Owner.GetOrAdd<CanvasParticles>();
    }

    protected override void OnLateUpdate()
    {
        if (Recipe is not { } recipe || IsPaused || !IsAlive) return;
        JoinCanvas();
        // Moving comes first, so that particles born in this step begin at age 0 and stay at their
        // birthplace until the next one.
        Move(recipe, Time.Delta);
        if (IsEmitting) Emit(recipe, Time.Delta);
    }

    public override void Draw(Painter painter, Camera camera)
    {
        if (!_isOnCanvas) Draw(painter, Color.White);
    }

    internal void Draw(Painter painter, Color tint)
    {
        if (_count == 0 || Recipe is not { } recipe) return;
        // Born has already put InWorld particles into world coordinates; a second transform would
        // displace them.
        var place = recipe.InWorld ? Matrix4x4.Identity : Place;
        for (var i = 0; i < _count; i++)
        {
            ref var particle = ref _particles[i];
            // Stays below 1, because Move drops whatever reaches its Life, and Born keeps Life at
            // 0.01 or more, so nothing divides by zero.
            var age = particle.Age / particle.Life;
            var size = particle.Size * At(recipe.SizeOverLife, age);
            // Atan2 counts from the right, but a picture's top points up, hence the quarter turn:
            // flight straight up gives 90 - 90 = 0 degrees, to which the particle's own angle is
            // added.
            var (sin, cos) = MathF.SinCos((recipe.FacesFlight ? MathF.Atan2(particle.Speed.Y, particle.Speed.X) - MathF.PI / 2 : 0) + particle.Angle * (MathF.PI / 180));
            var right = new Vector2(cos, sin) * (size * StartSize.X / 2);
            var up = new Vector2(-sin, cos) * (size * StartSize.Y * recipe.Stretch / 2);
            var color = At(recipe.ColorOverLife, age) * StartColor * tint;
            var (region, texture) = (particle.Sprite.Region, particle.Sprite.Texture);
            var scale = new Vector2(1f / texture.Width, 1f / texture.Height);
            Vector2 from = region.Min * scale, to = region.Max * scale;
            painter.Quad(texture,
                new(Vector2.Transform(particle.At - right - up, place), new(from.X, to.Y), color),
                new(Vector2.Transform(particle.At - right + up, place), from, color),
                new(Vector2.Transform(particle.At + right + up, place), new(to.X, from.Y), color),
                new(Vector2.Transform(particle.At + right - up, place), to, color), recipe.Blend);
        }
    }

    /// An effect has the same size on a canvas as in the field.
    private Matrix4x4 Place => Matrix4x4.CreateScale(Unit * 100) * Transform.World;

    private void Move(ParticleRecipe recipe, float step)
    {
        // Without the floor at 0, strong drag in a long step would turn particles round: drag 3
        // over 0.5 seconds gives -0.5.
        var slower = MathF.Max(0, 1 - recipe.Drag * step);
        // Survivors close the gaps and keep their order: if the second of four dies, 0, 2 and 3
        // move to 0, 1 and 2.
        var alive = 0;
        for (var i = 0; i < _count; i++)
        {
            var particle = _particles[i];
            particle.Age += step;
            if (particle.Age >= particle.Life) continue;
            particle.Speed = particle.Speed * slower + recipe.Gravity * step;
            particle.At += particle.Speed * step;
            particle.Angle += particle.Spin * step;
            _particles[alive++] = particle;
        }
        _count = alive;
    }

    private void Emit(ParticleRecipe recipe, float step)
    {
        var before = _time;
        _time += step;
        if (_time <= 0) return;
        // The start of the step counts and its end does not, so a burst on the border between two
        // steps fires once, in the later one.
        foreach (var (time, count) in recipe.Bursts)
            if (time >= before && time < _time) Add(recipe, count);
        // Only time after the delay earns particles: from -0.01 to 0.02 that is 0.02, not 0.03. At
        // a rate of 50, a due 0.8 bears none; another 0.8 makes 1.6, which bears one and keeps
        // 0.6.
        _due += recipe.Rate * MathF.Min(step, _time);
        Add(recipe, (int)_due);
        _due -= (int)_due;
        if (_time < recipe.Duration) return;
        // A new round starts at 0, so the delay holds back only the first.
        if (recipe.Loops) _time = 0;
        else IsEmitting = false;
    }

    private void Add(ParticleRecipe recipe, int count)
    {
        // Born picks a sprite by index and would fail on an empty array.
        if (recipe.Sprites.Length == 0) return;
        // With 995 in the air, a burst of 20 bears 5; the other 15 are dropped, not saved up.
        count = Math.Min(count, Most - _count);
        while (_particles.Length < _count + count) Array.Resize(ref _particles, _particles.Length * 2);
        for (; count > 0; count--) _particles[_count++] = Born(recipe);
    }

    private Particle Born(ParticleRecipe recipe)
    {
        var (at, direction) = Leave(recipe);
        var particle = new Particle
        {
            At = at,
            Speed = direction * recipe.Speed.Pick(Random),
            Life = MathF.Max(0.01f, recipe.Life.Pick(Random)),
            Size = recipe.Size.Pick(Random),
            Angle = recipe.Angle.Pick(Random),
            Spin = recipe.Spin.Pick(Random),
            Sprite = recipe.Sprites[Random.Next(recipe.Sprites.Length)],
        };
        if (!recipe.InWorld) return particle;
        var place = Place;
        particle.At = Vector2.Transform(at, place);
        // TransformNormal leaves out the translation, so the speed is turned and scaled but not
        // shifted by the effect's position.
        particle.Speed = Vector2.TransformNormal(particle.Speed, place);
        particle.Size *= new Vector2(place.M11, place.M12).Length();
        return particle;
    }

    private static (Vector2 At, Vector2 Direction) Leave(ParticleRecipe recipe)
    {
        var around = Turned(Random.NextSingle() * 360);
        var inCone = Turned(recipe.Direction + (Random.NextSingle() - 0.5f) * recipe.Spread);
        // A disc's area grows with the square of its radius, so the root spreads births evenly
        // instead of crowding the middle: 0.25 lands at half the radius.
        return recipe.Shape switch
        {
            ParticleShape.Disc => (around * recipe.Radius * MathF.Sqrt(Random.NextSingle()), around),
            ParticleShape.Ring => (around * recipe.Radius, around),
            ParticleShape.Box => (new Vector2(Random.NextSingle() * 2 - 1, Random.NextSingle() * 2 - 1) * recipe.Radius, inCone),
            _ => (default, inCone),
        };
    }

    private static Vector2 Turned(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * (MathF.PI / 180));
        return new(cos, sin);
    }

    private static float At(float[] steps, float age)
    {
        var (i, part) = Between(steps.Length, age);
        return part == 0 ? steps[i] : steps[i] + (steps[i + 1] - steps[i]) * part;
    }

    private static Color At(Color[] steps, float age)
    {
        var (i, part) = Between(steps.Length, age);
        return part == 0 ? steps[i] : Color.Lerp(steps[i], steps[i + 1], part);
    }

    private static (int Step, float Part) Between(int steps, float age)
    {
        // Three steps at age 0.75 give 1.5: step 1, part 0.5. A single step gives part 0, where
        // both At methods return before they read the step after it.
        var at = age * (steps - 1);
        var step = Math.Min((int)at, steps - 1);
        return (step, at - step);
    }

    private void Begin()
    {
        // A paused effect resumes where it was. Otherwise the clock starts over, while particles
        // still in the air fly on.
        if (IsPaused && IsAlive) IsPaused = false;
        else (_time, _due, IsEmitting, IsPaused) = (-(Recipe?.Delay ?? 0), 0, true, false);
    }

    private void All(Action<ParticleEffect> act)
    {
        foreach (var effect in Owner.GetAllInChildren<ParticleEffect>()) act(effect);
    }
}
