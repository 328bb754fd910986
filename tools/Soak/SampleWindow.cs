/*
 * Builds a small window in code and keeps a log of what the window framework calls on it. Add
 * registers a factory under the name of a view, and the factory calls Build, which puts together
 * the nodes, clips and buttons. Each InitExternalData starts a new log, and the other overrides
 * append their names to it in the order in which they are called.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Soak;

/// <summary>A window with a button for each window that it can open, and one that closes it. Records the callbacks that it gets.</summary>
public sealed class SampleWindow : UIWindowBase
{
    /// <summary>
    /// The clips are shared by all sample windows. Opening and closing scale the child named
    /// "Panel", so Build must keep that name. Reveal starts at the alpha 0.8 where cover ends, so
    /// that the window doesn't jump.
    /// </summary>
    static readonly AnimationClip
        openClip = new AnimationClip("Open", 0.3f).AnimateNode("Panel").Scale((0, 0.8f), (0.3f, 1, Ease.OutBack)),
        closeClip = new AnimationClip("Close", 0.2f).AnimateNode("Panel").Scale((0, 1), (0.2f, 0.9f)),
        cover = new AnimationClip("Cover", 0.2f).Alpha((0, 1), (0.2f, 0.8f)),
        reveal = new AnimationClip("Reveal", 0.2f).Alpha((0, 0.8f), (0.2f, 1)),
        invisibleClip = new AnimationClip("Invisible", 0.2f).Alpha((0, 1), (0.2f, 0)),
        visible = new AnimationClip("Visible", 0.2f).Alpha((0, 0), (0.2f, 1));

    public List<string> ReceivedCallbacks { get; } = [];

    public object? Data { get; private set; }

    /// <summary>Registers the sample as the template of a window.</summary>
    public static void Add(World world, GameViewConfigEnum view, bool hasOptionalClips = false, params GameViewConfigEnum[] openableViews) =>
        world.Assets.Add(view.ToString(), parent => Build(parent, hasOptionalClips, view == GameViewConfigEnum.NavigationUI, openableViews));

    static SampleWindow Build(Node parent, bool hasOptionalClips, bool isNavigationBar, GameViewConfigEnum[] openableViews)
    {
        var root = parent.Add("Sample").Fill();
        var window = root.Attach<SampleWindow>();
        root.Attach<AlphaGroup>();
        UIWindowBaseAnimation.Add(root, hasOptionalClips ? [openClip, closeClip, cover, reveal, invisibleClip, visible] : [openClip, closeClip]);
        var panel = root.Add("Panel");
        panel.Attach<SolidRectangle>();
        AddButton(panel, "Close", window.CloseView);
        // Each button keeps its own view, and the window manager is looked up only when the button
        // is tapped.
        foreach (var view in openableViews) AddButton(panel, view.ToString(), () => KvUIMgr.Instance!.Show(view, view));
        if (isNavigationBar)
        {
            panel.Place((0.5f, 0), (0, 60), (700, 100));
            panel.Attach<Row>().Spacing = 10;
        }
        else
        {
            // Must come after the buttons are added, since the height depends on their number.
            // Each takes 90 plus a spacing of 10, so Close and two others give 40 + 3 * 100 = 340.
            panel.Place(0, 0, 500, 40 + panel.Children.Count * 100);
            panel.Attach<Column>().Spacing = 10;
        }
        return window;
    }

    static void AddButton(Node panel, string name, Action action)
    {
        var node = panel.Add(name).Place(0, 0, 120, 90);
        node.Attach<SolidRectangle>().Tint = new(0xFF4FB6E8);
        node.Attach<Button>().OnClick(action);
    }

    /// <summary>
    /// Clears the log first, so that it covers only the current use of the window. Passing an
    /// exception as the data makes the window fail while it initializes. Data and the "Init" entry
    /// are set before the throw, so they can still be read afterwards.
    /// </summary>
    public override void InitExternalData(object? data)
    {
        base.InitExternalData(data);
        ReceivedCallbacks.Clear();
        Data = data;
        RecordCallback("Init");
        if (data is Exception error) throw error;
    }

    public override void BeforeOpen() => RecordCallback(nameof(BeforeOpen));

    public override void AfterOpen() => RecordCallback(nameof(AfterOpen));

    public override void OnCover()
    {
        base.OnCover();
        RecordCallback(nameof(OnCover));
    }

    public override void OnReveal()
    {
        base.OnReveal();
        RecordCallback(nameof(OnReveal));
    }

    public override void BeforeClose() => RecordCallback(nameof(BeforeClose));

    public override void AfterClose() => RecordCallback(nameof(AfterClose));

    /// <summary>
    /// The log isn't cleared here, so it stays readable until the next InitExternalData.
    /// </summary>
    public override void OnRecycle()
    {
        base.OnRecycle();
        RecordCallback(nameof(OnRecycle));
    }

    /// <summary>
    /// Asks for the event "sample". HandleEvent logs only that something was heard, not what.
    /// </summary>
    public override IReadOnlyList<string> ListEventInterests() => ["sample"];

    public override void HandleEvent(EventData e) => RecordCallback("Heard");

    void RecordCallback(string entry) => ReceivedCallbacks.Add(entry);
}
