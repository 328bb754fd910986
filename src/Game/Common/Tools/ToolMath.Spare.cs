using Coralby.Engine;

namespace Coralby.Game.Common;

// The game doesn't use these members.
partial class ToolMath
{
    public static float GetRandom(float min, float max) => Random.Next(min, max);
}
