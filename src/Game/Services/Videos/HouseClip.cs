using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Screens;

namespace Coralby.Game.Services;

/// <summary>The film that is shown for a reward. A ring counts down; the cross asks once, then leaves without the reward.</summary>
public sealed partial class HouseClip : Component, IFrame
{
    const float FadeIn = 0.35f, FadeOut = 0.25f;

    /// <summary>Seconds that its pictures may take.</summary>
    const float Patience = 1;

    float length, left;
    bool opensDay, isRunning, isLeaving;

    /// <summary>Watched to its end.</summary>
    public bool IsFinished { get; private set; }

    /// <summary>Makes a film in a world of its own, which covers the game while it runs.</summary>
    /// <param name="film">One of <see cref="Films.All"/>.</param>
    /// <param name="opensDay">It brings no gift, but a missed day of the week.</param>
    public static HouseClip Start(int film, float seconds, bool opensDay)
    {
        var (game, sea) = (World.Current, CommonBgRoot.Instance);
        var world = new World(game.Setup with { DataFolder = Path.Combine(game.Setup.DataFolder, "film"), Seed = game.Chance.Next(int.MaxValue) })
        {
            Language = game.Language, FrameRate = game.FrameRate, TimeScale = FilmStage.Length / seconds,
        };
        world.Renderer.PaintsAhead = game.Renderer.PaintsAhead;
        world.Renderer.Background = default;
        world.Sounds.Library = game.Sounds.Library;
        world.Sounds.IsMuted = game.Sounds.IsMuted;
        using var here = world.Enter();
        ConfigManager.LoadAllConfig();
        TextConfigManager.Init();
        Templates.AddTo(world.Assets);
        var clip = world.Build(() => Build(world.Root, 1 + world.Chance.Next(4), opensDay));
        clip.Begin(film, seconds);
        // The game's own timers stand still, and home would come back without its reef.
        if (sea != null) clip.Every(1, () => Renderer.Keep(sea.Node));
        return clip;
    }

    /// <summary>Shows the film in the world in which it was built.</summary>
    public void Begin(int film, float seconds)
    {
        length = left = seconds;
        closeBtn.Init(Ask);
        stayBtn.Init(Stay);
        leaveBtn.Init(Leave);
        takeBtn.Init(Leave);
        World.Input.Keys.Down += key =>
        {
            if (key != Key.Escape) return;
            if (question.Active) Stay();
            else if (IsFinished) Leave();
            else Ask();
        };
        ShowTime();
        Run(Open(film));
    }

    public void Frame()
    {
        if (!isRunning || IsFinished) return;
        left -= World.RealFrameTime;
        ShowTime();
        if (left <= 0) Finish();
    }

    /// <summary>It is seen only when nothing is missing: until then the game stands still behind it.</summary>
    IEnumerator<Wait> Open(int film)
    {
        // Nothing is painted for what can't be seen at all.
        curtain.Alpha = .004f;
        yield return Wait.Frame;
        yield return Wait.Until(() => !World.Renderer.IsIncomplete, Patience);
        curtain.FadeTo(1, FadeIn * World.TimeScale);
        isRunning = true;
        stage.Run(Films.All[film].Play(stage), Films.All[film].Name);
    }

    void Finish()
    {
        IsFinished = true;
        // From here on nothing hurries any more.
        World.TimeScale = 1;
        waiting.Active = closeBtn.Node.Active = question.Active = seconds.Node.Active = false;
        ring.Filled = 1;
        track.Tick(78, 2, 2);
        takeBtn.Node.Active = true;
        takeBtn.Node.Scale = default;
        takeBtn.Node.ScaleTo(1, .35f).Ease(Ease.OutBack);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_unlock);
    }

    /// <summary>Nobody leaves by a slip of the finger.</summary>
    public void Ask()
    {
        question.Active = true;
        var panel = question.Find("Panel")!;
        panel.Scale = new(.8f);
        panel.ScaleTo(1, .2f * World.TimeScale).Ease(Ease.OutBack);
    }

    void Stay() => question.Active = false;

    void Leave()
    {
        if (isLeaving) return;
        isLeaving = true;
        Node.Deaf = true;
        curtain.FadeTo(0, FadeOut * World.TimeScale).Then(World.Quit);
    }

    void ShowTime()
    {
        var rest = ((int)MathF.Ceiling(Math.Max(0, left))).ToString(CultureInfo.InvariantCulture);
        ring.Filled = left / length;
        if (seconds.Value == rest) return;
        seconds.Value = rest;
        message.Say(opensDay ? "RV_day_countdown" : "RV_countdown", rest);
    }
}
