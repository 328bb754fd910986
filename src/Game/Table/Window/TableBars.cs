using Coralby.Engine;

namespace Coralby.Game.Table;

/// <summary>How the bars of the table come and go.</summary>
static class TableBars
{
    /// <summary>Adds the animations with which a bar slides in and out over the edge of the window.</summary>
    public static ClipPlayer AddSlideClips(Node bar, float offset)
    {
        const float time = 0.26f;
        bar.Attach<AlphaGroup>();
        return bar.Clips.Add(
            new Clip("Hidden", 0).Move((0, 0, offset)).Alpha((0, 0)),
            new Clip("Appear", time).Move((0, 0, offset), (time, 0, 0, Ease.OutCubic)).Alpha((0, 0), (time, 1)),
            new Clip("Disappear", time).Move((0, 0, 0), (time, 0, offset, Ease.InQuad)).Alpha((0, 1), (time, 0)));
    }
}
