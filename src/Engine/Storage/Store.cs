using System.Collections.Concurrent;
using System.Text;

namespace Coralby.Engine;

/// <summary>
/// One text for each key, in a file of that name. Whatever happens during a write, the last or the one before last version
/// can be read: beside the file lies its forerunner as .bak, and what turned out to be damaged is kept as .bad.
/// </summary>
public sealed class Store(World world)
{
    readonly string folder = world.Setup.DataFolder;
    readonly ConcurrentQueue<Action> answers = new();
    Task writing = Task.CompletedTask;

    /// <summary>Writes at once. Answers false when it failed: the caller tries again later.</summary>
    public bool Write(string key, string text)
    {
        Finish();
        var path = PathOf(key);
        return Tell(key, TryWrite(path, text));
    }

    /// <summary>Writes on a worker thread, so that no frame waits for the disk. The answer comes in a later step or in <see cref="Finish"/>.</summary>
    public void WriteSoon(string key, string text, Action<bool> answer)
    {
        var path = PathOf(key);
        writing = writing.ContinueWith(_ =>
        {
            var problem = TryWrite(path, text);
            answers.Enqueue(() => answer(Tell(key, problem)));
            world.Post(Answer);
        }, TaskScheduler.Default);
    }

    /// <summary>Waits for what is still being written. Call it before asking what remains to be saved.</summary>
    public void Finish()
    {
        writing.Wait();
        Answer();
    }

    /// <param name="decode">Gives the text behind the stored one. Null or an exception means that it is damaged.</param>
    public Stored Read(string key, Func<string, string?>? decode = null)
    {
        Finish();
        var path = PathOf(key);
        var isDamaged = false;
        foreach (var version in (ReadOnlySpan<string>)[path, path + ".bak"])
        {
            if (!File.Exists(version)) continue;
            try
            {
                var text = File.ReadAllText(version);
                if (text == "") break;
                if ((decode == null ? text : decode(text)) is { } decoded) return new(decoded);
                world.Log.Error($"{Path.GetFileName(version)} is damaged. It is kept as .bad, and the version before it is used.");
            }
            catch (Exception error)
            {
                world.Log.Error($"{Path.GetFileName(version)} cannot be read. It is kept as .bad, and the version before it is used.", error);
            }
            isDamaged = true;
            Keep(version);
        }
        var older = world.Preferences.Get(key, "");
        try
        {
            if (older != "" && (decode == null ? older : decode(older)) is { } decoded) return new(decoded);
        }
        catch (Exception error)
        {
            world.Log.Error($"The older entry of {key} cannot be read", error);
            isDamaged = true;
        }
        return new("", isDamaged);
    }

    void Answer()
    {
        while (answers.TryDequeue(out var answer)) answer();
    }

    bool Tell(string key, string? problem)
    {
        if (problem != null) world.Log.Error($"{key} could not be saved and stays as it was: {problem}");
        return problem == null;
    }

    /// <summary>A damaged file is never overwritten by a fresh start.</summary>
    void Keep(string path)
    {
        try { File.Move(path, path + ".bad", overwrite: true); }
        catch (Exception error) { world.Log.Error($"{path} could not be put aside", error); }
    }

    string PathOf(string key) => SafeName.IsKey(key)
        ? Path.Combine(folder, key)
        : throw new ArgumentException($"\"{key}\" cannot be the name of a saved file.");

    /// <summary>Answers with the problem, if there was one.</summary>
    static string? TryWrite(string path, string text)
    {
        var next = path + ".tmp";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using (var file = new FileStream(next, FileMode.Create))
            {
                file.Write(Encoding.UTF8.GetBytes(text));
                file.Flush(flushToDisk: true);
            }
            if (File.Exists(path)) File.Replace(next, path, path + ".bak");
            else File.Move(next, path);
            return null;
        }
        catch (Exception error)
        {
            return error.Message;
        }
    }
}
