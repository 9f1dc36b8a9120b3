/*
 * Writes the translation of KEY into a text on creation and again at each OnLocalizeSettingChange
 * message, until destruction ends the subscription.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Keeps a text in the player's language.
public sealed class GameLocalizedContentSetter : Component
{
    public string KEY = "";
    public SetTextBlock? setTextBlock;

    private IDisposable? _language;

    public void SetText()
    {
        // Looked up again at each call until found; a plain Label serves through its Block().
        setTextBlock ??= Get<SetTextBlock>() ?? Get<Label>()?.Block();
        setTextBlock?.Set(Ui.Local(KEY));
    }

    protected override void OnCreated()
    {
        SetText();
        _language = MessageBus.Subscribe<OnLocalizeSettingChange>(_ => SetText());
    }

    protected override void OnDestroyed() => _language?.Dispose();
}
