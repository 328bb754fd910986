using Coralby.Game.Common;

namespace Coralby.Game.Player;

public static class StyledTextExtensions
{
    extension(ItemHelper)
    {
        /// <summary>Shows another text, if there is a component for it.</summary>
        public static void SetStyledTextBindKey(StyledTextBind? bind, string key) => bind?.Show(key);
    }
}
