namespace Quarvel.Engine;

/// From the back to the front.
public enum SortingLayer { Ground, Shadows, Default, Air, Effects, Fog, Bars, GUI, Popups, Top }
