using Coralby.Engine;

namespace Coralby.Game.Common;

// Unused by the game itself.
partial class ToolMath
{
    public static float GetRandom(float min, float max) => Random.Next(min, max);
}
