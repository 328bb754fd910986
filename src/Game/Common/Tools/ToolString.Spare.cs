/*
 * Reads an int through ParseOrDefault, and makes new unique ids as text.
 */
namespace Coralby.Game.Common;

partial class ToolString
{
    public static int GetInt(string? str, int defaultValue) => ParseOrDefault(str, defaultValue);

    public static string GetUuid() => Guid.NewGuid().ToString();
}
