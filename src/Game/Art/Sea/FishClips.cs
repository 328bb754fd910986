using System.Collections.Concurrent;
using Coralby.Engine;

namespace Coralby.Game.Art.Sea;

/// <summary>A fish's frames as the animations of a puppet, under the names by which the game plays them.</summary>
public static class FishClips
{
    public const string Swim = "animation", Dart = "Fish_Jiasu", Turn = "turn", Blink = "blink",
        Struggle = "putongxunhuan", BreakFree = "zhengtuo", SwimFree = "zhengtuoxunhuan";

    static readonly ConcurrentDictionary<int, Clip[]> ClipsByFish = new();

    /// <summary>The animations of a fish. The first one is played by default. Empty if the fish is unknown.</summary>
    public static Clip[] Of(int fish) => FishFrames.Of(fish) is { } frames
        ? ClipsByFish.GetOrAdd(fish, static (_, frames) => CreateClips(frames), frames) : [];

    static Clip[] CreateClips(FishFrames frames) =>
    [
        // Each beat of the tail pushes the fish on for a moment: from the event "jiasu" (faster) to "jieshu" (end).
        FrameClip(Swim, frames.Swim).Event(0.1f * frames.Swim.Seconds, "jiasu").Event(0.45f * frames.Swim.Seconds, "jieshu").Loop(),
        FrameClip(Dart, frames.Dart).Loop(),
        FrameClip(Turn, frames.Turn),
        FrameClip(Blink, frames.Blink),
        FrameClip(Struggle, frames.Dart).Move((0, 0, 0), (0.25f * frames.Dart.Seconds, 4, 2), (0.75f * frames.Dart.Seconds, -4, -2),
            (frames.Dart.Seconds, 0, 0)).Loop(),
        FrameClip(BreakFree, frames.Dart).Move((0, 0, 0), (0.5f * frames.Dart.Seconds, 10, 6), (frames.Dart.Seconds, 0, 0)),
        FrameClip(SwimFree, frames.Swim).Loop(),
    ];

    static Clip FrameClip(string name, FishClip fishClip) => new Clip(name, fishClip.Seconds).Frames(fishClip.Frames);
}
