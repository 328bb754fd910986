namespace Coralby.Game.MiniGames;

/// <summary>The pig as its window finds it, and what can be done with it.</summary>
public sealed class MiniGamePigUIData
{
    /// <summary>Opened by itself: to show what has come, or that it is full.</summary>
    public bool isAuto;

    /// <inheritdoc cref="isAuto"/>
    public bool isMax;

    /// <summary>What it holds, without what has just been won.</summary>
    public int coin;
    public int coinCache;

    /// <summary>What it begins with, and what it can hold.</summary>
    public int minCoins;

    /// <inheritdoc cref="minCoins"/>
    public required int maxCoins;
    public required DateTime finishTime;

    /// <summary>The new coins are in the pig.</summary>
    public required Action cleanCoinCache;

    /// <summary>Breaks the pig.</summary>
    public required Action breakAction;

    /// <summary>Leads to a deal, whose win feeds it.</summary>
    public required Action playAction;
}
