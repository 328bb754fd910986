using System.Diagnostics;
using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Framework;

/// <summary>What the framework itself has to say. What went wrong shows in every build, the rest in a debug build.</summary>
public static class TesselLog
{
    [Conditional("DEBUG")]
    public static void Debug(string message) => Info(message);

    public static void Info(string message)
    {
        if (GameBuildSettings.IsDebug) World.Current.Log.Info(message);
    }

    public static void Warning(string message) => World.Current.Log.Warn(message);

    public static void Error(string message, Exception? exception = null) => World.Current.Log.Error(message, exception);

    /// <summary>Ends what is being done.</summary>
    public static void Fatal(string message) => throw new TesselException(message);
}
