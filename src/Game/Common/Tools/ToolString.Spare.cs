namespace Coralby.Game.Common;

// Members that only previews or planned features need.
partial class ToolString
{
    public static int GetInt(string? str, int defaultValue) => ParseOrDefault(str, defaultValue);

    public static string GetUuid() => Guid.NewGuid().ToString();
}
