namespace Coralby.Engine;

/// <summary>Thrown if something goes wrong in a way that a player would notice.</summary>
public sealed class TestFailure(string message, Exception? inner = null) : Exception(message, inner);
