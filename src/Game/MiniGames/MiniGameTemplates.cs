using Coralby.Engine;

namespace Coralby.Game.MiniGames;

/// <summary>The templates of puzzle, dice, bingo and ocean pass.</summary>
public static class MiniGameTemplates
{
    public static void AddTo(Assets assets)
    {
    }
}
