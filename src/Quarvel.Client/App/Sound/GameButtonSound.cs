/*
 * Plays its sound on each click of the Button on the same object. Disabling takes the handler off,
 * so enabling again doesn't sound twice.
 */
namespace Quarvel.Client.App;

/// A button that is heard when it is pressed.
public sealed class GameButtonSound : GameUiSound
{
    private Button? _button;

    public GameButtonSound() => _soundId = SoundId.Sound_Button_Click_1;

    protected override void OnEnabled()
    {
        _button ??= Get<Button>();
        if (_button is not null) _button.Clicked += PlaySound;
    }

    protected override void OnDisabled()
    {
        if (_button is not null) _button.Clicked -= PlaySound;
    }
}
