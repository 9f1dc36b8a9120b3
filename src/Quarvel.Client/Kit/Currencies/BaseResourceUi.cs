using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Counts something that the player owns.
public class BaseResourceUi : Component
{
    public Image? icon;
    public Label? valueText;
    public GUIEffectTransform? effect;

    protected int currentValue;

    /// A new balance is not shown yet: first its coins fly here.
    protected bool isPending;

    public void SetData(ResourceType type, int value)
    {
        if (GameSingleton.Instance.VisualDatabaseManager.GetResourceSprite(type) is not { } sprite) LogMessage.LogError($"Icon of {type} is missing!");
        else if (icon is not null) icon.Sprite = sprite;
        currentValue = value;
        RefreshUi();
    }

    public void RefreshUi()
    {
        Fill();
        effect?.OnEffect();
    }

    /// What is shown from the start.
    protected internal void Fill() => Write(GetCurrentValue());

    /// On the way to the present value.
    protected void Approach(int value)
    {
        Write(value);
        effect?.OnEffect();
    }

    private void Write(int value)
    {
        currentValue = value;
        if (valueText is not null) valueText.Text = $"{value:N0}";
    }

    public virtual int GetCurrentValue() => 0;
    public virtual void ActionOnValueChanged() { }
}

/// Keys have no plus: they come back by themselves.
public sealed class KeyValueUi : BaseResourceUi
{
    private int _keys;

    public void Show(int keys)
    {
        _keys = keys;
        RefreshUi();
    }

    public override int GetCurrentValue() => _keys;
}
