using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Game.Services;

/// <summary>The film that is shown for a reward. A ring counts down; the cross asks once, then leaves without the reward.</summary>
public sealed partial class HouseClip : Component, IFrame
{
    float length, left;

    /// <summary>Watched to its end.</summary>
    public bool IsFinished { get; private set; }

    /// <summary>Makes a film in a world of its own, which covers the game while it runs.</summary>
    public static HouseClip Start(float seconds)
    {
        var game = World.Current;
        var world = new World(game.Setup with { DataFolder = Path.Combine(game.Setup.DataFolder, "film"), Seed = null }) { Language = game.Language, FrameRate = game.FrameRate };
        world.Renderer.PaintsAhead = game.Renderer.PaintsAhead;
        world.Renderer.Background = default;
        world.Sounds.Library = game.Sounds.Library;
        world.Sounds.IsMuted = game.Sounds.IsMuted;
        using var here = world.Enter();
        ConfigManager.LoadAllConfig();
        TextConfigManager.Init();
        Templates.AddTo(world.Assets);
        var clip = world.Build(() => Build(world.Root));
        clip.Begin(seconds);
        return clip;
    }

    public void Begin(float seconds)
    {
        length = left = seconds;
        Close.Init(World.Quit);
        Take.Init(World.Quit);
        ShowTime();
    }

    public void Frame()
    {
        if (IsFinished || length <= 0) return;
        left -= World.FrameTime;
        ShowTime();
        if (left > 0) return;
        IsFinished = true;
        Message.Node.Parent!.Active = Close.Node.Active = false;
        Take.Node.Active = true;
    }

    void ShowTime()
    {
        var seconds = ((int)MathF.Ceiling(Math.Max(0, left))).ToString(CultureInfo.InvariantCulture);
        Ring.Filled = left / length;
        if (Seconds.Value == seconds) return;
        Seconds.Value = seconds;
        Message.Say("RV_countdown", seconds);
    }
}
