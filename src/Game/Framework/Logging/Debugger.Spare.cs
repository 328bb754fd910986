using System.Globalization;
using Coralby.Engine;

namespace Coralby.Game.Framework;

// What the game itself doesn't call.
partial class Debugger
{
    public static void LogDWarningFormat(string format, params object?[] args) => LogDWarning(Compose(format, args));
    public static void LogDWarningFormat(Node context, string format, params object?[] args) => LogDWarning(Compose(format, args), context);

    public static void SetLogEnable(string tag, bool isEnable) => SetLogEnable([tag], isEnable);

    /// <summary>A format that does not fit its arguments must not end what was going to be logged.</summary>
    internal static string Compose(string format, object?[] args)
    {
        try { return args.Length == 0 ? format : string.Format(CultureInfo.InvariantCulture, format, args); }
        catch (FormatException) { return $"{format} ({string.Join(", ", args)})"; }
    }
}
