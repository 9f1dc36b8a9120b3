namespace Quarvel.Client.Net;

/// The player signed in elsewhere too, and wants to find his account from there.
public readonly record struct LinkAccountData(OperationsCode code, string value);

public readonly record struct ChangeNameData(string newName, bool isFree);

/// The player chose his first hero.
public readonly record struct PickHeroEvent(int heroId);

public readonly struct OnUserExpChanged;

/// The player has other trophies, or another arena.
public readonly struct OnUserTrophyChanged;

public readonly record struct OnUserDisplayNameChanged(string newName);

/// Letters of the last account don't count any more.
public readonly struct OnRequestCleanMail;

/// The player reached a new level, or several; his record has the one before and the one after.
public readonly struct OnUserLevelUp;
