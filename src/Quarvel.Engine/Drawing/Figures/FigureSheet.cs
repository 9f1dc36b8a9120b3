namespace Quarvel.Engine;

/// All pictures of a figure and its movements by name. A sprite's pivot is where the figure stands.
public sealed record FigureSheet(IReadOnlyList<Sprite> Frames, IReadOnlyDictionary<string, FigureClip> Clips);
