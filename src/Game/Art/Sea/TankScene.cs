using System.Numerics;
using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// A tank as nodes, with nobody in it: water and reef, places for fish in four depths (0 is the nearest), the four decorations,
/// bubbles, and the plants at the glass.
/// </summary>
public sealed class TankScene
{
    public const int Depths = 4;

    public required Node Root { get; init; }

    public required Node[] Layers { get; init; }

    /// <summary>By their item ids. Each node's pivot is the decoration's foot, so that it grows from the sand.</summary>
    public required IReadOnlyDictionary<int, Node> Decorations { get; init; }

    /// <summary>How much of a fish is seen through the water in each depth. A real tint would cost twice the time.</summary>
    public static readonly SKColor[] Tints = [SKColors.White, SKColors.White.WithAlpha(240), SKColors.White.WithAlpha(222), SKColors.White.WithAlpha(200)];

    public static TankScene Build(Node parent, int id)
    {
        var tank = TankTable.All.First(tank => tank.Id == id);
        var root = parent.Add($"scene_{id}").Fill();
        root.Add("Water").Attach(new TankWater(tank));
        AddLight("Net", "sea_caustics", (0, Tank.Height - Tank.Floor), .34f, new(22, 3), .07f);
        AddLight("Second net", "sea_caustics", (0, Tank.Height - Tank.Floor), .30f, new(-17, 5), .045f).Scale = new(-1, 1);
        root.Add("Bubbles").Place((0, 0), (122, 560), (0, 0)).Attach(new Effect("Effect_R5_changjing_qipao_01"));

        var layers = new Node[Depths];
        layers[3] = root.Add("Layer 3").Fill();
        layers[2] = root.Add("Layer 2").Fill();
        var decorations = new Dictionary<int, Node>();
        foreach (var ((decoration, _, _), (x, y, size)) in Decor.Of(tank).Zip(Tank.Places))
        {
            var picture = Pictures.Get($"deco_{decoration}");
            var foot = (Decor.Foot.X / picture.Size.X, 1 - Decor.Foot.Y / picture.Size.Y);
            var node = root.Add($"Decoration {decoration}").Place((0, 0), (x, Tank.Height - y), (picture.Size.X, picture.Size.Y), foot);
            node.Scale = new(size);
            node.Attach(new Image { Picture = picture, Touch = false });
            decorations[decoration] = node;
        }
        layers[1] = root.Add("Layer 1").Fill();
        layers[0] = root.Add("Layer 0").Fill();

        root.Add("Specks").Place((.5f, .5f), (0, 0), (0, 0)).Attach(new Effect("Effect_R5_changjing_guang"));
        AddLight("Beams", $"scene_{id}_Light", (1, 0), .30f, new(16, 0), .06f);
        root.Add("Plants").Place((0, 0), (0, 0), (Tank.Width, Tank.Height - Tank.NearTop), (0, 0)).Attach(new Image { PictureName = $"scene_{id}_Front", Touch = false });
        var tufts = 0;
        foreach (var (picture, foot) in tank.Tufts)
        {
            var node = root.Add($"Grass {++tufts}").Place((0, 0), (foot.X, Tank.Height - foot.Y), (picture.Width, picture.Height), (.5f, 0));
            node.Attach(new BentImage { Picture = Pictures.Of($"scene_{id}_{node.Name}", picture), Bend = BentImage.Sway(.07f, .28f), Time = tufts * 1.3f, Touch = false }.Pieces(1, 7));
        }

        return new() { Root = root, Layers = layers, Decorations = decorations };

        Node AddLight(string name, string picture, (float Anchor, float Y) top, float strength, Vector2 drift, float often)
        {
            var light = Pictures.Get(picture);
            var node = root.Add(name).Place((0, top.Anchor), (Tank.Width / 2, top.Y), (light.Size.X, light.Size.Y), (.5f, 1));
            node.Attach(new Shimmer { Picture = light, Alpha = strength, Drift = drift, Often = often });
            return node;
        }
    }
}
