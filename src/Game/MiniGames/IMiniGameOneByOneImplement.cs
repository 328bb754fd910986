namespace Coralby.Game.MiniGames;

/// <summary>A mini-game that takes turns with others.</summary>
public interface IMiniGameOneByOneImplement
{
    /// <summary>Whether the next mini-game may start.</summary>
    bool CheckFinishedForOneByOne();

    bool CheckEnableByLevel();

    bool CheckEnableByDisableTemporary();
}

/// <summary>The games that take turns, in their order. The numbers are saved.</summary>
public enum MiniGameOneByOneType
{
    None = 0, Puzzle = 1, Dice = 2, Bingo = 3,
}
