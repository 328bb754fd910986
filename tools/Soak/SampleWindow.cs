using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Soak;

/// <summary>A window with a button for each window that it can open, and one that closes it. Records the callbacks that it gets in a diary.</summary>
public sealed class SampleWindow : UIWindowBase
{
    static readonly Clip
        openClip = new Clip("Open", 0.3f).On("Panel").Scale((0, 0.8f), (0.3f, 1, Ease.OutBack)),
        closeClip = new Clip("Close", 0.2f).On("Panel").Scale((0, 1), (0.2f, 0.9f)),
        cover = new Clip("Cover", 0.2f).Alpha((0, 1), (0.2f, 0.8f)),
        reveal = new Clip("Reveal", 0.2f).Alpha((0, 0.8f), (0.2f, 1)),
        invisible = new Clip("Invisible", 0.2f).Alpha((0, 1), (0.2f, 0)),
        visible = new Clip("Visible", 0.2f).Alpha((0, 0), (0.2f, 1));

    public List<string> Diary { get; } = [];

    public object? Data { get; private set; }

    /// <summary>Registers the sample as the template of a window.</summary>
    public static void Add(World world, GameViewConfigEnum view, bool hasAllClips = false, params GameViewConfigEnum[] linkedViews) =>
        world.Assets.Add(view.ToString(), parent => Build(parent, hasAllClips, view == GameViewConfigEnum.NavigationUI, linkedViews));

    static SampleWindow Build(Node parent, bool hasAllClips, bool isBar, GameViewConfigEnum[] linkedViews)
    {
        var root = parent.Add("Sample").Fill();
        var window = root.Attach<SampleWindow>();
        root.Attach<AlphaGroup>();
        UIWindowBaseAnimation.Add(root, hasAllClips ? [openClip, closeClip, cover, reveal, invisible, visible] : [openClip, closeClip]);
        var panel = root.Add("Panel");
        panel.Attach<SolidRectangle>();
        AddButton(panel, "Close", window.CloseView);
        foreach (var view in linkedViews) AddButton(panel, view.ToString(), () => KvUIMgr.Instance!.Show(view, view));
        if (isBar)
        {
            panel.Place((0.5f, 0), (0, 60), (700, 100));
            panel.Attach<Row>().Spacing = 10;
        }
        else
        {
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

    public override void InitExternalData(object? data)
    {
        base.InitExternalData(data);
        Diary.Clear();
        Data = data;
        Note("Init");
        if (data is Exception error) throw error;
    }

    public override void BeforeOpen() => Note(nameof(BeforeOpen));

    public override void AfterOpen() => Note(nameof(AfterOpen));

    public override void OnCover()
    {
        base.OnCover();
        Note(nameof(OnCover));
    }

    public override void OnReveal()
    {
        base.OnReveal();
        Note(nameof(OnReveal));
    }

    public override void BeforeClose() => Note(nameof(BeforeClose));

    public override void AfterClose() => Note(nameof(AfterClose));

    public override void OnRecycle()
    {
        base.OnRecycle();
        Note(nameof(OnRecycle));
    }

    public override IReadOnlyList<string> ListEventInterests() => ["sample"];

    public override void HandleEvent(EventData e) => Note("Heard");

    void Note(string what) => Diary.Add(what);
}
