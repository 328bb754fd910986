/*
 * Builds one goal of the tour: the prize on one side of the route, its name and claim controls on
 * the other, and the number markers in the middle. Build creates the nodes for the different
 * states together, some at the same spot, and exposes them as properties so that the state can be
 * shown by switching them. SetPrizeSide mirrors the two halves afterwards.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Aquarium;

partial class OceanTourItemCellView
{
    /// <summary>
    /// The path starts at the row that owns the animator, so Words and Claimable must keep their
    /// names. The scale ends at its starting value of 1, so the loop repeats without a jump.
    /// </summary>
    static readonly AnimationClip breatheClip =
        new AnimationClip("Breathe", 1.6f).Loop().AnimateNode("Words/Claimable").Scale((0, 1), (.8f, 1.06f, Ease.InOutSine),
            (1.6f, 1, Ease.InOutSine));

    public required Image thumbnail { get; init; }
    public required Node glow { get; init; }
    public required Image bubble { get; init; }
    public required Node claimButtonFrame { get; init; }
    public required NormalButtonTextController claimBtn { get; init; }
    public required Node claimed { get; init; }
    public required Node current { get; init; }
    public required Node futureGoalLock { get; init; }
    public required Text nameText { get; init; }
    public required Text reachedGoalNumberText { get; init; }
    public required Text futureGoalNumberText { get; init; }

    public static OceanTourItemCellView BuildDecorationCell(Node parent) => Build(parent, 236, 204);

    public static OceanTourItemCellView BuildTankCell(Node parent) => Build(parent, 300, 276);

    static OceanTourItemCellView Build(Node parent, float height, float size)
    {
        // Distance of both halves from the row's centre. A tank prize of 276 spans 60 to 336 on
        // its side, which clears the marker's 37 and stays within the row's 369.
        const float side = 198;
        var row = parent.Box(738, height, name: "Goal");
        var prize = row.Box(size, size, -side, 0, "Prize");
        var glow = prize.Box(size, size, name: "Glow");
        // The size belongs in the key because both kinds of cell share the library; without it, a
        // tank could get the smaller glow of a decoration.
        glow.Picture(PictureLibrary.GetOrAdd($"goal glow {size}", WidgetArt.Glow(size * 1.28f, SKColors.White)), size * 1.28f, size * 1.28f);
        var bubble = prize.Bubble(size);
        var picture = prize.Picture(PictureLibrary.Get("deco_icon_42001"), size * .84f, size * .84f);
        picture.KeepsAspectRatio = true;

        var words = row.Box(280, 180, side, 0, "Words");
        var name = words.Title("", 280, 2, y: 34, size: 33, colourBehind: Palette.Sea);
        var claimFrame = words.Box(190, 78, y: -48, name: "Claimable");
        var take = claimFrame.Button("OceanTour_claim", ColourRole.Main, 190, 74);
        var claimed = words.Box(64, 64, y: -44, name: "Claimed");
        claimed.CheckMark(64);
        var current = prize.Box(86, 86, size * .3f, size * -.34f, "Current");
        current.Icon(Icon.Lock, 86);
        var futureLock = prize.Box(66, 66, size * .3f, size * -.3f, "Future");
        futureLock.Icon(Icon.Lock, 66);

        var reached = row.AddRouteMarker(74, Palette.Gold);
        var later = row.AddRouteMarker(66, new(0xFF4C93AE));
        row.Animator.Add(breatheClip);
        row.MakeTappable();
        return row.Attach(new OceanTourItemCellView
        {
            thumbnail = picture, glow = glow, bubble = bubble, claimButtonFrame = claimFrame, claimBtn = take, claimed = claimed,
            current = current, futureGoalLock = futureLock, nameText = name, reachedGoalNumberText = reached, futureGoalNumberText = later,
        });
    }

    /// <summary>Puts the prize on the left or the right of the route, and its name on the other side.</summary>
    public void SetPrizeSide(bool isOnLeft)
    {
        // The names must match the boxes made in Build. The number is the sign of X while the
        // prize is on the left.
        foreach (var (name, way) in new[] { ("Prize", -1), ("Words", 1) })
        {
            var part = Node.Find(name)!;
            // Abs discards the side set by an earlier call, so repeating a call changes nothing.
            // With isOnLeft false, Prize moves from -198 to 198 and Words from 198 to -198.
            part.X = MathF.Abs(part.X) * (isOnLeft ? way : -way);
        }
    }
}
