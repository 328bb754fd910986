using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Screens;

/// <summary>Gives the text of a toggle different colours for on and off.</summary>
public sealed class SingleMarkTextToggle : Component
{
    public Text title { get; set; } = null!;
    public SKColor normalColor { get; set; }
    public SKColor highColor { get; set; }

    protected override void Created() => Node.GetOrAttach<Toggle>().ValueChanged += isOn => title.Tint = isOn ? highColor : normalColor;
}
