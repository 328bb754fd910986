using Coralby.Game.Config;

namespace Coralby.Game.Aquarium;

/// <summary>Callbacks through which a tank reads the game's data and reports what has happened in it.</summary>
public sealed class AquariumUIData
{
    public int aquariumID;
    public Func<int, FishConfig?> getFishConfig = static _ => null;

    /// <summary>Returns the ids of the fish placed in a tank.</summary>
    public Func<int, List<int>> getAllOwnedFishes = static _ => [];

    /// <summary>Whether a decoration stands in a tank. Takes the ids of the tank and the decoration.</summary>
    public Func<int, int, bool> getIsDecoUnlocked = static (_, _) => false;

    /// <summary>Whether a decoration waits to appear in a tank. Takes the ids of the tank and the decoration.</summary>
    public Func<int, int, bool> getIsCahedDeco = static (_, _) => false;

    public Action<int> onDecoretionsAppeared = static _ => { };

    /// <summary>Whether a lesson starts once a new fish has arrived. If so, touches are locked while the fish is falling.</summary>
    public Func<bool> isLessonNext = static () => false;

    /// <summary>Called when a fish that was bought or won has arrived.</summary>
    public Action<FishBehaviour> onDropOver = static _ => { };
}
