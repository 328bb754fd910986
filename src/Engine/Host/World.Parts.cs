namespace Coralby.Engine;

// The engine's subsystems and their updates in each frame.
public sealed partial class World
{
    public Input Input { get; private set; } = null!;
    public AnimationSystem Animations { get; private set; } = null!;
    public LayoutManager LayoutManager { get; private set; } = null!;
    public DrawOrderBuilder DrawOrderBuilder { get; private set; } = null!;
    public Renderer Renderer { get; private set; } = null!;
    public Assets Assets { get; private set; } = null!;
    public Sounds Sounds { get; private set; } = null!;
    public FileStorage Storage { get; private set; } = null!;
    public Preferences Preferences { get; private set; } = null!;
    public Device Device { get; private set; } = null!;

    /// <summary>Reuses instances of templates, starting with the one that was returned last.</summary>
    public NodePool Pool { get; private set; } = null!;

    /// <summary>
    /// The language of all texts, as <see cref="Device.Language"/> names it. It
    /// also decides which form Chinese characters have. Texts change at once.
    /// </summary>
    public string Language
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            MarkChanged();
            Raise(LanguageChanged, nameof(LanguageChanged));
        }
    } = "en";

    /// <summary>Raised when the language has changed. Listeners set their texts again.</summary>
    public event Action? LanguageChanged;

    void CreateSubsystems()
    {
        Root.Attach<Canvas>();
        Input = new(this);
        Animations = new(this);
        LayoutManager = new(this);
        DrawOrderBuilder = new(this);
        Renderer = new(this);
        Assets = new(this);
        Pool = new(this, "AAPoolRoot");
        Sounds = new(this);
        Storage = new(this);
        Preferences = new(this);
        Device = new(this);
    }

    void DisposeSubsystems()
    {
        Sounds.StopAll();
        Storage.Finish();
        Renderer.Dispose();
    }

    void UpdateInput() => Input.Step();

    void UpdateMotion()
    {
        Animations.Step();
        Renderer.Step();
    }

    void LayOut() => LayoutManager.Step();

    void UpdateSound() => Sounds.Step();
}
