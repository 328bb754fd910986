/*
 * Draws a float from the current world's generator, which the other random helpers share.
 */
using Coralby.Engine;

namespace Coralby.Game.Common;

partial class ToolMath
{
    public static float GetRandom(float min, float max) => Random.Next(min, max);
}
