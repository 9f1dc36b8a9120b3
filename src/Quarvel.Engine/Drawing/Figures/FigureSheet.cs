namespace Quarvel.Engine;

/// <summary>All pictures of a figure and its movements by name. A sprite's pivot is where the figure stands.</summary>
public sealed record FigureSheet(IReadOnlyList<Sprite> Frames, IReadOnlyDictionary<string, FigureClip> Clips);
