namespace Quarvel.Engine;

internal interface ISwing
{
    /// <summary>The thing and what of it: only one swing at a time may move that.</summary>
    (object Thing, Delegate Part) Swung { get; }
}
