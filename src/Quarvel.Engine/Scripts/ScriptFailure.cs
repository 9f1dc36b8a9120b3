namespace Quarvel.Engine;

/// The game is not as the script expects. The player adds the line and what is on the screen.
public sealed class ScriptFailure(string message) : Exception(message);
