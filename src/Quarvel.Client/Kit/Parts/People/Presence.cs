namespace Quarvel.Client.Kit;

/// None where it doesn't matter who is there.
public enum Presence { None, Offline, Online, InBattle }
