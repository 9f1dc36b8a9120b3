using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// <summary>Counts something that the player owns.</summary>
public class BaseResourceUi : Component
{
    public Image? icon;
    public Label? valueText;
    public GUIEffectTransform? effect;

    protected int currentValue;

    /// <summary>A new balance is not shown yet: first its coins fly here.</summary>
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
        currentValue = GetCurrentValue();
        if (valueText is not null) valueText.Text = $"{currentValue:N0}";
        effect?.OnEffect();
    }

    public virtual int GetCurrentValue() => 0;
    public virtual void ActionOnValueChanged() { }
}
