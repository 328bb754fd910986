/*
 * Draws a score in the middle of a painted flower that can open with an animation and be tapped.
 * Build creates the nodes, Init sets what a tap does, and SetScore stores and displays the number.
 * The stored score and the displayed text are separate, so an animation can count up through Show
 * without changing the score.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Callback for a tap on the score.</summary>
public sealed record BaseScoreData(Action? ClickAction);

/// <summary>A score in the middle of a flower. The flower opens when the score is shown.</summary>
public sealed partial class ScoreItemInHome : Component
{
    const string ANI_NAME_BLOOM = "fx_flower_Ani";
    const float Size = 380;
    const int FlowerPetalCount = 9;

    static readonly AnimationClip bloomClip = new AnimationClip(ANI_NAME_BLOOM, .9f).AnimateNode("Flower").Scale((0, 0),
        (.9f, 1, Ease.OutBack)).Rotate((0, -80), (.9f, 0, Ease.OutCubic));

    static readonly Painting flower = new(Size, Size, static c =>
    {
        foreach (var (length, wide, colour) in new[] { (184f, 50f, Palette.Coral), (146, 40, Palette.Pink) })
            for (var i = 0; i < FlowerPetalCount; i++)
            {
                // Nine petals stand 40 degrees apart. The shorter ring, with length 146, is turned
                // by half a step, so its petals lie at 20, 60, 100 degrees and so on, between the
                // long ones. It is painted second and so covers them where they overlap.
                using var place = c.Transform(Size / 2, Size / 2, 1, (i + (length < 180 ? .5f : 0)) * 360 / FlowerPetalCount);
                Ink.PaintShaded(c, Ink.Oval(0, -length * .6f, wide, length * .4f), colour, 3, .7f);
            }
        Ink.PaintShaded(c, Ink.Oval(Size / 2, Size / 2, 104), Palette.Gold, 4, .7f);
    })
    { OuterMargins = Ink.UniformMargins(8) };

    Text scoreTxt = null!;
    EventButtonController btn = null!;
    BaseScoreData? baseScoreData;
    int curScore;
    bool enableClick = true;

    public static ScoreItemInHome Build(Node parent)
    {
        var node = parent.Box(Size, Size, name: "Score");
        // The clips find the picture by the name "Flower", so the two names must stay the same.
        node.Picture(PictureLibrary.GetOrAdd("score flower", flower)).Node.Name = "Flower";
        node.Animator.Add(bloomClip);
        return node.Attach(new ScoreItemInHome
        {
            scoreTxt = node.Amount("", 176, size: 64), btn = node.MakeTappable(),
        });
    }

    public void Init(BaseScoreData? data)
    {
        baseScoreData = data;
        btn.Init(() =>
        {
            // Both the flag and the data are read at the time of the tap, so a later change of
            // enableClick takes effect without another Init. Null data or a null action is
            // allowed.
            if (enableClick) baseScoreData?.ClickAction?.Invoke();
        });
    }

    public void SetScore(int score)
    {
        // A negative score counts as 0: -5 is stored and shown as 0.
        curScore = Math.Max(score, 0);
        Show(curScore);
    }

    void Show(int score) => scoreTxt.Value = $"{score}";
}
