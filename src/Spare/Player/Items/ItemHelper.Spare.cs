using Coralby.Game.Common;

namespace Coralby.Game.Player;

public static class StyledTextExtensions
{
    extension(ItemHelper)
    {
        /// <summary>Changes the text. Does nothing if bind is null.</summary>
        public static void SetStyledTextBindKey(StyledTextBind? bind, string key) => bind?.Show(key);
    }
}
