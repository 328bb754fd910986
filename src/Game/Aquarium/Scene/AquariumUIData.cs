using Coralby.Game.Config;

namespace Coralby.Game.Aquarium;

/// <summary>What a tank asks of the game, and what it tells.</summary>
public sealed class AquariumUIData
{
    public int aquariumID;
    public Func<int, FishConfig?> getFishConfig = static _ => null;

    /// <summary>The fish placed in a tank.</summary>
    public Func<int, List<int>> getAllOwnedFishes = static _ => [];

    /// <summary>Tank and fish: whether one was got and has not fallen in yet.</summary>
    public Func<int, int, bool> getIsCachedFish = static (_, _) => true;

    /// <summary>Tank and decoration: whether it stands there.</summary>
    public Func<int, int, bool> getIsDecoUnlocked = static (_, _) => false;

    /// <summary>Tank and decoration: whether it waits to appear there.</summary>
    public Func<int, int, bool> getIsCahedDeco = static (_, _) => false;

    public Action<int> onDecoretionsAppeared = static _ => { };

    /// <summary>Whether a lesson follows on a new fish: until it is there nothing else can be touched.</summary>
    public Func<bool> isLessonNext = static () => false;

    /// <summary>A fish that was bought or won has arrived.</summary>
    public Action<FishBehaviour> onDropOver = static _ => { };
}
