/*
 * Surrounds the more valuable packs with glints in a colour of their own. Build makes two particle
 * effects, one that loops and one for a single shower, and leaves the whole switched off. Show
 * tints both and switches them on or off by pack type, and Burst fires the shower only while they
 * are on.
 */
namespace Quarvel.Client.Kit;

/// What glints around a pack that is worth more than others.
public sealed class PackGlitter : Component
{
    private ParticleEffect _glints = null!, _shower = null!;

    /// Size: of the pack around whose middle it lies.
    public static PackGlitter Build(SceneObject parent, float x, float y, float size)
    {
        var glitter = parent.Part("Glitter", x, y, 0, 0).Add<PackGlitter>();
        var glints = glitter._glints = glitter.Owner.Add<ParticleEffect>();
        // Speeds, sizes and radius are multiples of this, so the effect grows with the pack.
        var unit = size / 100;
        // Without the picture the recipe gets an empty list of sprites.
        glints.Recipe = new(Resources.Load<Sprite>("GUI/Kit/Glint") is { } glint ? [glint] : [])
        {
            Loops = true, Rate = 6, Life = (0.7f, 1.3f), Speed = (0.04f * unit, 0.1f * unit), Size = (0.18f * unit, 0.4f * unit), Spin = (-40, 40),
            Shape = ParticleShape.Disc, Radius = new(0.42f * unit, 0.42f * unit), SizeOverLife = [0, 1, 0], ColorOverLife = [Color.White],
        };
        // The shower takes over shape, spin, sizes and fading from the glints. Its rate is 0, so
        // its particles come from the one burst of 26, and it waits for Burst to play it.
        glitter._shower = glitter.Owner.Part("Shower", 0, 0, 0, 0).Add<ParticleEffect>();
        (glitter._shower.PlaysWhenEnabled, glitter._shower.Recipe) = (false, glints.Recipe with
        {
            Loops = false, Duration = 0.1f, Rate = 0, Bursts = [(0, 26)], Life = (0.6f, 1.4f), Speed = (0.9f * unit, 2.1f * unit), Drag = 0.6f, Gravity = new(0, -0.5f * unit),
        });
        glitter.Owner.SetActive(false);
        return glitter;
    }

    public void Show(CardPackType type)
    {
        var color = ColorOf(type);
        // A type without a colour leaves the old tint, which doesn't show, as the next line hides
        // the effects.
        if (color is { } tone) _glints.StartColor = _shower.StartColor = tone;
        Owner.SetActive(color is not null);
    }

    /// The lid flies open.
    public void Burst()
    {
        if (Owner.ActiveSelf) _shower.Play();
    }

    private static Color? ColorOf(CardPackType type) => type switch
    {
        CardPackType.MagicalPack or CardPackType.SuperMagicalPack => Color.Hex("#F3D5FF"),
        CardPackType.GiantPack => Color.Hex("#FFE9A0"),
        CardPackType.HeroPack => Color.Hex("#C8FFF2"),
        CardPackType.PlatinumPack => Color.Hex("#E4F4FF"),
        CardPackType.LegendaryDragonPack => Color.Hex("#FFD08A"),
        _ => null,
    };
}
