namespace Coralby.Game.Framework;

/// <summary>Thrown when the framework is used incorrectly.</summary>
public sealed class TesselException(string? message = null, Exception? inner = null) : Exception(message, inner);
