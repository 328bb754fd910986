using Coralby.Game.Common;

namespace Coralby.Game.Player;

public static class SpareItemHelper
{
    extension(ItemHelper)
    {
        /// <summary>Has a text speak of something else, where there is one.</summary>
        public static void SetStyledTextBindKey(StyledTextBind? bind, string key) => bind?.Show(key);
    }
}
