namespace Coralby.Game.Art.Sea;

/// <summary>The pose of a fish at one moment.</summary>
/// <param name="BeatPhase">Where in its beat the tail is, 0 to 1.</param>
/// <param name="Yaw">0 faces right, pi / 2 the viewer, pi left.</param>
/// <param name="Turn">How far the body bends into a turn.</param>
/// <param name="Effort">How far the tail swings.</param>
/// <param name="Blink">0 open, 1 shut.</param>
readonly record struct FishPose(float BeatPhase = .1f, float Yaw = 0, float Turn = 0, float Effort = 1, float Blink = 0)
{
    public static FishPose Facing(bool left, float beatPhase) => new(beatPhase, left ? MathF.PI : 0);
}
