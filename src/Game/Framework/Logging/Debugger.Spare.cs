using Coralby.Engine;

namespace Coralby.Game.Framework;

// What the game itself doesn't call.
partial class Debugger
{
    public static void LogDWarningFormat(Node context, string format, params object?[] args) => LogDWarning(Compose(format, args), context);

    public static void SetLogEnable(string tag, bool isEnable) => SetLogEnable([tag], isEnable);
}
