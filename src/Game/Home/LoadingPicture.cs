/*
 * Builds the startup picture below a given root: water, three swimming fish and two lines of
 * title. GetPictureNames returns the names of the water picture and the fish sheets, built from
 * the same constants and the same fish list that Build uses, so the two stay in step. The bar is
 * added separately through AddBar, and the caller has to start it.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Effects;
using SkiaSharp;

namespace Coralby.Game.Home;

/// <summary>The first picture of the game: the sea with a few fish, and the game's name. While the game loads, it also has the loading bar.</summary>
static class LoadingPicture
{
    const int TankId = 41001;

    /// <summary>
    /// Contains the number of TankId, so change both together.
    /// </summary>
    const string WaterPictureName = "scene_41001_Bg";

    static readonly (int Fish, Vector2 From, float Size, float Seconds)[] swimmingFish =
        [(40005, new(-120, 190), .8f, 12), (40001, new(-230, -20), 1.25f, 11), (40003, new(20, -130), .9f, 12)];

    /// <summary>The names of the pictures that take long to paint.</summary>
    public static IReadOnlyCollection<string> GetPictureNames(Screen screen) =>
        [TankWater.GetPicture(screen, WaterPictureName, Paint).Name, .. swimmingFish.Select(static swimmer => GetSpriteSheetName(swimmer.Fish))];

    public static void Build(Node root)
    {
        var water = root.Add("Water").Place((.5f, 0), (0, 0), (0, 0), (.5f, 0)).Attach(new Image { CoversWindow = true });
        // The image starts without a picture. TankWater hands it over through this callback.
        water.Node.Attach(new TankWater(WaterPictureName, Paint, picture => water.Picture = picture));
        // LoadingPictureFade finds this component and switches it off without a null check, so the
        // picture can't do without it.
        water.Node.Attach<FullScreenCover>();
        foreach (var (fish, from, size, seconds) in swimmingFish) AddSwimmingFish(root, fish, from, size, seconds);
        AddOutlinedText(root.Add("Solitaire").Place((0.5f, 1), (0, -230), (700, 80)), "Solitaire", 66);
        AddOutlinedText(root.Add("Coralby").Place((0.5f, 1), (0, -320), (700, 140)), "Coralby", 124);
    }

    /// <summary>
    /// The bar that is returned has no callback yet. Call Init on it, then SetTarget, or it never
    /// fills.
    /// </summary>
    public static LoadingProcessItem AddBar(Node root)
    {
        var bar = LoadingProcessItem.Build(root);
        // The size equals Width and Height in LoadingProcessItem, for which the groove and the
        // filling are painted.
        bar.Node.Place((0.5f, 0), (0, 170), (560, 40));
        return bar;
    }

    public static void AddOutlinedText(Node node, string text, float size)
    {
        var label = node.Attach<Text>();
        label.PlainText = text;
        label.FontSize = size;
        label.Weight = FontWeight.Black;
        label.Tint = SKColors.White;
        label.Style = TextStyle.Outlined(Palette.DeepBlue);
    }

    static void AddSwimmingFish(Node root, int fish, Vector2 from, float size, float seconds)
    {
        var node = root.Add("Fish").Place(from.X, from.Y, 150, 100);
        node.Scale = new(size);
        node.Attach(new AnimatedSprite { SpriteSheet = PictureLibrary.Get(GetSpriteSheetName(fish)), CoversWindow = true });
        node.Animator.Add(FishAnimationClips.GetClips(fish));
        // The fish all end at x = 560, 70 units higher than they began, so start and time decide
        // their pace: 40005 covers 680 units to the right in 12 seconds, 40001 covers 790 in 11.
        node.MoveTo(new Vector2(560, from.Y + 70), seconds).Ease(Ease.Linear);
    }

    /// <summary>
    /// First throws if the catalogue has no tank with this id.
    /// </summary>
    static Painting Paint(float width, float height) => TankCatalogue.All.First(static tank => tank.Id == TankId).Background(width, height);

    static string GetSpriteSheetName(int fish) => $"fish_skeleton_move_{fish}";
}
