using Coralby.Engine;

namespace Coralby.Game.Events;

/// <summary>The templates of the week, the cup and the hunt.</summary>
public static class EventTemplates
{
    public static void AddTo(Assets assets)
    {
        assets.Add(nameof(WeeklyChallengeUI), WeeklyChallengeUI.Build);
        assets.Add(nameof(WeeklyChallengeDetailsUI), WeeklyChallengeDetailsUI.Build);
    }
}
