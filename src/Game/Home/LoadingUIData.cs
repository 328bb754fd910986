namespace Coralby.Game.Home;

/// <summary>What the loading bar calls, in this order, once the game's logic stands.</summary>
public sealed record LoadingUIData
{
    public Action? AfterInitNecessary { get; init; }

    /// <summary>Goes on with the given action when the player has accepted the terms, or at once when there is nothing to accept.</summary>
    public Action<Action>? ShowTermsNotices { get; init; }

    /// <summary>Starts the second stage, which reports (done, of all); the last report is (100, 100).</summary>
    public Action<Action<int, int>>? ReadyStartGame { get; init; }
}
