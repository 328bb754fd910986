/*
 * Builds a small node with its own canvas and a Score child that one shared clip moves, scales and
 * fades. ShowAddScore sets the text first and then plays the clip, while SetSortOrder places the
 * canvas among the others.
 */
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Common;

namespace Coralby.Game.Table;

/// <summary>Shows a change of the score, such as +10, which rises over the card that brought it and fades.</summary>
public sealed class AddScoreEffect : Component
{
    /// <summary>
    /// The text is opaque from 0.08 to 0.6 seconds and gone at 0.9, still rising. The node name
    /// must match the child added in Build.
    /// </summary>
    static readonly AnimationClip addScoreClip = new AnimationClip("ScoreAdd", 0.9f).AnimateNode("Score")
        .Move((0, 0, -14), (0.25f, 0, 8, Ease.OutQuad), (0.9f, 0, 34, Ease.Linear))
        .Scale((0, 0.5f), (0.18f, 1.1f, Ease.OutQuad), (0.3f, 1))
        .Alpha((0, 0), (0.08f, 1), (0.6f, 1), (0.9f, 0));

    Text scoreText = null!;
    Canvas contentCanvas = null!;

    public static AddScoreEffect Build(Node parent)
    {
        var root = parent.Add(nameof(AddScoreEffect)).Place(0, 0, 200, 60);
        var effect = root.Attach<AddScoreEffect>();
        effect.contentCanvas = root.Attach<Canvas>();
        var score = root.Add("Score").Fill();
        score.Attach<AlphaGroup>();
        effect.scoreText = score.Attach<Text>();
        effect.scoreText.FontSize = 38;
        root.Animator.Add(addScoreClip).InitialClipName = "";
        return effect;
    }

    public void ShowAddScore(int deltaScore)
    {
        if (deltaScore == 0) return;
        // The format puts a sign on both directions: 10 gives "+10" and -5 gives "-5".
        scoreText.Value = TextConfigManager.GetScoreSpriteText(deltaScore.ToString("+#;-#;0", CultureInfo.InvariantCulture));
        Node.Animator.Play("ScoreAdd");
    }

    public void SetSortOrder(int order) => contentCanvas.Order = order;
}
