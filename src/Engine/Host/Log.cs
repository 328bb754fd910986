namespace Coralby.Engine;

public enum LogLevel { Info, Warn, Error }

public sealed record LogEntry(LogLevel Level, string Text, Exception? Exception = null)
{
    public override string ToString() => Exception == null ? $"{Level}: {Text}" : $"{Level}: {Text}: {Exception}";
}

/// <summary>Passes errors, warnings and information on to the host, which decides where they are written.</summary>
public sealed class Log
{
    readonly HashSet<string> warnedTexts = [];

    public event Action<LogEntry>? Written;

    public void Info(string text) => Write(new(LogLevel.Info, text));

    public void Warn(string text) => Write(new(LogLevel.Warn, text));

    /// <summary>Logs an error. The text says what failed, with which key, and what the game did instead.</summary>
    public void Error(string text, Exception? exception = null) => Write(new(LogLevel.Error, text, exception));

    /// <summary>Logs a warning, unless the same text was logged before.</summary>
    public void WarnOnce(string text)
    {
        lock (warnedTexts)
            if (!warnedTexts.Add(text)) return;
        Warn(text);
    }

    void Write(LogEntry entry) => Written?.Invoke(entry);
}
