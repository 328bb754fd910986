/*
 * Writes tagged messages to the current world's log; the overloads for LogTag values and for the
 * default tag pass on to those that take a text tag. Information is filtered against a list of
 * enabled tags held in the world. Changing that list through SetLogEnable also writes it to
 * storage, which needs a world, unlike logging.
 */
using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>
/// The game's log. Information shows only while its tag or "all" is enabled; warnings and errors always show.
/// Without a world, as in tools, nothing is logged.
/// </summary>
public static partial class Debugger
{
    internal const string logTagDefault = "default", CONFIG_SAVE_FILE = "debug_config.txt";
    const int MaxLineLength = 1000;

    internal sealed class State
    {
        /// <summary>
        /// Starts empty, so no information shows until a tag is added.
        /// </summary>
        public List<string> logEnableTags = [];
    }

    static List<string> EnabledTags => World.Current.GetService<State>().logEnableTags;

    /// <param name="context">The node that the message is about.</param>
    public static void Log(string tag, object? message, Node? context = null)
    {
        if (!GetLogEnable(tag)) return;
        var text = message?.ToString() ?? "";
        if (text.Length <= MaxLineLength)
        {
            World.Current.Log.Info($"[{tag}]:{text}{GetPathSuffix(context)}");
            return;
        }
        // A long text becomes several entries, each with tag and path so that it can be read
        // alone: 2500 characters give 1000, 1000 and 500.
        for (var start = 0; start < text.Length; start += MaxLineLength)
            World.Current.Log.Info($"[{tag}]: {text.AsSpan(start, Math.Min(MaxLineLength, text.Length - start))}{GetPathSuffix(context)}");
    }

    public static void LogWarning(string tag, object? message, Node? context = null)
    {
        if (World.HasCurrent) World.Current.Log.Warn($"[{tag}]: {message}{GetPathSuffix(context)}");
    }

    public static void LogError(string tag, object? message, Node? context = null)
    {
        if (World.HasCurrent) World.Current.Log.Error($"[{tag}]: {message}{GetPathSuffix(context)}");
    }

    public static void Log(LogTag tag, object? message) => Log(GetTagName(tag), message);
    public static void LogWarning(LogTag tag, object? message) => LogWarning(GetTagName(tag), message);
    public static void LogError(LogTag tag, object? message) => LogError(GetTagName(tag), message);

    public static void LogD(object? message, Node? context = null) => Log(logTagDefault, message, context);
    public static void LogDWarning(object? message, Node? context = null) => LogWarning(logTagDefault, message, context);
    public static void LogDError(object? message, Node? context = null) => LogError(logTagDefault, message, context);

    /// <summary>
    /// HasCurrent is tested first because EnabledTags needs a world. Case counts in the comparison:
    /// the text tag "Ads" isn't enabled by LogTag.Ads, whose text is "ads".
    /// </summary>
    public static bool GetLogEnable(string tag) => World.HasCurrent && (EnabledTags.Contains(GetTagName(LogTag.All)) || EnabledTags.Contains(tag));

    public static void SetLogEnable(LogTag tag, bool isEnable) => SetLogEnable([GetTagName(tag)], isEnable);

    public static void SetLogEnable(string[] tags, bool isEnable)
    {
        foreach (var tag in tags)
        {
            if (!isEnable) EnabledTags.Remove(tag);
            else if (!EnabledTags.Contains(tag)) EnabledTags.Add(tag);
        }
        WriteDebugConfig();
    }

    /// <summary>
    /// Replaces the stored list with the whole current one and ignores the outcome. Commas separate
    /// the tags, so a tag that contains one would look like two.
    /// </summary>
    public static void WriteDebugConfig() =>
        World.Current.Storage.WriteInBackground(CONFIG_SAVE_FILE, string.Join(',', EnabledTags), static _ => { });

    static string GetTagName(LogTag tag) => tag.ToString().ToLowerInvariant();

    static string GetPathSuffix(Node? context) => context == null ? "" : $" ({context.Path})";
}
