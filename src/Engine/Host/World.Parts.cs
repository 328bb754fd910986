namespace Coralby.Engine;

// The engine's parts, and the steps in which a frame uses them.
public sealed partial class World
{
    public Input Input { get; private set; } = null!;
    public Motion Motion { get; private set; } = null!;
    public Layouts Layouts { get; private set; } = null!;
    public DrawOrder DrawOrder { get; private set; } = null!;
    public Renderer Renderer { get; private set; } = null!;
    public Assets Assets { get; private set; } = null!;
    public Sounds Sounds { get; private set; } = null!;
    public Store Store { get; private set; } = null!;
    public Preferences Preferences { get; private set; } = null!;
    public Device Device { get; private set; } = null!;

    /// <summary>Reuses instances of the catalogue's templates, starting with the one that was returned last.</summary>
    public Pool Pool { get; private set; } = null!;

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
        Layouts = new(this);
        DrawOrder = new(this);
        Renderer = new(this);
        Assets = new(this);
        Pool = new(this, "AAPoolRoot");
        Sounds = new(this);
        Store = new(this);
        Preferences = new(this);
        Device = new(this);
    }

    void RemoveParts()
    {
        Sounds.StopAll();
        Store.Finish();
        Renderer.Dispose();
    }

    void StepInput() => Input.Step();

    void StepMotion()
    {
        Motion.Step();
        Renderer.Step();
    }

    void LayOut() => Layouts.Step();

    void StepSound() => Sounds.Step();
}
