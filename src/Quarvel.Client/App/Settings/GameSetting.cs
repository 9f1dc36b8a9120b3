namespace Quarvel.Client.App;

public enum GameSettingOption { Low, Medium, High }

/// How finely the game is drawn. The machine decides at its first start; after that, whoever changes it.
public static class GameSetting
{
    private const int LowLines = 800, MediumLines = 960;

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
        SetGraphic(Judge(Device.ProcessorSpeed));
    }

    public static void SetGraphic(GameSettingOption level)
    {
        Settings.SetGraphicLevel((int)level + 1);
        Draw(level);
    }

    /// `megahertz`: 0 where the system doesn't tell.
    public static GameSettingOption Judge(int megahertz) => megahertz switch
    {
        0 => GameSettingOption.High,
        < SlowProcessor => GameSettingOption.Low,
        < FairProcessor => GameSettingOption.Medium,
        _ => GameSettingOption.High,
    };

    private static void Draw(GameSettingOption level) => Device.MostLines = level switch
    {
        GameSettingOption.Low => LowLines,
        GameSettingOption.Medium => MediumLines,
        _ => int.MaxValue,
    };
}
