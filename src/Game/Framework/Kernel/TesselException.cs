namespace Coralby.Game.Framework;

/// <summary>The framework was used in a wrong way.</summary>
public sealed class TesselException(string? message = null, Exception? inner = null) : Exception(message, inner);
