using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>
/// Takes the place of the outside services: what they would be told is one line of JSON in a file beside the saves, and never leaves the machine.
/// A full file becomes the older one, and that one goes.
/// </summary>
public sealed class EventFile : HostSingleton<EventFile>
{
    public const string Name = "events.jsonl", OlderName = "events.older.jsonl";

    static readonly JsonSerializerOptions plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>Bytes; 0 writes none.</summary>
    readonly long longestFile = GameBuildSettings.EventFileMegabytes * 1_000_000L;

    readonly StringBuilder waiting = new();
    Task writing = Task.CompletedTask;
    readonly Lock file = new();
    string folder = "";
    bool isComing, hasFailed;

    public void Write(string service, string name, IReadOnlyDictionary<string, object>? parameters = null)
    {
        if (longestFile <= 0) return;
        var line = new Dictionary<string, object> { ["time"] = TimeUtil.GetUtcTimeStringISO8601(), ["service"] = service, ["event"] = name };
        if (parameters is { Count: > 0 }) line["parameters"] = parameters;
        lock (waiting)
        {
            waiting.Append(JsonSerializer.Serialize(line, plain)).Append('\n');
            // A writing that has not begun yet takes this line along.
            if (isComing) return;
            isComing = true;
            writing = writing.ContinueWith(_ => WriteWaiting(), TaskScheduler.Default);
        }
    }

    /// <summary>Waits until every event is in the file.</summary>
    public void Finish()
    {
        Task last;
        lock (waiting) last = writing;
        last.Wait();
        WriteWaiting();
    }

    protected override void Created()
    {
        folder = World.Setup.DataFolder;
        World.Notices.OnSave(Finish);
    }

    protected override void Destroyed() => Finish();

    void WriteWaiting()
    {
        lock (file)
        {
            string text;
            lock (waiting)
            {
                text = waiting.ToString();
                waiting.Clear();
                isComing = false;
            }
            if (text == "") return;
            try
            {
                var path = Path.Combine(folder, Name);
                if (new FileInfo(path) is { Exists: true } full && full.Length + text.Length > longestFile)
                    full.MoveTo(Path.Combine(folder, OlderName), overwrite: true);
                File.AppendAllText(path, text);
                hasFailed = false;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                if (!hasFailed) World.Log.Warn($"Events are not written down for now: {error.Message}");
                hasFailed = true;
            }
        }
    }
}
