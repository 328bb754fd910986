namespace Coralby.Game.MiniGames;

/// <summary>The data of the piggy bank's window: the state of the pig, and callbacks for what can be done with it.</summary>
public sealed class MiniGamePigUIData
{
    /// <summary>Whether the window opens by itself, to show new coins or that the pig is full.</summary>
    public bool isAuto;

    /// <summary>Only if <see cref="isAuto"/> is set: whether the window opens because the pig is full.</summary>
    public bool isMax;

    /// <summary>The coins in the pig, without those that were just won (<see cref="coinCache"/>).</summary>
    public int coin;
    public int coinCache;

    /// <summary>The coins of a new pig, and the most that it can hold.</summary>
    public int startingCoins;

    /// <inheritdoc cref="startingCoins"/>
    public required int maxCoins;
    public required DateTime finishTime;

    /// <summary>Moves the newly won coins into the pig.</summary>
    public required Action creditNewCoins;

    public required Action breakPigAction;

    /// <summary>Starts a deal, which feeds the pig if it is won.</summary>
    public required Action playAction;
}
