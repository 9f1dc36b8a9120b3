namespace Quarvel.Engine;

internal interface ISwing
{
    /// The thing and what of it: only one swing at a time may move that.
    (object Thing, Delegate Part) Swung { get; }
}
