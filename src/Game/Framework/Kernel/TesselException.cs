namespace Coralby.Game.Framework;

/// <summary>Thrown when the framework is used in a wrong way.</summary>
public sealed class TesselException(string? message = null, Exception? inner = null) : Exception(message, inner);
