namespace Coralby.Engine;

/// <summary>What a player would have seen go wrong.</summary>
public sealed class TestFailure(string message, Exception? inner = null) : Exception(message, inner);
