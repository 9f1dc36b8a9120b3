namespace Quarvel.Engine;

/// <summary>From the back to the front.</summary>
public enum SortingLayer { Ground, Shadows, Default, Air, Effects, Fog, Bars, GUI, Popups, Cover, Top }
