namespace Coralby.Engine;

// The engine's parts, and the steps in which a frame uses them.
public sealed partial class World
{
    public Input Input { get; private set; } = null!;
    public Motion Motion { get; private set; } = null!;
    public LayoutManager LayoutManager { get; private set; } = null!;
    public DrawOrder DrawOrder { get; private set; } = null!;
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

    void AddParts()
    {
        Root.Attach<Canvas>();
        Input = new(this);
        Motion = new(this);
        LayoutManager = new(this);
        DrawOrder = new(this);
        Renderer = new(this);
        Assets = new(this);
        Pool = new(this, "AAPoolRoot");
        Sounds = new(this);
        Storage = new(this);
        Preferences = new(this);
        Device = new(this);
    }

    void DisposeParts()
    {
        Sounds.StopAll();
        Storage.Finish();
        Renderer.Dispose();
    }

    void StepInput() => Input.Step();

    void StepMotion()
    {
        Motion.Step();
        Renderer.Step();
    }

    void LayOut() => LayoutManager.Step();

    void StepSound() => Sounds.Step();
}
