using Coralby.Engine;

namespace Coralby.Game.Common;

// Members that only previews or planned features need.
partial class ToolMath
{
    public static float GetRandom(float min, float max) => Random.Next(min, max);
}
