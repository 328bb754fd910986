namespace Coralby.Game.Framework;

/// <summary>Something that the start waits for. Begin runs once, IsReady in each frame. If it is never ready, the player is shown the name.</summary>
public sealed record StartRequirement(string Name, Action Begin, Func<bool> IsReady);

/// <summary>What the start waits for, and the presenter that shows the game afterwards. Filled in before the game starts.</summary>
public sealed class StartUp
{
    public List<StartRequirement> Requirements { get; } = [];

    /// <summary>Shows the screens and owns the game's logic. Without one there is nothing to start.</summary>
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

/// <summary>The members of the presenter that the start and the scenes use.</summary>
public interface IGamePresenter
{
    /// <summary>Whether a window of the game is open. Until then, a start that makes no progress for some seconds is reported to the player.</summary>
    bool HasOpenWindow { get; }

    /// <summary>Whether the game's logic hasn't been created yet.</summary>
    bool IsControllerNull();

    /// <summary>Makes the game's logic and runs its first stage.</summary>
    void CreateGameCtrl();

    void CleanLevelCompleteRandomAdsIds();

    /// <summary>LOADING broadcasts "progress_loading" with the second stage's callbacks; MAIN shows home or the first deal.</summary>
    void FinishEnterScene(KvSceneType sceneType);

    /// <summary>Changes to that scene.</summary>
    void EnterScene(KvSceneType sceneType);
}
