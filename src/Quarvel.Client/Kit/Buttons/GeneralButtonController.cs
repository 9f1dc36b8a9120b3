/*
 * Turns a click into a delayed dispatch of onClickEvents, and offers setters for the button's
 * text, picture and state. The click handler is attached only while the component is enabled.
 */
namespace Quarvel.Client.Kit;

/// A button whose template says what it does. That happens a moment after the press, so that the press is seen.
public class GeneralButtonController : Component
{
    public OrderedEventDispatcher onClickEvents { get; } = new();
    public float delayBeforeOnClick = 0.1f;
    public Button? button;
    public SetTextBlock? setTextBlock;
    public SetImageBlock? setImageBlock;

    private Routine? _dispatch;

    public virtual void OnClick()
    {
        // A new press replaces the one still waiting: with a delay of 0.1, presses at 0 and 0.05
        // seconds dispatch once, at 0.15.
        _dispatch?.Stop();
        _dispatch = CallAfter(delayBeforeOnClick, onClickEvents.Dispatch);
    }

    public void SetText(string text) => setTextBlock?.Set(text);
    public void SetSprite(Sprite sprite) => setImageBlock?.Set(sprite);

    public void SetInteractable(bool value)
    {
        if (button is not null) button.Interactable = value;
    }

    public void SetActive(bool value) => Owner.SetActive(value);

    protected override void OnEnabled()
    {
        button ??= Get<Button>();
        if (button is not null) button.Clicked += OnClick;
    }

    protected override void OnDisabled()
    {
        if (button is not null) button.Clicked -= OnClick;
    }
}
