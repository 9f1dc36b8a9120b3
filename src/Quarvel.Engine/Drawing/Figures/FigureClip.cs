namespace Quarvel.Engine;

/// <summary>A movement: which pictures of a sheet follow each other, and how long they take together.</summary>
/// <param name="Breath">How much the picture stretches upwards and back, as a share of its height.</param>
/// <param name="Sway">How many degrees it reels to each side.</param>
public sealed record FigureClip(int[] Frames, float Seconds = 1, bool Loops = false, float Breath = 0, float Sway = 0);
