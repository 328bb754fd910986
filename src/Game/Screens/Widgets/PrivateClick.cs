using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Opens the links of a text in the browser.</summary>
public sealed class PrivateClick : Component
{
    public const string PRESS_COLOR = "#FF7500";

    /// <summary>Called with the link that is pressed.</summary>
    public Action<string>? PressAction { get; set; }

    public Action? UpAction { get; set; }

    Text? allWordInfo => Node.Get<Text>();

    protected override void Created()
    {
        var area = Node.GetOrAttach<TouchArea>();
        area.Down += pointer =>
        {
            if (GetLinkAt(pointer) is { } link) PressAction?.Invoke(link);
        };
        area.Up += _ => UpAction?.Invoke();
        area.Clicked += pointer =>
        {
            // The device opens web addresses only.
            if (GetLinkAt(pointer) is { } link) World.Device.OpenUrl(link.Contains("http", StringComparison.Ordinal) ? link : "http://" + link);
        };
    }

    string? GetLinkAt(Pointer pointer) => allWordInfo?.GetLinkAt(pointer.WorldPosition) is { Length: > 0 } link ? link : null;
}
