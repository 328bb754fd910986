using System.Numerics;
using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// The nodes of a tank without fish: water and reef, layers for fish in four depths (0 is the nearest), the four decorations, bubbles,
/// and the plants at the glass. A tank is as wide as the window.
/// </summary>
public sealed class TankScene
{
    public const int LayerCount = 4;

    public required Node Root { get; init; }

    public required Node[] Layers { get; init; }

    /// <summary>The decorations by their item ids. Each node's pivot is the decoration's foot, so that it grows from the sand.</summary>
    public required IReadOnlyDictionary<int, Node> Decorations { get; init; }

    /// <summary>Changes the tank to its look behind the cards, and back.</summary>
    public required TankFader Fader { get; init; }

    /// <summary>The opacity of fish in each layer, since the water hides them a little. A real tint would take twice the time.</summary>
    public static readonly SKColor[] LayerTints = [SKColors.White, SKColors.White.WithAlpha(240), SKColors.White.WithAlpha(222),
        SKColors.White.WithAlpha(200)];

    /// <summary>Returns the names of the first tank's largest pictures: its water, and the water and the reef behind the cards.</summary>
    public static IReadOnlyCollection<string> GetFirstPictureNames(Screen screen) =>
        [.. GetWater(TankCatalogue.All[0]).Select(water => TankWater.GetPicture(screen, water.Name, water.Paint).Name)];

    public static TankScene Build(Node parent, int id)
    {
        const float middle = Tank.Width / 2;
        var tank = TankCatalogue.All.First(tank => tank.Id == id);
        var root = parent.Add($"scene_{id}").Fill();
        root.Attach<WindowWidthFitter>();
        Image[] water = [.. GetWater(tank).Select(AddWater)];
        // The nets of light that waves throw on the sand.
        var nets = root.Add("Nets").Fill();
        AddCaustics("Net", .34f, new(22, 3), .07f);
        AddCaustics("Second net", .30f, new(-17, 5), .045f).Scale = new(-1, 1);
        root.Add("Bubbles").Place((.5f, 0), (122 - middle, 560), (0, 0)).Attach(new Effect("Effect_R5_changjing_qipao_01") { CoversWindow = true });

        var layers = new Node[LayerCount];
        layers[3] = root.Add("Layer 3").Fill();
        layers[2] = root.Add("Layer 2").Fill();
        var things = root.Add("Decorations").Fill();
        var decorations = new Dictionary<int, Node>();
        foreach (var ((decoration, _, _), (x, y, size)) in TankDecorations.GetDecorations(tank).Zip(Tank.DecorationPlaces))
        {
            var picture = PictureLibrary.Get($"deco_{decoration}");
            var foot = (TankDecorations.FootPosition.X / picture.Size.X, 1 - TankDecorations.FootPosition.Y / picture.Size.Y);
            var node = things.Add($"Decoration {decoration}").Place((.5f, 0), (x - middle, Tank.Height - y), (picture.Size.X, picture.Size.Y), foot);
            node.Scale = new(size);
            node.Attach(new Image { Picture = picture, TakesTouch = false, CoversWindow = true });
            decorations[decoration] = node;
        }
        layers[1] = root.Add("Layer 1").Fill();
        layers[0] = root.Add("Layer 0").Fill();
        root.Add("Specks").Place((.5f, .5f), (0, 0), (0, 0)).Attach(new Effect("Effect_R5_changjing_guang") { CoversWindow = true });

        // The plants at the glass frame the window, however wide it is.
        var glass = root.Add("Glass").Fill();
        AddLight(glass, "Beams", $"scene_{id}_Light", (width, _) => tank.LightBeams(width), (1, 0), .30f, new(16, 0), .06f);
        var plants = root.Add("Plants").Fill();
        AddPlants(0);
        AddPlants(1);
        var tufts = 0;
        foreach (var (picture, bottom) in tank.GrassTufts)
        {
            var anchorX = bottom.X < middle ? 0 : 1;
            var node = plants.Add($"Grass {++tufts}").Place((anchorX, 0), (bottom.X - anchorX * Tank.Width, Tank.Height - bottom.Y),
                (picture.Width, picture.Height), (.5f, 0));
            var grass = PictureLibrary.GetOrAdd($"scene_{id}_{node.Name}", picture);
            node.Attach(new BentImage { Picture = grass, Bend = BentImage.Sway(.057f, .28f), Time = tufts * 1.3f, TakesTouch = false,
                CoversWindow = true }.SetMeshSize(1, 7));
        }

        return new()
        {
            Root = root, Layers = layers, Decorations = decorations,
            Fader = root.Attach(new TankFader(water[0], water[1..], [nets.Attach<AlphaGroup>(), glass.Attach<AlphaGroup>()], plants)),
        };

        Image AddWater((string Name, Func<float, float, Painting> Paint) water)
        {
            var image = root.Add(water.Name).Place((.5f, 0), (0, 0), (0, 0), (.5f, 0)).Attach(new Image { TakesTouch = false, CoversWindow = true });
            image.Node.Attach(new TankWater(water.Name, water.Paint, painted => image.Picture = painted));
            return image;
        }

        void AddPlants(int anchorX)
        {
            const float height = Tank.Height - Tank.ForegroundTopY;
            var part = SKRect.Create(anchorX * middle, 0, middle, height);
            plants.Add($"Plants {anchorX + 1}").Place((anchorX, 0), (0, 0), (middle, height), (anchorX, 0))
                .Attach(new Image { PictureName = $"scene_{id}_Front", SourceRect = part, TakesTouch = false, CoversWindow = true });
        }

        Node AddCaustics(string name, float opacity, Vector2 driftAmplitude, float frequency) =>
            AddLight(nets, name, "sea_caustics", static (width, _) => SeaLights.Caustics(width), (0, Tank.Height - Tank.FloorY), opacity,
                driftAmplitude, frequency);

        static Node AddLight(Node parent, string name, string picture, Func<float, float, Painting> paint, (float Anchor, float Y) top, float opacity,
            Vector2 driftAmplitude, float frequency)
        {
            var node = parent.Add(name).Place((.5f, top.Anchor), (0, top.Y), (0, 0), (.5f, 1));
            var light = node.Attach(new Shimmer { Picture = PictureLibrary.Get(picture), Alpha = opacity, DriftAmplitude = driftAmplitude,
                Frequency = frequency, CoversWindow = true });
            node.Attach(new TankWater(picture, paint, wide => light.Picture = wide));
            return node;
        }
    }

    /// <summary>The water, then the water and the reef behind the cards.</summary>
    static (string Name, Func<float, float, Painting> Paint)[] GetWater(Tank tank) =>
    [
        ($"scene_{tank.Id}_Bg", tank.Background), ($"scene_{tank.Id}_Calm", tank.BackgroundBehindCards), ($"scene_{tank.Id}_CalmReef", tank.ReefBehindCards),
    ];
}
