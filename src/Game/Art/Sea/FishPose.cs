namespace Coralby.Game.Art.Sea;

/// <summary>The pose of a fish at one moment.</summary>
/// <param name="TailBeatPhase">Progress of the tail beat, 0 to 1.</param>
/// <param name="Yaw">0 faces right, pi / 2 the viewer, pi left.</param>
/// <param name="BodyBendAngle">How far the body bends into a turn.</param>
/// <param name="TailSwingFactor">Factor for the swing of the tail.</param>
/// <param name="EyeClosure">0 open, 1 shut.</param>
readonly record struct FishPose(float TailBeatPhase = .1f, float Yaw = 0, float BodyBendAngle = 0, float TailSwingFactor = 1, float EyeClosure = 0)
{
    public static FishPose Facing(bool facesLeft, float tailBeatPhase) => new(tailBeatPhase, facesLeft ? MathF.PI : 0);
}
