/*
 * Two reactions to a Toggle's change, a punch of the scale and a sound, each attached to the
 * toggle only while its component is enabled.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// A tab swells a little when it is chosen.
public sealed class TabButtonFXPunch : Component
{
    public float punchValue = 0.075f;
    public float punchDuration = 0.2f;
    public Toggle? toggle;

    private bool isPunching;

    public void DoSomething(bool isOn)
    {
        // Changes during a punch are ignored; OnComplete brings the scale back to one.
        if (isPunching) return;
        Transform.LocalScale = Vector3.One;
        if (!isOn) return;
        isPunching = true;
        Transform.PunchScale(new(punchValue), punchDuration).Named(this).OnComplete(OnComplete);
    }

    public void OnComplete()
    {
        isPunching = false;
        Transform.LocalScale = Vector3.One;
    }

    protected override void OnEnabled()
    {
        isPunching = false;
        toggle ??= Get<Toggle>();
        if (toggle is not null) toggle.Changed += DoSomething;
    }

    protected override void OnDisabled()
    {
        if (toggle is not null) toggle.Changed -= DoSomething;
        Tweens.Kill(this);
        // Called by hand because the killed tween no longer ends by itself, and the flag and scale
        // must not stay behind.
        OnComplete();
    }
}

/// A tab is heard when it changes.
public sealed class TabButtonSound : GameUiSound
{
    public Toggle? toggle;

    public TabButtonSound() => _soundId = SoundId.UI_Click_Tab;

    protected override void OnEnabled()
    {
        toggle ??= Get<Toggle>();
        if (toggle is not null) toggle.Changed += Play;
    }

    protected override void OnDisabled()
    {
        if (toggle is not null) toggle.Changed -= Play;
    }

    /// <summary>
    /// Sounds for switching off as well as on, since isOn is not looked at.
    /// </summary>
    private void Play(bool isOn) => PlaySound();
}
