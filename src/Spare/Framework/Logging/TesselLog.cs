/*
 * Sends each message to one replaceable helper, kept in a service of the current world.
 * BaseComponent.Init sets the helper and TesselEntry.Shutdown removes it, so messages outside that
 * span are dropped. The public methods only choose a level; the two Write methods do the rest.
 */
using System.Diagnostics;
using Coralby.Engine;

namespace Coralby.Game.Framework;

public enum TesselLogLevel : byte { Debug, Info, Warning, Error, Fatal }

/// <summary>The framework's own log. The log helper writes the messages; without one, they are dropped.</summary>
public static class TesselLog
{
    public interface ILogHelper
    {
        void Log(TesselLogLevel level, object? message);
    }

    sealed class State
    {
        public ILogHelper? s_LogHelper;
    }

    public static void SetLogHelper(ILogHelper? logHelper) => World.Current.GetService<State>().s_LogHelper = logHelper;

    /// <summary>
    /// Calls are left out, along with the evaluation of their arguments, where the calling code is
    /// compiled without DEBUG.
    /// </summary>
    [Conditional("DEBUG")]
    public static void Debug(object? message) => Write(TesselLogLevel.Debug, message);

    [Conditional("DEBUG")]
    public static void Debug(string format, params object?[] args) => Write(TesselLogLevel.Debug, format, args);

    public static void Info(object? message) => Write(TesselLogLevel.Info, message);
    /// <summary>
    /// A lone string selects this overload, not the one for objects. Text.Format returns it
    /// unchanged when there are no arguments, so braces in it do no harm.
    /// </summary>
    public static void Info(string format, params object?[] args) => Write(TesselLogLevel.Info, format, args);

    public static void Warning(object? message) => Write(TesselLogLevel.Warning, message);
    public static void Warning(string format, params object?[] args) => Write(TesselLogLevel.Warning, format, args);

    public static void Error(object? message) => Write(TesselLogLevel.Error, message);
    public static void Error(string format, params object?[] args) => Write(TesselLogLevel.Error, format, args);

    public static void Fatal(object? message) => Write(TesselLogLevel.Fatal, message);
    public static void Fatal(string format, params object?[] args) => Write(TesselLogLevel.Fatal, format, args);

    static void Write(TesselLogLevel level, object? message) => World.Current.GetService<State>().s_LogHelper?.Log(level, message);

    static void Write(TesselLogLevel level, string format, object?[] args)
    {
        // Formats only if there is a helper, so a dropped message costs no formatting and a
        // malformed format string can't throw.
        if (World.Current.GetService<State>().s_LogHelper is { } helper) helper.Log(level, Utility.Text.Format(format, args));
    }
}
