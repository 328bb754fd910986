using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Writes the framework's messages to the engine's log. A fatal one is thrown as an exception.</summary>
public sealed class DefaultLogHelper : TesselLog.ILogHelper
{
    public void Log(TesselLogLevel level, object? message)
    {
        var (log, text) = (World.Current.Log, message?.ToString() ?? "");
        switch (level)
        {
            case TesselLogLevel.Debug: log.Info($"<color=#888888>{text}</color>"); break;
            case TesselLogLevel.Info: log.Info(text); break;
            case TesselLogLevel.Warning: log.Warn(text); break;
            case TesselLogLevel.Error: log.Error(text); break;
            default: throw new TesselException(text);
        }
    }
}
