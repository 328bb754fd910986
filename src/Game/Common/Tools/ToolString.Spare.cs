namespace Coralby.Game.Common;

// The game doesn't use these members.
partial class ToolString
{
    public static int GetInt(string? str, int defaultValue) => ParseOrDefault(str, defaultValue);

    public static string GetUuid() => Guid.NewGuid().ToString();
}
