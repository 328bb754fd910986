using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Effects;
using SkiaSharp;

namespace Coralby.Game.Home;

/// <summary>What the player sees while the game loads: the sea with a few fish, the game's name and the bar.</summary>
static class LoadingPicture
{
    public static LoadingProcessItem Build(Node root)
    {
        var water = root.Add("Water").Fill().Attach<Image>();
        water.PictureName = "scene_41001_Bg";
        water.Node.Attach<HidesBackground>().Sides = water.Picture;
        Swim(root, fish: 40005, x: -120, y: 190, size: 0.8f, seconds: 11);
        Swim(root, fish: 40001, x: -230, y: -20, size: 1.25f, seconds: 9);
        Swim(root, fish: 40003, x: 40, y: -130, size: 0.9f, seconds: 8);
        Write(root.Add("Solitaire").Place((0.5f, 1), (0, -230), (700, 80)), "Solitaire", 66);
        Write(root.Add("Coralby").Place((0.5f, 1), (0, -320), (700, 140)), "Coralby", 124);
        var bar = LoadingProcessItem.Build(root);
        bar.Node.Place((0.5f, 0), (0, 170), (560, 40));
        return bar;
    }

    public static void Write(Node node, string text, float size)
    {
        var label = node.Attach<Text>();
        label.PlainText = text;
        label.Size = size;
        label.Weight = Weight.Black;
        label.Tint = SKColors.White;
        label.Look = TextLook.Outlined(Palette.Deep);
    }

    static void Swim(Node root, int fish, float x, float y, float size, float seconds)
    {
        var node = root.Add("Fish").Place(x, y, 150, 100);
        node.Scale = new(size);
        var puppet = node.Attach<Puppet>();
        puppet.Sheet = Pictures.Get($"fish_skeleton_move_{fish}");
        node.Clips.Add(FishClips.Of(fish));
        node.MoveTo(new Vector2(560, y + 70), seconds).Ease(Ease.Linear);
    }
}
