using System.Globalization;

namespace Coralby.Game.Framework;

/// <summary>Helpers for versions such as "1.10.2".</summary>
public static class ToolApplication
{
    /// <summary>Returns 1 if the first version is newer, -1 if it is older, 0 if both are the same.</summary>
    public static int CompareVersion(string? curVersion, string? baseVersion)
    {
        if (string.IsNullOrEmpty(curVersion) || string.IsNullOrEmpty(baseVersion))
        {
            Debugger.LogDError("One of the two versions to compare is empty.");
            return -1;
        }
        int i = 0, j = 0;
        while (true)
        {
            (var current, i) = GetVersionSubCode(curVersion, i);
            (var other, j) = GetVersionSubCode(baseVersion, j);
            if (current != other) return current < other ? -1 : 1;
            i++;
            j++;
            if (i >= curVersion.Length) return j >= baseVersion.Length ? 0 : -1;
            if (j >= baseVersion.Length) return 1;
        }
    }

    /// <summary>Returns the number that begins at an index, and the index of its end. Text that isn't a number counts as 0.</summary>
    public static (int Code, int End) GetVersionSubCode(string strVersion, int index)
    {
        var end = strVersion.IndexOf('.', index);
        if (end < 0) end = strVersion.Length;
        return (int.TryParse(strVersion.AsSpan(index, end - index), NumberStyles.None, CultureInfo.InvariantCulture, out var code) ? code : 0, end);
    }

    /// <param name="versionRange">"100,200;300,0": from 100 to 200, or from 300 on.</param>
    public static bool IsVersionInRange(int versionCode, string versionRange)
    {
        foreach (var piece in versionRange.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            var values = piece.Split(',', StringSplitOptions.RemoveEmptyEntries);
            if (values.Length != 2)
            {
                Debugger.LogDError("error here, fix it now");
                continue;
            }
            int.TryParse(values[0], CultureInfo.InvariantCulture, out var min);
            int.TryParse(values[1], CultureInfo.InvariantCulture, out var max);
            if (versionCode >= min && (max <= 0 || versionCode <= max)) return true;
        }
        return false;
    }

    /// <summary>Returns the major version of the operating system.</summary>
    public static string GetDeviceOSVerionAsString() => Environment.OSVersion.Version.Major.ToString(CultureInfo.InvariantCulture);

    /// <summary>Whether the player started with a newer version of the rules. Always false.</summary>
    public static bool IsNewerVersionByInstall(int installVersion) => false;

    /// <summary>Whether the system has its own rating dialog. No desktop has one.</summary>
    public static bool CheckReviewInApp() => false;
}
