namespace Coralby.Engine;

// The engine's layers, in the order in which a frame uses them.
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

    /// <summary>Instances of the catalogue's templates, the last idle one first.</summary>
    public Pool Pool { get; private set; } = null!;

    /// <summary>The player's language, as the game names it: it decides how Chinese signs look. Texts follow at once.</summary>
    public string Language
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            MarkChanged();
            Tell(LanguageChanged, nameof(LanguageChanged));
        }
    } = "en";

    /// <summary>Everything that shows texts of the language fills them again.</summary>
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
