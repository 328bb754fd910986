namespace Coralby.Game.Common;

// What the game itself doesn't call.
partial class ToolString
{
    public static int GetInt(string? str, int defult) => Get(str, defult);

    public static string GetUuid() => Guid.NewGuid().ToString();
}
