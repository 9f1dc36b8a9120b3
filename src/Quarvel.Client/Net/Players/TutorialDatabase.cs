namespace Quarvel.Client.Net;

public sealed class TutorialBattleConfig : ConfigSheet<TutorialBattleMetaData>;

public sealed class TutorialStepConfig : ConfigSheet<BaseStepData>;

/// One of the battles to learn by.
public sealed class TutorialBattleMetaData
{
    /// How many of them were started by then, this one included.
    public int id;

    /// Its steps begin here.
    public int firstStepIndex;

    /// The first hand is `cardIdsAtFirstHand`.
    public bool needChangeCardDeck;

    public List<int> cardIdsAtFirstHand = [];

    /// A hero and his cards, lent in the first series of lessons. Without any the player brings his own.
    public List<int> deckData = [];
}

/// What a step says and does.
public sealed class BaseStepData
{
    public int id;

    /// Keys of texts: the first series' own, if it has any, then today's.
    public List<string> textList = [];

    /// The step takes what the player deploys.
    public bool modifiDeployInput;

    public bool isLastStep;
}
