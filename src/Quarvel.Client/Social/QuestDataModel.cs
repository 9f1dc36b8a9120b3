namespace Quarvel.Client.Social;

public enum QuestState { Doing, Complete, ClaimReward }

/// <summary>A quest of the player, as the server sends it.</summary>
public sealed class QuestDataModel
{
    public int Id { get; set; }
    public int progress { get; set; }
    public QuestState status { get; set; }
}
