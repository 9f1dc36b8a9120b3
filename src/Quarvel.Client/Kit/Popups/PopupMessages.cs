using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// A popup or a tab of the lobby has opened.
public sealed class EventScreenOpen(string screenName)
{
    public string screenName { get; } = screenName;
}

/// It was shown for that many seconds.
public sealed class EventScreenClose(string screenName, int screenDuration)
{
    public string screenName { get; } = screenName;
    public int screenDuration { get; } = screenDuration;
}

/// A banner that slides over the screen.
public sealed class NotifyPopupData
{
    public NotifyEffectType effectType;
    public string content = "";

    /// Red and larger: nobody may miss it.
    public bool isAlarm;
}

public enum NotifyEffectType { TextWithEffectRunFromLeftToRight }

/// What a message box says and does.
public sealed class ShowMessagePopup
{
    public string title = "", message = "";
    public Action? OnCloseAction, OnConfirmAction;

    /// Empty for the usual words.
    public string confirmBtnText = "", negativeBtnText = "";

    public bool hideNegativeBtn;

    /// Who confirms loses something.
    public bool isDanger;

    /// It tells why nothing comes over the line.
    public bool isLastWord;

    /// Who brings it.
    public string guest = "Goose";
}

public delegate void ActionWhenEnoughResources();

/// Goods that are sold for a while. Windows that ask for their price close when they are gone.
public interface IPassingGoods
{
    bool AreGone { get; }

    /// Tells the player, and has the shelf filled again.
    void SayGone();
}

/// Something could not be bought for lack of gold or gems. When the balance changes, the action follows.
public sealed class NotEnoughResourceEvent(ResourceType resourceType, int missingValue = 0, ActionWhenEnoughResources? myAction = null, object? shopItemData = null)
{
    public ResourceType resourceType { get; } = resourceType;
    public int missingValue { get; } = missingValue;
    public ActionWhenEnoughResources? myAction { get; } = myAction;

    /// What the player wanted.
    public object? shopItemData { get; } = shopItemData;
}

/// The player gave up on what could not be bought.
public readonly struct ClearNotEnoughResourceEvent;

/// Lets a picture lie over the screen and clear again.
public readonly record struct RequestScreenFadeOut(float duration)
{
    /// What has just opened and is to be seen then.
    public SceneObject? Page { get; init; }
}

public readonly struct RequestScreenFadeIn;
