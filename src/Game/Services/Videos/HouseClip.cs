using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Screens;

namespace Coralby.Game.Services;

/// <summary>A video that pays a reward. A ring counts down. The close button asks first, then leaves without the reward.</summary>
public sealed partial class HouseClip : Component, IUpdate
{
    const float FadeIn = 0.35f, FadeOut = 0.25f;

    /// <summary>Maximum seconds to wait until the film's pictures are painted.</summary>
    const float LongestWait = 1;

    float length, secondsLeft;
    bool isForMissedDay, isRunning, isLeaving;

    /// <summary>Whether the video was watched to its end.</summary>
    public bool IsFinished { get; private set; }

    /// <summary>Makes a film in a world of its own, which covers the game while it runs.</summary>
    /// <param name="film">Index in <see cref="Films.All"/>.</param>
    /// <param name="isForMissedDay">Whether the reward is a missed day of the weekly challenge instead of a gift.</param>
    public static HouseClip Start(int film, float seconds, bool isForMissedDay)
    {
        var (game, sea) = (World.Current, CommonBgRoot.Instance);
        var world = new World(game.Setup with { DataFolder = Path.Combine(game.Setup.DataFolder, "film"), Seed = game.Random.Next(int.MaxValue) })
        {
            Language = game.Language, FrameRate = game.FrameRate, TimeScale = FilmStage.Length / seconds,
        };
        world.Renderer.PaintsPicturesAhead = game.Renderer.PaintsPicturesAhead;
        world.Renderer.Background = default;
        world.Sounds.Library = game.Sounds.Library;
        world.Sounds.IsMuted = game.Sounds.IsMuted;
        using var here = world.Enter();
        ConfigManager.LoadAllConfig();
        TextConfigManager.Init();
        Templates.AddTo(world.Assets);
        var clip = world.Build(() => Build(world.Root, 1 + world.Random.Next(4), isForMissedDay));
        clip.Begin(film, seconds);
        // The game's timers are paused. Without this the home screen's pictures would be dropped, and it would come back without its reef.
        if (sea != null) clip.RunEvery(1, () => Renderer.KeepPicturesInMemory(sea.Node));
        return clip;
    }

    /// <summary>Shows the film in the world in which it was built.</summary>
    public void Begin(int film, float seconds)
    {
        length = secondsLeft = seconds;
        closeBtn.Init(AskToLeave);
        stayBtn.Init(CloseLeaveDialog);
        leaveBtn.Init(Leave);
        claimBtn.Init(Leave);
        World.Input.Keys.Down += key =>
        {
            if (key != Key.Escape) return;
            if (leaveDialog.Active) CloseLeaveDialog();
            else if (IsFinished) Leave();
            else AskToLeave();
        };
        ShowTime();
        Run(Open(film));
    }

    public void Update()
    {
        if (!isRunning || IsFinished) return;
        secondsLeft -= World.RealFrameTime;
        ShowTime();
        if (secondsLeft <= 0) Finish();
    }

    /// <summary>Fades the film in when all its pictures are painted. Until then, the paused game stays visible behind it.</summary>
    IEnumerator<Wait> Open(int film)
    {
        // Not 0, because nothing is painted for nodes that are fully transparent.
        fadeGroup.Alpha = .004f;
        yield return Wait.Frame;
        yield return Wait.Until(() => !World.Renderer.IsIncomplete, LongestWait);
        fadeGroup.FadeTo(1, FadeIn * World.TimeScale);
        isRunning = true;
        stage.Run(Films.All[film].Play(stage), Films.All[film].Name);
    }

    void Finish()
    {
        IsFinished = true;
        // The film ran faster or slower, to last as long as the video should. What follows runs at normal speed.
        World.TimeScale = 1;
        countdownPanel.Active = closeBtn.Node.Active = leaveDialog.Active = seconds.Node.Active = false;
        ring.FillAmount = 1;
        ringTrack.Tick(78, 2, 2);
        claimBtn.Node.Active = true;
        claimBtn.Node.Scale = default;
        claimBtn.Node.ScaleTo(1, .35f).Ease(Ease.OutBack);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_unlock);
    }

    /// <summary>Asks for confirmation, so that nobody leaves by a slip of the finger.</summary>
    public void AskToLeave()
    {
        leaveDialog.Active = true;
        var panel = leaveDialog.Find("Panel")!;
        panel.Scale = new(.8f);
        panel.ScaleTo(1, .2f * World.TimeScale).Ease(Ease.OutBack);
    }

    void CloseLeaveDialog() => leaveDialog.Active = false;

    void Leave()
    {
        if (isLeaving) return;
        isLeaving = true;
        Node.BlocksTouches = true;
        fadeGroup.FadeTo(0, FadeOut * World.TimeScale).Then(World.Quit);
    }

    void ShowTime()
    {
        var rest = ((int)MathF.Ceiling(Math.Max(0, secondsLeft))).ToString(CultureInfo.InvariantCulture);
        ring.FillAmount = secondsLeft / length;
        if (seconds.Value == rest) return;
        seconds.Value = rest;
        message.SetText(isForMissedDay ? "RV_day_countdown" : "RV_countdown", rest);
    }
}
