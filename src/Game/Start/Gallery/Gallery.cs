/*
 * Shows sample pages one at a time above a foot with buttons. At makes a preview that builds the
 * gallery on the stage and opens a page by its name. Open, Turn and the buttons in the list go
 * through Show, which notes the position in at and takes the page's builder from chapters. Show
 * and List both hand a builder to Put, which destroys the old page before it builds the new one.
 * Build has to set the foot's texts and the language button before Created or Open uses them.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Effects;
using Coralby.Game.Screens;
using SoundBook = Coralby.Game.Sounds.SoundBook;

namespace Coralby.Game;

/// <summary>
/// Everything that screens are made of, a page for each thing: to look at, to touch and to copy from. The arrows lead through a
/// chapter, the list to all pages; words that come from the text table follow the language button.
/// </summary>
public sealed partial class Gallery : Component
{
    const float Foot = 110, Width = 640;

    static readonly string[] languages = ["en", "de", "fr", "es", "pt", "it", "jp", "kr"];

    /// <summary>
    /// Static initialisers run in the order of the text, so this table has to come before Names,
    /// which is filled from it. Names also counts on the order of the chapters: it takes the page
    /// names of the first three and only the chapter names of the rest, so a chapter put in among
    /// the first three changes which previews there are.
    /// </summary>
    static readonly Chapter[] chapters =
    [
        new("Widgets",
        [
            new("Buttons", Buttons), new("Round buttons", RoundButtons), new("Clever buttons", CleverButtons), new("Toggles", Toggles), new("Sliders", Sliders), new("Tabs", TabRows),
            new("Bars", Bars), new("Badges", Badges), new("Chips", Chips), new("Counters", Counters), new("Typing", Typing), new("Panels", Panels), new("Ribbons", Ribbons),
            new("Cells", Cells), new("Rewards", Rewards), new("Scrolling", Scrolling), new("Lists", Lists), new("Turning pages", TurningPages), new("Dragging", Dragging),
            new("Messages", Messages), new("Popup", Popup), new("Celebration", Celebration), new("Full screen", FullScreen),
        ]),
        new("Text", [new("Styles", Styles), new("Tags", Tags), new("Lines", Lines), new("Fitting", Fitting), new("Places", Places), new("Letters", Letters)]),
        new("Motion",
        [
            new("Tweens", Tweens), new("Easings", Easings), new("Sequences", Sequences), new("Ways", Ways), new("Clips", ClipStates), new("Small animations", Animations), new("Flights", Flights),
            new("Looks", Looks), new("Masks", Masks), new("Films", Films), new("Puppets", Puppets), new("Bent pictures", BentPictures), new("Backgrounds", Backgrounds), new("Crowd", Crowd),
        ]),
        new("Effects", [.. EffectBook.Names.Select(static name => new Page(name, page => Particles(page, name)))]),
        new("Sounds", [.. SoundBook.Names.Select(static name => new Page(name, page => Sound(page, name)))]),
    ];

    Text title = null!, place = null!;
    NormalButtonTextController language = null!;
    /// <summary>
    /// The node of the page or list on show; null until the first Put.
    /// </summary>
    Node? shown;
    (int Chapter, int Page) at;

    sealed record Page(string Name, Action<Node> Build);

    sealed record Chapter(string Name, Page[] Pages);

    /// <summary>Pages with a name of their own, and the chapters whose pages are named by what they show.</summary>
    public static IEnumerable<string> Names { get; } =
        [.. chapters[..3].SelectMany(static chapter => chapter.Pages).Select(static page => page.Name), .. chapters[3..].Select(static chapter => chapter.Name)];

    /// <summary>Opens it at a page, at the first one of a chapter, or at the list of all.</summary>
    public static Action<World> At(string name = "") => PreviewStage.Of(world => world.Build(() => Build(world.Root)).Open(name));

    /// <summary>
    /// The gallery is attached first because the buttons call its methods. Distances count from the
    /// middle: the titles reach to 160, and the right arrow begins at 214 - 42 = 172.
    /// </summary>
    static Gallery Build(Node parent)
    {
        var root = parent.Add("Gallery").Fill();
        var gallery = root.Attach<Gallery>();
        var foot = root.Bottom(Foot, "Foot");
        foot.Wave(Foot);
        Add("menu", Role.Price, -316, gallery.List);
        Add("left", Role.Second, -214, () => gallery.Turn(-1));
        Add("right", Role.Second, 214, () => gallery.Turn(1));
        gallery.language = foot.Button("", Role.Theme, 84, 76, 316);
        gallery.language.Init(gallery.ChangeLanguage);
        gallery.title = foot.Title("", 320, y: 8, size: 38, on: Palette.Sea);
        gallery.place = foot.Title("", 320, y: -32, size: 24, on: Palette.Sea);
        return gallery;

        void Add(string icon, Role role, float x, Action action)
        {
            var button = foot.Round(icon, role, 84, x);
            button.Node.Name = icon;
            button.Init(action);
        }
    }

    protected override void Created()
    {
        language.RefreshText(World.Language.ToUpperInvariant());
        World.Input.Keys.Down += key =>
        {
            // While a text field has the input, the arrows and Escape are left to it.
            if (World.Input.Field != null) return;
            if (key == Key.Left) Turn(-1);
            if (key == Key.Right) Turn(1);
            if (key == Key.Escape) List();
        };
    }

    /// <summary>
    /// The first match wins. A chapter's own name is tried before its pages and gives page 0; a
    /// name that fits nothing ends in the list.
    /// </summary>
    void Open(string name)
    {
        for (var chapter = 0; chapter < chapters.Length; chapter++)
        {
            var page = chapters[chapter].Name == name ? 0 : Array.FindIndex(chapters[chapter].Pages, page => page.Name == name);
            if (page < 0) continue;
            Show(chapter, page);
            return;
        }
        List();
    }

    void Turn(int by)
    {
        var count = chapters[at.Chapter].Pages.Length;
        // Adding count keeps the sum from going below zero: in a chapter of 6, left from page 0
        // gives (0 - 1 + 6) % 6 = 5, and right from page 5 gives 12 % 6 = 0. List leaves at alone,
        // so from there the arrows go on from the page shown last.
        Show(at.Chapter, (at.Page + by + count) % count);
    }

    void Show(int chapter, int page)
    {
        at = (chapter, page);
        var (name, pages) = chapters[chapter];
        Put(pages[page].Name, pages[page].Build);
        place.PlainText = $"{name} {page + 1}/{pages.Length}";
    }

    void ChangeLanguage()
    {
        // IndexOf gives -1 for a language that isn't in the list, so the next one is then the
        // first, en. After kr, (7 + 1) % 8 = 0 leads back to en too.
        World.Language = languages[(Array.IndexOf(languages, World.Language) + 1) % languages.Length];
        language.RefreshText(World.Language.ToUpperInvariant());
    }

    /// <summary>All pages, a tab for each chapter.</summary>
    void List()
    {
        place.PlainText = "";
        Put("Gallery", page =>
        {
            var panel = page.Panel(710, 1180);
            var list = panel.List(660, 1020, 0, -50);
            panel.Tabs([.. chapters.Select(static chapter => chapter.Name)], 660, 76, 0, 520).Bind(chapter =>
            {
                var pages = chapters[chapter].Pages;
                list.Spacing = 10;
                // Two pages to a row, rounded up: the 23 widgets take 12 rows, and the right
                // button of the last row would have index 23 and is hidden.
                list.Show((pages.Length + 1) / 2, 74, row =>
                {
                    var pair = list.Take(static node =>
                    {
                        var box = node.Box(650, 74);
                        return box.Attach(new Pair(box.Button("", Role.Second, 315, 70, -164), box.Button("", Role.Second, 315, 70, 164)));
                    });
                    Fill(pair.Left, row * 2);
                    Fill(pair.Right, row * 2 + 1);
                    return pair;
                });

                void Fill(NormalButtonController button, int index)
                {
                    // Set both ways, so that a button hidden for one row shows again if its pair
                    // serves another.
                    button.Node.Active = index < pages.Length;
                    if (index >= pages.Length) return;
                    // Only the label is shortened; the button opens the page by its index. The
                    // prefixes go first, because they would no longer match once the underscores
                    // are spaces: au_game_Collect1 becomes game Collect1.
                    button.buttonInfoLabel!.PlainText = pages[index].Name.Replace("Effect_", "").Replace("au_", "").Replace('_', ' ');
                    button.Init(() => Show(chapter, index));
                }
            }, at.Chapter);
        });
    }

    void Put(string name, Action<Node> build)
    {
        shown?.Destroy();
        title.PlainText = name;
        shown = World.Build(() =>
        {
            // Behind the foot, whose wave is not everywhere as high.
            var page = Node.Add(name).Fill(0, Foot - 24);
            // The page is added after the foot and would otherwise cover it.
            page.ToBack();
            build(page);
            return page.Attach<Group>();
        }).Node;
    }

    /// <summary>A panel as high as what is added to it, one thing below the other.</summary>
    static Node Sheet(Node page, float spacing = 30)
    {
        var panel = page.Panel(710, 900);
        var sheet = panel.Column(spacing);
        panel.Attach(new Hugging { Content = sheet, Margin = 76 });
        return sheet;
    }

    /// <summary>Room for a sample, with what it shows above it.</summary>
    static Node Sample(Node sheet, string name, float height)
    {
        // For a height of 100 the outer box is 140 high and reaches from -70 to 70. The sample,
        // moved down by 20, takes -70 to 30, which leaves the upper 40 for the name at 54.
        var box = sheet.Box(Width, height + 40, name: name);
        box.Note(name, Width, y: height / 2 + 4).Node.Name = "Name";
        return box.Box(Width, height, y: -20, name: "Sample");
    }

    sealed class Pair(NormalButtonController left, NormalButtonController right) : Component
    {
        public NormalButtonController Left => left;
        public NormalButtonController Right => right;
    }
}
