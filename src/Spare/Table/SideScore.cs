using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>A score at the side of the screen, hidden while it is 0.</summary>
public sealed class SideScore : Component
{
    const float Width = 220, Height = 110, FlightTime = .5f, CountUpTime = .4f;

    Tween? countTween;
    int score, shownScore;

    public required Text scoreText { get; init; }
    public required AlphaGroup content { get; init; }

    public static SideScore Build(Node parent, float x = 0, float y = 0)
    {
        var panel = parent.Panel(Width, Height, x, y, ColourRole.Price);
        return panel.Attach(new SideScore { scoreText = panel.Amount("", Width - 40, size: 48), content = panel.GetOrAttach<AlphaGroup>() });
    }

    public void RefreshScore(int score)
    {
        countTween?.Stop();
        this.score = score;
        Show(score);
        RefreshHideState();
    }

    public void RefreshHideState() => content.Alpha = score == 0 ? 0 : 1;

    /// <param name="start">The node from which the points fly to the score. If null, they are added without a flight.</param>
    /// <param name="addedScore">Added to the score at once, even while the points are still flying.</param>
    public void AddScore(Node? start, int addedScore)
    {
        score += addedScore;
        if (start == null)
        {
            Count();
            return;
        }
        var points = Node.Parent!.Amount($"{addedScore:+#;-#;0}", Width, size: 48).Node;
        points.WorldPosition = start.WorldPosition;
        points.MoveToWorldPosition(Node.WorldPosition, FlightTime).Ease(Ease.InOutCubic).Then(() =>
        {
            points.Destroy();
            Count();
        });
    }

    void Count()
    {
        RefreshHideState();
        countTween?.Stop();
        countTween = Node.Count(shownScore, score, CountUpTime, Show);
    }

    void Show(int count)
    {
        shownScore = count;
        scoreText.Value = $"{count}";
    }
}
