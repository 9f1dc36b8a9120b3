using static Quarvel.Sound.Trades.Animals;
using static Quarvel.Sound.Trades.Arrivals;
using static Quarvel.Sound.Trades.Blows;
using static Quarvel.Sound.Trades.Landings;
using static Quarvel.Sound.Trades.Shots;
using static Quarvel.Sound.Trades.Wonders;

namespace Quarvel.Sound.Trades;

/// One line for every card: how it arrives, its attack, where a shot lands.
static class TradeList
{
    public static readonly Trade[] All =
    [
        new(0, "bell-founder", Stomps(BellPole), BellPole, Ringing, Weight: 2),
        new(1, "fox-warden", Walks(LanternStaff), LanternStaff, LampLight, Weight: 2),
        new(2, "tea-monk", Walks(TeaThrow), TeaThrow, TeaSplash, Weight: 1),
        new(3, "ribbon-duellist", Walks(RibbonBlade), RibbonBlade, Cut, SilkDash, Weight: 1),
        new(4, "hearth-dragon", Stomps(Breath), Breath, Flames, Weight: 2),
        new(5, "lamplighter", Walks(LampHalberd), LampHalberd, LampLight, Weight: 2),

        new(500, "great-bell", GreatBell, BellPole, Weight: 6),
        new(501, "foxes", FoxesCome, FoxBite, Weight: 1),
        new(502, "tea-time", TeaTime, TeaSplash),
        new(503, "spinning-blade", SpinningBlade, Cut, Weight: 1),
        new(504, "brazier", BrazierLights, Breath, Flames, Weight: 3),
        new(505, "lamp-guard", GuardWakes, LampHalberd, Weight: 2),

        new(1000, "broom-apprentices", Walks(Broom), Broom, Weight: -2),
        new(1001, "sling-scout", Walks(Sling), Sling, Pebble, Weight: -1),
        new(1002, "bowyers-loft", IsBuilt(GreatBow), GreatBow, Arrow),
        new(1003, "crossbow-joiner", Walks(Crossbow), Crossbow, Arrow),
        new(1004, "arrow-rain", ArrowRain, Bow, Arrow, Weight: 3),
        new(1005, "kettle-gun", IsBuilt(Kettle), Kettle, Scald, Weight: 2),
        new(1007, "baker-guard", Walks(OvenPeel), OvenPeel),
        new(1008, "blacksmith", Stomps(Hammer), Hammer, Weight: 1),
        new(1009, "seed-sower", Walks(Seeds), Seeds, SeedPatter),
        new(1011, "stone-golem", Stomps(StoneFist), StoneFist, Weight: 3),
        new(1014, "bear-carter", Stomps(BearPaw), BearPaw, Weight: 2),
        new(1015, "jack-in-the-box", Spring, Explosion, Weight: 2),
        new(1016, "pie-thrower", Walks(PieThrow), PieThrow, Pie),
        new(1018, "mouse-mill", IsBuilt(MillMice), MillMice),
        new(1019, "hen-house", IsBuilt(Hens), Hens),
        new(1020, "dropped-firework", Fuse, Fireworks, Weight: 3),
        new(1023, "lighthouse", IsBuilt(Beam), Beam, Sizzle),
        new(1024, "hedge-thief", Walks(Shears), Shears),
        new(1025, "storm-kite", Thunder, Thunder, Weight: 5),
        new(1026, "snow-globe", Frost, Frost, Weight: 2),
        new(1027, "nutcracker", Rattles(Jaws), Jaws, Weight: 1),
        new(1028, "runaway-cheese", CheeseRolls, CheeseBursts, Weight: -1, Rolls: true),
        new(1029, "wolf-tailor", WolfTurns, WolfShears, Weight: 1),
        new(1030, "glassblower", Walks(GlassBubble), GlassBubble, Shards),
        new(1031, "quilt-of-courage", Quilt, Quilt, Weight: 1),
        new(1032, "pumpkin-lad", Walks(Pumpkin), Pumpkin),
        new(1033, "stage-magician", Walks(Trick), Trick, Vanishes),
        new(1034, "steam-organ", IsBuilt(OrganBlast), OrganBlast, Scald, Weight: 1),
        new(1035, "puppet-maker", Walks(Strings), Strings, Clatter),
        new(1036, "cooper", Walks(Mallet), Mallet),
        new(1037, "lens-grinder", Walks(Beam), Beam, Sizzle),
        new(1038, "marble-juggler", Walks(Marble), Marble, MarbleBonk),
        new(1039, "acrobat-trio", Walks(ThreeKicks), ThreeKicks),
        new(1041, "goose-girl", Walks(Honk), Honk, Peck),
        new(1042, "cat-parade", CatPaws, CatPaws),
        new(1043, "firework-runner", Walks(Sparkler), Sparkler),
        new(1044, "nesting-doll", Stomps(NestedKnocks), NestedKnocks),
        new(1046, "chimney-sweep", Walks(SootBrush), SootBrush),
        new(1047, "candle-eater", Walks(CandleBite), CandleBite, Weight: 1),
        new(2000, "spinning-weaver", Walks(Shuttles), Shuttles),
        new(2001, "pepper-cook", Walks(PepperMill), PepperMill, Sneeze),
        new(2002, "falling-stars", StarFalls, StarFalls, Weight: 3),
        new(2004, "paper-girl", Walks(Newspaper), Newspaper, PaperSmack, Weight: -1),
        new(2006, "ox-drummer", Stomps(OxDrum), OxDrum, Weight: 2),

        new(2029, "angry-wolf", WolfTurns, WolfShears, Weight: 1),
        new(2032, "pumpkin-sprout", Walks(Pumpkin), Pumpkin, Weight: -1),
        new(2044, "middle-doll", NestedKnocks, NestedKnocks, Weight: -1),
        new(2045, "little-doll", Knock, Knock, Weight: -3),
        new(3000, "kite-archer", Walks(KiteBow), KiteBow, Arrow),
        new(3001, "fox", Yip, FoxBite, Weight: -1),
        new(3002, "mill-mouse", Squeak, Nibble, Weight: -3),
        new(3003, "silk-shadow", Walks(RibbonBlade), RibbonBlade, Cut, SilkDash, Weight: -1),
        new(3004, "hen", Cluck, Cluck, Peck, Weight: -3),
        new(3005, "goose", Honk, Honk, Weight: -2),
        new(3006, "puppet", Clatter, Clatter, Weight: -2),
        new(10282, "cheese-wedge", Pie, Weight: -3),

        new(10000, "street-lamp", LampFire, Weight: -4),
        new(10001, "guild-hall", HallOpens, Weight: -1),
        new(10002, "fallen-lantern", LampLight, Weight: -2),
        new(10003, "lens-cannon", Beam, Beam, Sizzle, Weight: 2),
    ];
}
