namespace Coralby.Engine;

/// <summary>Rules for names that become part of a file's path. They may come from a file that a player can edit.</summary>
public static class FileNameRules
{
    /// <summary>Whether a name has only letters, digits, "_" and ".", and doesn't begin with ".", so that it is never a path.</summary>
    public static bool IsSafeFileName(string name) =>
        name.Length > 0 && name[0] != '.' && name.All(static character => char.IsAsciiLetterOrDigit(character) || character is '_' or '.');

    /// <summary>Whether a name is a safe file name, or a folder and a file with safe names: "folder/file".</summary>
    public static bool IsPictureName(string name)
    {
        var slash = name.IndexOf('/');
        return slash < 0 ? IsSafeFileName(name) : IsSafeFileName(name[..slash]) && IsSafeFileName(name[(slash + 1)..]);
    }
}
