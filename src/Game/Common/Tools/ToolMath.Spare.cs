using Coralby.Engine;

namespace Coralby.Game.Common;

// What the game itself doesn't call.
partial class ToolMath
{
    public static float GetRandom(float min, float max) => Chance.Next(min, max);
}
