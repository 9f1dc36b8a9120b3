namespace Quarvel.Engine;

/// A movement: which pictures of a sheet follow each other, and how long they take together.
/// `Breath`: How much the picture stretches upwards and back, as a share of its height.
/// `Sway`: How many degrees it reels to each side.
public sealed record FigureClip(int[] Frames, float Seconds = 1, bool Loops = false, float Breath = 0, float Sway = 0);
