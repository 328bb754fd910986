/*
 * Adds static methods to Debugger that take a format string and arguments, and restores its
 * enabled log tags. Each format method builds the text with Debugger.FormatMessage and hands it to
 * the matching plain method. Init should run before the first message that depends on a tag,
 * because it loads the stored tags into Debugger's state.
 */
using Coralby.Engine;

namespace Coralby.Game.Framework;

public static class DebuggerExtensions
{
    extension(Debugger)
    {
        // The text is built before Debugger.Log is called, so formatting costs time whatever
        // becomes of the message.
        public static void LogFormat(string tag, string format, params object?[] args) => Debugger.Log(tag, Debugger.FormatMessage(format, args));
        public static void LogWarningFormat(string tag, string format, params object?[] args) =>
            Debugger.LogWarning(tag, Debugger.FormatMessage(format, args));
        public static void LogErrorFormat(string tag, string format, params object?[] args) =>
            Debugger.LogError(tag, Debugger.FormatMessage(format, args));

        // The type of the second argument selects between these overloads and those above. A node
        // that should appear in the text must therefore come after the format string.
        public static void LogFormat(string tag, Node context, string format, params object?[] args) =>
            Debugger.Log(tag, Debugger.FormatMessage(format, args), context);
        public static void LogWarningFormat(string tag, Node context, string format, params object?[] args) =>
            Debugger.LogWarning(tag, Debugger.FormatMessage(format, args), context);
        public static void LogErrorFormat(string tag, Node context, string format, params object?[] args) =>
            Debugger.LogError(tag, Debugger.FormatMessage(format, args), context);

        // The same three levels for a LogTag value in place of a string tag.
        public static void LogFormat(LogTag tag, string format, params object?[] args) => Debugger.Log(tag, Debugger.FormatMessage(format, args));
        public static void LogWarningFormat(LogTag tag, string format, params object?[] args) =>
            Debugger.LogWarning(tag, Debugger.FormatMessage(format, args));
        public static void LogErrorFormat(LogTag tag, string format, params object?[] args) =>
            Debugger.LogError(tag, Debugger.FormatMessage(format, args));

        // These take no tag and have no warning level.
        public static void LogDFormat(string format, params object?[] args) => Debugger.LogD(Debugger.FormatMessage(format, args));
        public static void LogDErrorFormat(string format, params object?[] args) => Debugger.LogDError(Debugger.FormatMessage(format, args));

        public static void LogDFormat(Node context, string format, params object?[] args) =>
            Debugger.LogD(Debugger.FormatMessage(format, args), context);
        public static void LogDErrorFormat(Node context, string format, params object?[] args) =>
            Debugger.LogDError(Debugger.FormatMessage(format, args), context);

        /// <summary>Restores the log tags that were enabled in an earlier run. Without this call, none is enabled.</summary>
        public static void Init() => ReadDebugConfig();

        // Replaces the enabled tags as a whole. If no file was ever stored, the current ones stay
        // as they are.
        public static void ReadDebugConfig()
        {
            // The test below also asks the file system, so that a file which exists but is read as
            // missing still counts as a stored choice. The text "A,,B" gives the tags A and B, as
            // empty entries are dropped; spaces around a tag would be kept.
            var stored = World.Current.Storage.Read(Debugger.CONFIG_SAVE_FILE);
            // An empty file means that no tag was enabled.
            if (!stored.IsMissing || File.Exists(Path.Combine(GetInternalStoragePath(), Debugger.CONFIG_SAVE_FILE)))
                World.Current.GetService<Debugger.State>().logEnableTags = [.. stored.Text.Split(',', StringSplitOptions.RemoveEmptyEntries)];
        }

        /// <summary>Returns the folder of the file that stores the enabled log tags.</summary>
        public static string GetInternalStoragePath() => World.Current.Setup.DataFolder;
    }
}
