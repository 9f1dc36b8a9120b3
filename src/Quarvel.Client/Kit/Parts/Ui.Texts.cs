using Quarvel.Client.App;
using Quarvel.Rules;

namespace Quarvel.Client.Kit;

public static partial class Ui
{
    /// The text of a key in the player's language, with the values where it has {0}, {1} and so on.
    public static string Local(string? key, params object?[] values) => GameSingleton.Instance.GameConfigManager.GetText(key, values);

    /// A word and its value, with the colon that the language sets between them.
    public static string Labelled(string key, object value) => Local("TITLE_WITH_VALUE", Local(key), value);

    public static string Range(int least, int most) => Local("TITLE_RANGE", $"{least:N0}", $"{most:N0}");

    /// What players read for something that they are given.
    public static string NameOf(Reward thing) => thing.Type switch
    {
        RewardType.Gold => Local("TITLE_GOLD"),
        RewardType.Gem => Local("TITLE_GEMS"),
        RewardType.Key => Local("TITLE_KEYS"),
        RewardType.Pack => Local(GameSingleton.Instance.GameConfigManager.GetCardPackGeneralConfigData(thing.Id)?.Namekey ?? ""),
        _ => GameSingleton.Instance.GameConfigManager.GetCardConfigData(thing.Id)?.Title ?? "",
    };

    /// Shows the text of a key, whatever the language becomes.
    public static Label Says(this Label label, string key)
    {
        if (key == "") return label;
        var setter = label.Owner.GetOrAdd<GameLocalizedContentSetter>();
        setter.KEY = key;
        if (label.Owner.Active) setter.SetText();
        return label;
    }

    /// For what players wrote: it shows as it stands, tags and all.
    public static Label AsWritten(this Label label)
    {
        label.ReadsTags = false;
        return label;
    }

    /// The same inside a text of ours.
    public static string AsWritten(string words) => words.Replace("<", "<\u200B");

    /// What code fills it through.
    public static SetTextBlock Block(this Label label)
    {
        var block = label.Owner.GetOrAdd<SetTextBlock>();
        block.uiTextMesh = label;
        return block;
    }

    /// Counts from one number to another when it is asked to.
    public static SetTextNumberIncreaseBlock Counting(this Label label)
    {
        var block = label.Owner.GetOrAdd<SetTextNumberIncreaseBlock>();
        block.setTextBlock = label.Block();
        return block;
    }

    /// Ticks by itself after Begin.
    public static Countdown Countdown(this Label label) => label.Owner.GetOrAdd<Countdown>();

    public static SetImageBlock Block(this Image image)
    {
        var block = image.Owner.GetOrAdd<SetImageBlock>();
        block.image = image;
        return block;
    }
}
