using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game;

/// <summary>Everything that screens are made of, a page for each kind: to look at, to touch and to copy from.</summary>
public sealed partial class Gallery : Component
{
    static readonly (string Name, Action<Node> Build)[] pages =
    [
        ("Buttons", Buttons), ("More buttons", MoreButtons), ("Values", Values), ("Panels", Panels), ("Lists", Lists), ("Parts", Parts), ("Letters", Letters),
        ("Popup", Popup), ("Celebration", Celebration), ("Full screen", FullScreen),
        ("Easings", Easings), ("Animations", Animations), ("Particles", Particles), ("Looks", Looks), ("Puppets", Puppets), ("Hands", Hands), ("Counters", Counters), ("Flights", Flights), ("Backgrounds", Backgrounds),
        ("Sounds", Sounds), ("Crowd", Crowd),
    ];

    Node? page;
    Text title = null!;
    int shown = -1;

    public static IReadOnlyList<string> Pages { get; } = [.. pages.Select(static page => page.Name)];

    /// <summary>Opens it at one of its pages.</summary>
    public static Action<World> At(string page) => PreviewStage.Of(world => world.Build(() => Build(world.Root)).Show(page));

    static Gallery Build(Node parent)
    {
        var root = parent.Add("Gallery").Fill();
        var gallery = root.Attach<Gallery>();
        var foot = root.Bottom(110);
        foot.Round("left", Role.Second, 84, -300).Init(() => gallery.Turn(-1));
        foot.Round("right", Role.Second, 84, 300).Init(() => gallery.Turn(1));
        gallery.title = foot.Title("", 480, on: Palette.Sea);
        return gallery;
    }

    /// <summary>Shows a page by its name.</summary>
    public void Show(string name) => Show(Array.FindIndex(pages, page => page.Name == name));

    void Turn(int by) => Show((shown + by + pages.Length) % pages.Length);

    void Show(int index)
    {
        page?.Destroy();
        shown = index;
        title.Value = $"{pages[index].Name}  {index + 1}/{pages.Length}";
        page = World.Build(() =>
        {
            var node = Node.Add(pages[index].Name).Fill(0, 110);
            pages[index].Build(node);
            return node.Attach<Group>();
        }).Node;
    }
}
