namespace Quarvel.Client;

/// <summary>The card under the finger, on the field.</summary>
public sealed partial class CardPreview : Component;
