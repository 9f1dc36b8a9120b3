using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Plays one figure's movements.
public class BaseAnimationServiceV2 : Component
{
    private FigureRenderer? _figure;
    private int _card;
    private bool _isAlly;

    public FigureRenderer Figure => _figure ??= Owner.GetOrAdd<FigureRenderer>();
    public bool IsFlipX => Figure.FlipX;
    public float Speed { get => Figure.Player.Speed; set => Figure.Player.Speed = value; }
    public bool Loop { get => Figure.Player.Loops; set => Figure.Player.Loops = value; }

    /// A card's own look, in the colours of its town.
    public void Dress(int card, bool isAlly)
    {
        (_card, _isAlly) = (card, isAlly);
        SetSkin("");
    }

    /// No two of a swarm look alike.
    /// `member`: Any number; those who come together have following ones.
    public void DressAsMember(int member)
    {
        var members = Art.Figures.Roster.Members(_card);
        if (members.Count > 1 && member % members.Count is > 0 and var other) SetSkin(members[other]);
    }

    /// Another figure's look; empty for the card's own. One that isn't drawn yet shows as soon as it is: no battle waits for a picture.
    public void SetSkin(string skinName) =>
        Figure.Player.Wear(skinName == "" ? GamePictures.Figure(_card, _isAlly) : GamePictures.Figure(skinName, _isAlly));

    public virtual void PlayAnimation(string name) => Figure.Player.Play(name);
    public void FlipX(bool isFlip) => Figure.FlipX = isFlip;
}
