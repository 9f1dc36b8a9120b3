/*
 * Shows a player's face in a round window, with signs of the player's presence over it. Make
 * builds face, glow, dusk and both hats once, and the Show methods then change only the picture or
 * what is switched on. Presence can be shown alone, without loading the face again.
 */
using System.Numerics;

namespace Quarvel.Client.Kit;

/// Somebody at a round window. Whoever is offline sleeps in a nightcap, whoever quarrels wears a pail.
public sealed class Portrait : Component
{
    private SceneObject _glow = null!, _dusk = null!, _nightcap = null!, _pail = null!;

    public Image Picture { get; private set; } = null!;

    internal Portrait Make(float size)
    {
        var window = Owner.Part("Window", size / 2, size / 2, 124, 124);
        // Everything inside is laid out for a window of 124 and scaled as one: a size of 78 gives
        // about 0.63.
        window.Transform.LocalScale = new(size / 124);
        var glow = window.Picture("Glow", "GUI/Kit/Glow", 62, 62, new(190, 190));
        glow.Color = Color.Hex("#9BFFF0").Faded(0.9f);
        Picture = window.Picture("Face", "", 62, 62, new(130, 134));
        _dusk = window.Picture("Dusk", "GUI/Kit/Dusk", 62, 64).Owner;
        (_glow, _nightcap, _pail) = (glow.Owner, Wear("Nightcap"), Wear("Pail"));
        // Switches glow, dusk and hats off, so a new portrait begins bare.
        Show(Presence.None);
        return this;

        SceneObject Wear(string hat)
        {
            var worn = window.Icon(hat, 40, 112, 78).Owner;
            worn.Transform.LocalAngles = new Vector3(0, 0, 20);
            return worn;
        }
    }

    /// `avatar`: As players choose it.
    public void Show(int avatar, Presence presence = Presence.None, string socialId = "")
    {
        // The social id counts only if the avatar index stands for the player's own picture, which
        // may arrive after this call.
        Picture.ShowPlayer(new() { avatarIndex = avatar, fbId = socialId });
        Show(presence);
    }

    public void Show(Presence presence)
    {
        // Each presence sets all four pieces, so nothing is left over from the one before; None
        // clears them.
        _glow.SetActive(presence == Presence.Online);
        _dusk.SetActive(presence == Presence.Offline);
        _nightcap.SetActive(presence == Presence.Offline);
        _pail.SetActive(presence == Presence.InBattle);
    }
}
