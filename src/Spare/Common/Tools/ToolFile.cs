using System.Text;
using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Common;

/// <summary>
/// Reads and writes files in the player's data folder; throws for paths outside of it. Saved data is handled by the save manager.
/// Files that ship with the game are found by name, in any folder.
/// </summary>
public static class ToolFile
{
    /// <summary>Returns the contents of a text file that ships with the game; null if there is no such file.</summary>
    public static string? loadText(string filePathFromResource)
    {
        if (FindShippedFile(filePathFromResource) is { } file) return File.ReadAllText(file);
        World.Current.Log.Error("error in loadText file: " + filePathFromResource);
        return null;
    }

    public static SKTypeface? loadFont(string filePathFromResource)
    {
        if (FindShippedFile(filePathFromResource, "fonts") is { } file) return SKTypeface.FromFile(file);
        World.Current.Log.Error("error in loadFont file: " + filePathFromResource);
        return null;
    }

    public static string ReadAppFile(string path) => FindShippedFile(path) is { } file ? File.ReadAllText(file) : "";

    /// <param name="encoding">UTF-8 unless given.</param>
    public static string ReadTextFromResources(string fullPath, Encoding? encoding = null)
    {
        if (FindShippedFile(fullPath) is not { } file)
        {
            World.Current.Log.Warn($"[fio]:ReadTextFromResources: {fullPath} not exist.");
            return "";
        }
        try { return (encoding ?? Encoding.UTF8).GetString(File.ReadAllBytes(file)); }
        catch (DecoderFallbackException)
        {
            World.Current.Log.Warn($"[fio]:ReadTextFromResources: {fullPath} encoding error.");
            return "";
        }
    }

    public static List<List<string>> ReadCsvFromResources(string path, int beginIndex = 1) => ToolString.GetCsvData(ReadAppFile(path), beginIndex);

    static string RootFolder => Path.TrimEndingDirectorySeparator(Path.GetFullPath(World.Current.Setup.DataFolder));

    /// <summary>Returns the text of a file. A missing file is created empty.</summary>
    public static string ReadText(string path) => File.ReadAllText(CreateFileIfMissing(path));

    /// <inheritdoc cref="ReadText"/>
    public static string[] ReadTextAllLine(string path) => File.ReadAllLines(CreateFileIfMissing(path));

    public static byte[] ReadFile(string path) => File.Exists(GetWritablePath(path)) ? File.ReadAllBytes(GetFullPath(path)) : [];

    public static List<List<string>> ReadCsvFromFile(string path) => ToolString.GetCsvData(ReadText(path));

    public static void WriteText(string path, string value, bool append = false)
    {
        if (append) File.AppendAllText(GetWritablePath(path), value);
        else File.WriteAllText(GetWritablePath(path), value);
    }

    public static void WriteTextAllLine(string path, IEnumerable<string> value, bool append = false) =>
        WriteText(path, string.Concat(value.Select(static line => line + "\n")), append);

    public static void WriteFile(string path, byte[] data) => File.WriteAllBytes(GetWritablePath(path), data);

    /// <summary>Moves a file. A file that it replaces is kept in the data folder, with ".bak" after its name.</summary>
    public static void MoveFile(string sourcePath, string targetPath) => ReplaceFile(sourcePath, targetPath, Path.GetFileName(targetPath) + ".bak");

    public static void ReplaceFile(string sourcePath, string targetPath, string backupFile)
    {
        if (File.Exists(GetFullPath(sourcePath))) File.Replace(GetFullPath(sourcePath), CreateFileIfMissing(targetPath), GetWritablePath(backupFile));
    }

    /// <summary>Copies a folder. If a file can't be copied, returns false and keeps the copies made so far.</summary>
    public static bool CopyDirectory(string SourcePath, string DestinationPath, bool overwriteexisting)
    {
        var (from, to) = (GetFullPath(SourcePath), GetFullPath(DestinationPath));
        if (!Directory.Exists(from)) return true;
        try
        {
            foreach (var folder in Directory.GetDirectories(from, "*", SearchOption.AllDirectories))
                Directory.CreateDirectory(Path.Combine(to, Path.GetRelativePath(from, folder)));
            foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
            {
                var copy = GetWritablePath(Path.Combine(to, Path.GetRelativePath(from, file)));
                if (overwriteexisting || !File.Exists(copy)) File.Copy(file, copy, overwrite: true);
            }
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    public static void DeleteFile(string path)
    {
        if (File.Exists(GetFullPath(path))) File.Delete(GetFullPath(path));
    }

    public static void DeleteDirectory(string path)
    {
        if (Directory.Exists(GetFullPath(path))) Directory.Delete(GetFullPath(path), recursive: true);
    }

    /// <summary>Deletes everything in a folder, but not the folder itself.</summary>
    public static void DeleteAllFileName(string path)
    {
        if (!Directory.Exists(GetFullPath(path))) return;
        DeleteDirectory(path);
        TryCreateDirectory(path);
    }

    public static void TryCreateDirectory(string path) => Directory.CreateDirectory(GetFullPath(path));

    public static string CombinePath(string dirName, string fileName) => $"{dirName.TrimEnd('/', '\\')}/{fileName.TrimStart('/', '\\')}";

    static string GetFullPath(string path)
    {
        var full = Path.GetFullPath(path.Replace('\\', '/'), RootFolder);
        return full.StartsWith(RootFolder + Path.DirectorySeparatorChar, StringComparison.Ordinal) ? full
            : throw new UnauthorizedAccessException($"{path} does not lie in the data folder.");
    }

    static string? FindShippedFile(string path, string folder = "content")
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        return FileNameRules.IsSafeFileName(name)
            ? Directory.EnumerateFiles(Path.Combine(AppContext.BaseDirectory, folder), name + ".*", SearchOption.AllDirectories).FirstOrDefault() : null;
    }

    /// <summary>Returns the full path of a file. Creates the file if it is missing.</summary>
    static string CreateFileIfMissing(string path)
    {
        File.AppendAllText(GetWritablePath(path), "");
        return GetFullPath(path);
    }

    /// <summary>Returns the full path of a file. Creates its folder if that is missing.</summary>
    static string GetWritablePath(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(GetFullPath(path))!);
        return GetFullPath(path);
    }
}
