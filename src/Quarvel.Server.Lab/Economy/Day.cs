namespace Quarvel.Server.Lab.Economy;

/// An account in the evening. Gold, gems and packs are what the day brought; treats and still days count from the first one.
internal sealed record Day(int Number, int Arena, int Level, int Cards, double DeckLevel, int Gold, int Purse, int Gems, int Packs, int PacksLeft, int Treats, int Still);
