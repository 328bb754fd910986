namespace Coralby.Game.Common;

// Unused by the game itself.
partial class ToolString
{
    public static int GetInt(string? str, int defaultValue) => Get(str, defaultValue);

    public static string GetUuid() => Guid.NewGuid().ToString();
}
