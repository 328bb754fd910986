namespace Coralby.Game.Home;

/// <summary>The startup callbacks, in the order in which they run once the game's logic exists.</summary>
public sealed record LoadingUIData
{
    public Action? AfterInitNecessary { get; init; }

    /// <summary>Runs the given action once the player has accepted the terms, or at once if there is nothing to accept.</summary>
    public Action<Action>? ShowTermsNotices { get; init; }

    /// <summary>Starts the second stage of startup. Its callback receives the progress and the maximum, at the end (100, 100).</summary>
    public Action<Action<int, int>>? ReadyStartGame { get; init; }
}
