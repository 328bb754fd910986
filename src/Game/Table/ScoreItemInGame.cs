using Coralby.Engine;
using Coralby.Game.Effects;

namespace Coralby.Game.Table;

/// <summary>A panel that slides in with the score. While paused, it stops and is hidden.</summary>
public sealed class ScoreItemInGame : MoveBaseController
{
    public static ScoreItemInGame? sInstance => World.Current.FindService<ScoreItemInGame>() is { } panel && panel.Exists() ? panel : null;

    public required AlphaGroup contentCG { get; init; }

    public void Pause(bool isPaused)
    {
        if (showTweener == null) return;
        if (isPaused) showTweener.Pause();
        else showTweener.Resume();
        contentCG.Alpha = isPaused ? 0 : 1;
    }

    protected override void Created() => World.SetService(this);
}
