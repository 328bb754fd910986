/*
 * Pauses and resumes this tank alone, by calling its event handler without a broadcast.
 */
using Coralby.Game.Framework;

namespace Coralby.Game.Aquarium;

partial class AquariumUI
{
    /// <summary>
    /// Leaves out fish that are still falling or resting.
    /// </summary>
    public int TotalSwimmingFishesCount => activeSwimmers.Count;

    /// <summary>
    /// Like Pause, also clears isGameLoading.
    /// </summary>
    public void Play() => HandleEvent(new(MessageEventName.AQUARIUM_SCENE_STATE_CHANGED, false));

    public void Pause() => HandleEvent(new(MessageEventName.AQUARIUM_SCENE_STATE_CHANGED, true));
}
