/*
 * Passes messages on to TesselLog if GameBuildSettings.IsDebug is set, and otherwise does nothing.
 * The test is made inside each method, so callers evaluate their arguments in either case;
 * formatting is left to TesselLog.
 */
using Coralby.Game.Config;

namespace Coralby.Game.Framework;

/// <summary>Reports wrong use of the framework's components. Only writes in a debug build.</summary>
static class Log
{
    public static void Info(object? message)
    {
        if (GameBuildSettings.IsDebug) TesselLog.Info(message);
    }

    public static void Info(string format, params object?[] args)
    {
        if (GameBuildSettings.IsDebug) TesselLog.Info(format, args);
    }

    public static void Warning(object? message)
    {
        if (GameBuildSettings.IsDebug) TesselLog.Warning(message);
    }

    public static void Warning(string format, params object?[] args)
    {
        if (GameBuildSettings.IsDebug) TesselLog.Warning(format, args);
    }

    public static void Error(object? message)
    {
        if (GameBuildSettings.IsDebug) TesselLog.Error(message);
    }

    public static void Error(string format, params object?[] args)
    {
        if (GameBuildSettings.IsDebug) TesselLog.Error(format, args);
    }

    /// <summary>
    /// In a debug build with DefaultLogHelper this throws a TesselException. In other builds it
    /// returns, so the code after a call must cope with going on.
    /// </summary>
    public static void Fatal(object? message)
    {
        if (GameBuildSettings.IsDebug) TesselLog.Fatal(message);
    }

    public static void Fatal(string format, params object?[] args)
    {
        if (GameBuildSettings.IsDebug) TesselLog.Fatal(format, args);
    }
}
