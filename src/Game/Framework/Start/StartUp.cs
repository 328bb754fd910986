namespace Coralby.Game.Framework;

/// <summary>What the start waits for: begun once, then asked each frame. A player reads its name when it doesn't come.</summary>
public sealed record StartNeed(string Name, Action Begin, Func<bool> IsReady);

/// <summary>What the game's parts add to its start. It is filled before the game starts.</summary>
public sealed class StartUp
{
    public List<StartNeed> Needs { get; } = [];

    /// <summary>Shows the screens and owns the game's logic. Without one there is nothing to start.</summary>
    public IStartPresenter? Presenter { get; set; }

    public StartUp Need(string name, Action begin, Func<bool> isReady)
    {
        Needs.Add(new(name, begin, isReady));
        return this;
    }

    public bool IsReady => Presenter != null && Needs.TrueForAll(need => need.IsReady());

    public IEnumerable<string> Missing => Needs.Where(need => !need.IsReady()).Select(need => need.Name).Concat(Presenter == null ? ["screens"] : []);
}

/// <summary>The presenter as the start and the scenes know it.</summary>
public interface IStartPresenter
{
    /// <summary>Whether the player sees a window of the game. Until then the start must go on by itself.</summary>
    bool HasScreen { get; }

    /// <summary>Whether the game's logic has still to be made.</summary>
    bool IsControllerNull();

    /// <summary>Makes the game's logic and runs its first stage.</summary>
    void CreateController();

    void CleanLevelCompleteRandomAdsIds();

    /// <summary>LOADING broadcasts "progress_loading" with the second stage's callbacks; MAIN shows home or the first deal.</summary>
    void FinishEnterScene(KvSceneType sceneType);

    /// <summary>Changes to that scene.</summary>
    void EnterScene(KvSceneType sceneType);
}
