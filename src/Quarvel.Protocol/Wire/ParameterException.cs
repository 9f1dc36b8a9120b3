namespace Quarvel.Protocol;

/// A message lacks a value, or has one of another type.
public sealed class ParameterException(ParameterCode code, string message) : Exception(message)
{
    public ParameterCode Code { get; } = code;
}
