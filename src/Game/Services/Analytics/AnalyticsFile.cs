using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>
/// Replaces the external services: each event is written as a line of JSON to a file beside the saved games, and never leaves the machine.
/// A full file is renamed to <see cref="OlderFileName"/> and replaces the one before it.
/// </summary>
public sealed class AnalyticsFile : HostSingleton<AnalyticsFile>
{
    public const string Name = "events.jsonl", OlderFileName = "events.older.jsonl";

    static readonly JsonSerializerOptions plainOptions = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>Maximum size in bytes; 0 = no events are written.</summary>
    readonly long maxBytes = GameBuildSettings.MaxAnalyticsFileMegabytes * 1_000_000L;

    readonly StringBuilder pendingLines = new();
    Task writeTask = Task.CompletedTask;
    readonly Lock fileLock = new();
    string dataFolder = "";
    bool isWriteScheduled, hasWriteFailed;

    public void Write(string service, string name, IReadOnlyDictionary<string, object>? parameters = null)
    {
        if (maxBytes <= 0) return;
        var line = new Dictionary<string, object> { ["time"] = TimeUtil.GetUtcTimeStringISO8601(), ["service"] = service, ["event"] = name };
        if (parameters is { Count: > 0 }) line["parameters"] = parameters;
        lock (pendingLines)
        {
            pendingLines.Append(JsonSerializer.Serialize(line, plainOptions)).Append('\n');
            // A write that is scheduled but has not started yet includes this line.
            if (isWriteScheduled) return;
            isWriteScheduled = true;
            writeTask = writeTask.ContinueWith(_ => WritePendingLines(), TaskScheduler.Default);
        }
    }

    /// <summary>Waits until every event is in the file.</summary>
    public void Finish()
    {
        Task last;
        lock (pendingLines) last = writeTask;
        last.Wait();
        WritePendingLines();
    }

    protected override void Created()
    {
        dataFolder = World.Setup.DataFolder;
        World.Lifecycle.OnSave(Finish);
    }

    protected override void Destroyed() => Finish();

    void WritePendingLines()
    {
        lock (fileLock)
        {
            string text;
            lock (pendingLines)
            {
                text = pendingLines.ToString();
                pendingLines.Clear();
                isWriteScheduled = false;
            }
            if (text == "") return;
            try
            {
                var path = Path.Combine(dataFolder, Name);
                if (new FileInfo(path) is { Exists: true } full && full.Length + text.Length > maxBytes)
                    full.MoveTo(Path.Combine(dataFolder, OlderFileName), overwrite: true);
                File.AppendAllText(path, text);
                hasWriteFailed = false;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                if (!hasWriteFailed) World.Log.Warn($"Events can't be written to the file at present: {error.Message}");
                hasWriteFailed = true;
            }
        }
    }
}
