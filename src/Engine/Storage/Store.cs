using System.Collections.Concurrent;
using System.Text;

namespace Coralby.Engine;

/// <summary>
/// One text for each key, in a file of that name. Whatever happens during a write, the last or the one before last version
/// can be read: beside the file lies its forerunner as .bak, and what turned out to be damaged is kept as .bad.
/// </summary>
public sealed class Store
{
    const string Journal = "journal";

    readonly World world;
    readonly string folder;
    readonly ConcurrentQueue<Action> answers = new();
    /// <summary>Damaged files that could not be put aside. They are not written over.</summary>
    readonly ConcurrentDictionary<string, bool> stuck = new();
    Task writing = Task.CompletedTask;

    internal Store(World world)
    {
        this.world = world;
        folder = world.Setup.DataFolder;
        FinishLastRun();
    }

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

    /// <summary>
    /// Writes texts that belong together: a later start finds all of them or none. Each key is answered for itself.
    /// </summary>
    /// <param name="encode">Gives the text to store; called on the worker thread.</param>
    public void WriteSoon(IReadOnlyDictionary<string, string> texts, Func<string, string> encode, Action<string, bool> answer)
    {
        foreach (var key in texts.Keys) PathOf(key);
        writing = writing.ContinueWith(_ =>
        {
            var problems = TryWriteAll(texts.ToDictionary(pair => pair.Key, pair => encode(pair.Value)));
            answers.Enqueue(() =>
            {
                foreach (var key in texts.Keys) answer(key, Tell(key, problems.GetValueOrDefault(key)));
            });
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
                // Beside a text that was emptied on purpose lies no forerunner.
                if (text == "" && !File.Exists(path + ".bak")) break;
                if (text != "" && (decode == null ? text : decode(text)) is { } decoded) return new(decoded);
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

    /// <summary>Puts a copy of a stored text beside it. Nothing stored is no mistake.</summary>
    public void Copy(string key, string copy)
    {
        Finish();
        if (!File.Exists(PathOf(key))) return;
        try { File.Copy(PathOf(key), PathOf(copy), overwrite: true); }
        catch (Exception error) { world.Log.Error($"{key} could not be copied", error); }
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
        if (TryPutAside(path) is not { } problem) return;
        stuck[path] = true;
        world.Log.Error($"{path} could not be put aside: {problem}");
    }

    static string? TryPutAside(string path)
    {
        try
        {
            File.Move(path, path + ".bad", overwrite: true);
            return null;
        }
        catch (Exception error)
        {
            return error.Message;
        }
    }

    /// <summary>Answers with the problem of each key that has one. The journal is there for a run that is killed meanwhile.</summary>
    Dictionary<string, string> TryWriteAll(IReadOnlyDictionary<string, string> texts)
    {
        var journal = Path.Combine(folder, Journal);
        if (texts.Count > 1 && TryWrite(journal, Json.Write(texts), keepLast: false) is { } trouble)
            return texts.Keys.ToDictionary(key => key, _ => trouble);
        var problems = new Dictionary<string, string>();
        foreach (var (key, text) in texts)
            if (TryWrite(PathOf(key), text) is { } problem) problems[key] = problem;
        if (texts.Count > 1) File.Delete(journal);
        return problems;
    }

    /// <summary>Writes again what a run that was killed had begun to write.</summary>
    void FinishLastRun()
    {
        var journal = Path.Combine(folder, Journal);
        if (!File.Exists(journal)) return;
        try
        {
            foreach (var (key, text) in Json.Read<Dictionary<string, string>>(File.ReadAllText(journal)) ?? [])
                if (!File.Exists(PathOf(key)) || File.ReadAllText(PathOf(key)) != text)
                    if (TryWrite(PathOf(key), text) is { } problem) throw new IOException(problem);
            File.Delete(journal);
        }
        catch (Exception error)
        {
            world.Log.Error("What the last run was saving at its end could not be finished. It stays as it was before.", error);
            TryPutAside(journal);
        }
    }

    string PathOf(string key) => SafeName.IsKey(key)
        ? Path.Combine(folder, key)
        : throw new ArgumentException($"\"{key}\" cannot be the name of a saved file.");

    /// <summary>Answers with the problem, if there was one.</summary>
    string? TryWrite(string path, string text, bool keepLast = true)
    {
        var next = path + ".tmp";
        try
        {
            if (stuck.ContainsKey(path))
            {
                if (File.Exists(path) && TryPutAside(path) is { } problem) return problem;
                stuck.TryRemove(path, out var _);
            }
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using (var file = new FileStream(next, FileMode.Create))
            {
                file.Write(Encoding.UTF8.GetBytes(text));
                file.Flush(flushToDisk: true);
            }
            if (keepLast && File.Exists(path)) File.Replace(next, path, path + ".bak");
            else File.Move(next, path, overwrite: true);
            if (text == "") File.Delete(path + ".bak");
            return null;
        }
        catch (Exception error)
        {
            return error.Message;
        }
    }
}
