namespace Coralby.Game.Framework;

/// <summary>
/// A task to finish before the game starts. Begin runs once, IsReady every frame. If the task never finishes, the player is shown its name.
/// </summary>
public sealed record StartRequirement(string Name, Action Begin, Func<bool> IsReady);

/// <summary>Start-up requirements, and the presenter that shows the game once they are met. Filled in before the game starts.</summary>
public sealed class StartUp
{
    public List<StartRequirement> Requirements { get; } = [];

    /// <summary>Shows the screens and owns the game's logic. The game can't start while this is null.</summary>
    public IGamePresenter? Presenter { get; set; }

    public StartUp AddRequirement(string name, Action begin, Func<bool> isReady)
    {
        Requirements.Add(new(name, begin, isReady));
        return this;
    }

    public bool IsReady => Presenter != null && Requirements.TrueForAll(requirement => requirement.IsReady());

    public IEnumerable<string> UnmetRequirements =>
        Requirements.Where(requirement => !requirement.IsReady()).Select(requirement => requirement.Name).Concat(Presenter == null ? ["screens"] : []);
}

/// <summary>The members of the presenter that start-up and scene changes use.</summary>
public interface IGamePresenter
{
    /// <summary>Whether a window of the game is open. Until then, the player is told if the start gets stuck.</summary>
    bool HasOpenWindow { get; }

    /// <summary>Whether the game's logic hasn't been created yet.</summary>
    bool IsControllerNull();

    /// <summary>Creates the game's logic and runs the first stage of loading.</summary>
    void CreateGameCtrl();

    void CleanLevelCompleteRandomAdsIds();

    /// <summary>
    /// Completes a scene change. For LOADING, starts the second stage of loading. For MAIN, shows the home screen or a new player's first deal.
    /// </summary>
    void FinishEnterScene(KvSceneType sceneType);

    void EnterScene(KvSceneType sceneType);
}
