using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// <summary>A popup or a tab of the lobby has opened.</summary>
public sealed class EventScreenOpen(string screenName)
{
    public string screenName { get; } = screenName;
}

/// <summary>It was shown for that many seconds.</summary>
public sealed class EventScreenClose(string screenName, int screenDuration)
{
    public string screenName { get; } = screenName;
    public int screenDuration { get; } = screenDuration;
}

/// <summary>A banner that slides over the screen.</summary>
public sealed class NotifyPopupData
{
    public NotifyEffectType effectType;
    public string content = "";

    /// <summary>Red and larger: nobody may miss it.</summary>
    public bool isAlarm;
}

public enum NotifyEffectType { TextWithEffectRunFromLeftToRight }

/// <summary>What a message box says and does.</summary>
public sealed class ShowMessagePopup
{
    public string title = "", message = "";
    public Action? OnCloseAction, OnConfirmAction;

    /// <summary>Empty for the usual words.</summary>
    public string confirmBtnText = "", negativeBtnText = "";

    public bool hideNegativeBtn;
}

public delegate void ActionWhenEnoughResources();

/// <summary>Something could not be bought for lack of gold or gems. When the balance changes, the action follows.</summary>
public sealed class NotEnoughResourceEvent(ResourceType resourceType, int missingValue, ActionWhenEnoughResources? myAction, object? shopItemData)
{
    public ResourceType resourceType { get; } = resourceType;
    public int missingValue { get; } = missingValue;
    public ActionWhenEnoughResources? myAction { get; } = myAction;

    /// <summary>What the player wanted.</summary>
    public object? shopItemData { get; } = shopItemData;
}

/// <summary>The player gave up on what could not be bought.</summary>
public readonly struct ClearNotEnoughResourceEvent;

/// <summary>Lets a picture lie over the screen and clear again.</summary>
public readonly record struct RequestScreenFadeOut(float duration);

public readonly struct RequestScreenFadeIn;
