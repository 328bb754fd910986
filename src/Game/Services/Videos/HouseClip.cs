using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Screens;

namespace Coralby.Game.Services;

/// <summary>A video that earns a reward, with a countdown ring. The close button asks for confirmation, then leaves without the reward.</summary>
public sealed partial class HouseClip : Component, IUpdate
{
    const float FadeIn = 0.35f, FadeOut = 0.25f;

    /// <summary>Maximum seconds to wait until the film's pictures are painted.</summary>
    const float MaxPictureWaitSeconds = 1;

    float length, secondsLeft;
    bool isForMissedDay, isRunning, isClosing;

    /// <summary>Whether the video was watched to its end.</summary>
    public bool IsFinished { get; private set; }

    /// <summary>Starts a film in a world of its own, to be shown over the game.</summary>
    /// <param name="filmIndex">Index in <see cref="AnimatedFilms.All"/>.</param>
    /// <param name="isForMissedDay">Whether the reward is a missed day of the weekly challenge instead of a gift.</param>
    public static HouseClip Start(int filmIndex, float seconds, bool isForMissedDay)
    {
        var (game, sea) = (World.Current, CommonBgRoot.Instance);
        var world = new World(game.Setup with { DataFolder = Path.Combine(game.Setup.DataFolder, "film"), Seed = game.Random.Next(int.MaxValue) })
        {
            Language = game.Language, FrameRate = game.FrameRate, TimeScale = FilmStage.FilmSeconds / seconds,
        };
        world.Renderer.PaintsOnWorkerThreads = game.Renderer.PaintsOnWorkerThreads;
        world.Renderer.Background = default;
        world.Sounds.Library = game.Sounds.Library;
        world.Sounds.IsMuted = game.Sounds.IsMuted;
        using var here = world.Enter();
        ConfigManager.LoadAllConfig();
        TextConfigManager.Init();
        AllNodeTemplates.AddTo(world.Assets);
        var clip = world.Build(() => Build(world.Root, 1 + world.Random.Next(4), isForMissedDay));
        clip.Begin(filmIndex, seconds);
        // The game's timers are paused. Without this, the home screen's pictures would be dropped, and its reef would be missing after the film.
        if (sea != null) clip.RunEvery(1, () => Renderer.KeepPicturesInMemory(sea.Node));
        return clip;
    }

    /// <summary>Starts the film in this component's world.</summary>
    public void Begin(int filmIndex, float seconds)
    {
        length = secondsLeft = seconds;
        closeBtn.Init(ShowExitDialog);
        stayBtn.Init(CloseExitDialog);
        leaveBtn.Init(FadeOutAndClose);
        claimBtn.Init(FadeOutAndClose);
        World.Input.Keys.Down += key =>
        {
            if (key != Key.Escape) return;
            if (exitDialog.Active) CloseExitDialog();
            else if (IsFinished) FadeOutAndClose();
            else ShowExitDialog();
        };
        ShowRemainingTime();
        Run(Open(filmIndex));
    }

    public void Update()
    {
        if (!isRunning || IsFinished) return;
        secondsLeft -= World.RealFrameTime;
        ShowRemainingTime();
        if (secondsLeft <= 0) Finish();
    }

    /// <summary>Fades the film in when all its pictures are painted. Until then, the paused game stays visible behind it.</summary>
    IEnumerator<Wait> Open(int filmIndex)
    {
        // Not 0, because nothing is painted for nodes that are fully transparent.
        fadeGroup.Alpha = .004f;
        yield return Wait.Frame;
        yield return Wait.Until(() => !World.Renderer.IsLastDrawingIncomplete, MaxPictureWaitSeconds);
        fadeGroup.FadeTo(1, FadeIn * World.TimeScale);
        isRunning = true;
        stage.Run(AnimatedFilms.All[filmIndex].Play(stage), AnimatedFilms.All[filmIndex].Name);
    }

    void Finish()
    {
        IsFinished = true;
        // The film's speed was adapted to the length of the video. From now on, time runs normally.
        World.TimeScale = 1;
        countdownPanel.Active = closeBtn.Node.Active = exitDialog.Active = secondsText.Node.Active = false;
        countdownRing.FillAmount = 1;
        countdownRingBackground.CheckMark(78, 2, 2);
        claimBtn.Node.Active = true;
        claimBtn.Node.Scale = default;
        claimBtn.Node.ScaleTo(1, .35f).Ease(Ease.OutBack);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_unlock);
    }

    /// <summary>Asks for confirmation, so that nobody leaves by accident.</summary>
    public void ShowExitDialog()
    {
        exitDialog.Active = true;
        var panel = exitDialog.Find("Panel")!;
        panel.Scale = new(.8f);
        panel.ScaleTo(1, .2f * World.TimeScale).Ease(Ease.OutBack);
    }

    void CloseExitDialog() => exitDialog.Active = false;

    void FadeOutAndClose()
    {
        if (isClosing) return;
        isClosing = true;
        Node.BlocksTouches = true;
        fadeGroup.FadeTo(0, FadeOut * World.TimeScale).Then(World.Quit);
    }

    void ShowRemainingTime()
    {
        var rest = ((int)MathF.Ceiling(Math.Max(0, secondsLeft))).ToString(CultureInfo.InvariantCulture);
        countdownRing.FillAmount = secondsLeft / length;
        if (secondsText.Value == rest) return;
        secondsText.Value = rest;
        message.SetText(isForMissedDay ? "RV_day_countdown" : "RV_countdown", rest);
    }
}
