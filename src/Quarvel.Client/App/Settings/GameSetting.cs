namespace Quarvel.Client.App;

public enum GameSettingOption { Low, Medium, High }

/// How finely the game is drawn. The machine decides at its first start; after that, whoever changes it.
public static class GameSetting
{
    private const int LowLines = 800, MediumLines = 960, HighLines = 1280;

    private const int SlowProcessor = 1500, FairProcessor = 2000;

    private static ReadWriteDataSetting Settings => GameSingleton.Instance.ReadWriteDataSetting;

    public static GameSettingOption Level => (GameSettingOption)Math.Max(0, Settings.GetGraphicLevel() - 1);

    public static void Begin()
    {
        if (Settings.GetGraphicLevel() != 0)
        {
            Draw(Level);
            return;
        }
        LogMessage.Log("processor freequency = " + Device.ProcessorSpeed);
        SetGraphic(Judge(Device.ProcessorSpeed, Device.HasGraphicsCard));
    }

    public static void SetGraphic(GameSettingOption level)
    {
        Settings.SetGraphicLevel((int)level + 1);
        Draw(level);
    }

    /// `megahertz`: 0 where the system doesn't tell.
    public static GameSettingOption Judge(int megahertz, bool hasGraphicsCard) => megahertz switch
    {
        > 0 and < SlowProcessor => GameSettingOption.Low,
        > 0 and < FairProcessor => GameSettingOption.Medium,
        _ => hasGraphicsCard ? GameSettingOption.High : GameSettingOption.Medium,
    };

    /// To a graphics card that may draw finely a large window is nothing, and it stays sharp.
    private static void Draw(GameSettingOption level) => Device.MostLines = level switch
    {
        GameSettingOption.Low => LowLines,
        GameSettingOption.Medium => MediumLines,
        _ => Device.HasGraphicsCard ? int.MaxValue : HighLines,
    };
}
