using System.Collections.Concurrent;
using Coralby.Engine;

namespace Coralby.Game.Art.Sea;

/// <summary>A fish's frames as the clips of an animated sprite, under the names by which the game plays them.</summary>
public static class FishAnimationClips
{
    public const string Swim = "animation", Dart = "Fish_Jiasu", Turn = "turn", Blink = "blink",
        Struggle = "putongxunhuan", BreakFree = "zhengtuo", SwimFree = "zhengtuoxunhuan";

    static readonly ConcurrentDictionary<int, AnimationClip[]> ClipsByFish = new();

    /// <summary>The animations of a fish. The first one is played by default. Empty if the fish is unknown.</summary>
    public static AnimationClip[] GetClips(int fish) => FishAnimationFrames.FindById(fish) is { } frames
        ? ClipsByFish.GetOrAdd(fish, static (_, frames) => CreateClips(frames), frames) : [];

    static AnimationClip[] CreateClips(FishAnimationFrames frames) =>
    [
        // Each beat of the tail pushes the fish on for a moment: from the event "jiasu" (faster) to "jieshu" (end).
        CreateAnimationClip(Swim, frames.Swim).Event(0.1f * frames.Swim.TotalSeconds, "jiasu").Event(0.45f * frames.Swim.TotalSeconds,
            "jieshu").Loop(),
        CreateAnimationClip(Dart, frames.Dart).Loop(),
        CreateAnimationClip(Turn, frames.Turn),
        CreateAnimationClip(Blink, frames.Blink),
        CreateAnimationClip(Struggle, frames.Dart).Move((0, 0, 0), (0.25f * frames.Dart.TotalSeconds, 4, 2),
            (0.75f * frames.Dart.TotalSeconds, -4, -2), (frames.Dart.TotalSeconds, 0, 0)).Loop(),
        CreateAnimationClip(BreakFree, frames.Dart).Move((0, 0, 0), (0.5f * frames.Dart.TotalSeconds, 10, 6), (frames.Dart.TotalSeconds, 0, 0)),
        CreateAnimationClip(SwimFree, frames.Swim).Loop(),
    ];

    static AnimationClip CreateAnimationClip(string name, FishClip fishClip) =>
        new AnimationClip(name, fishClip.TotalSeconds).SetFrames(fishClip.Frames);
}
