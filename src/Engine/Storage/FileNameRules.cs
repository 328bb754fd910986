namespace Coralby.Engine;

/// <summary>Names that become part of a file's path, and may come from a file that a player can edit.</summary>
public static class FileNameRules
{
    /// <summary>Letters, digits, "_" and "." only: never a path.</summary>
    public static bool IsSafeFileName(string name) =>
        name.Length > 0 && name[0] != '.' && name.All(static character => char.IsAsciiLetterOrDigit(character) || character is '_' or '.');

    /// <summary>A safe file name, or two of them with a "/" between: one folder at most.</summary>
    public static bool IsPictureName(string name)
    {
        var slash = name.IndexOf('/');
        return slash < 0 ? IsSafeFileName(name) : IsSafeFileName(name[..slash]) && IsSafeFileName(name[(slash + 1)..]);
    }
}
