using System.Globalization;
using Coralby.Engine;

namespace Coralby.Game.Framework;

partial class Debugger
{
    public static void LogDWarningFormat(string format, params object?[] args) => LogDWarning(FormatMessage(format, args));
    public static void LogDWarningFormat(Node context, string format, params object?[] args) => LogDWarning(FormatMessage(format, args), context);

    public static void SetLogEnable(string tag, bool isEnable) => SetLogEnable([tag], isEnable);

    /// <summary>Formats a message. If the format doesn't fit the arguments, returns both as they are, so that the message isn't lost.</summary>
    internal static string FormatMessage(string format, object?[] args)
    {
        try { return args.Length == 0 ? format : string.Format(CultureInfo.InvariantCulture, format, args); }
        catch (FormatException) { return $"{format} ({string.Join(", ", args)})"; }
    }
}
