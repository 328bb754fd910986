namespace Coralby.Game.MiniGames;

/// <summary>A game beside the deals that runs for a time, is fed by won deals and comes again.</summary>
public interface IMiniGameImplement
{
    /// <summary>The end by the player's own clock.</summary>
    DateTime GetActivityFinishLocalTime();

    bool StartNewMiniGameCycle();

    bool FinishCurMiniGameCycle();

    /// <summary>A deal is about to be played, whether the game runs or not.</summary>
    void OnLevelStart();

    /// <summary>A deal was won while the game runs.</summary>
    void OnLevelPass();
}
