using Coralby.Engine;

namespace Coralby.Game.MiniGames;

/// <summary>The templates of save the fish, piggy bank, fish clash, endless treasure and lucky wheel.</summary>
public static class BoardTemplates
{
    public static void AddTo(Assets assets)
    {
    }
}
