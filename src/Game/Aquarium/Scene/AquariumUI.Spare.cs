namespace Coralby.Game.Aquarium;

// What the game itself doesn't call.
partial class AquariumUI
{
    public int TotalSwimmingFishesCount => swimming.Count;
}
