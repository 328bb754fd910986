using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Content that scrolls below a bar with a title.</summary>
public sealed class BaseScrollUI : Component
{
    public required Node topStaticLayer { get; init; }
    public required Node contentLayer { get; init; }
    public Text? contentTitle { get; init; }
    public Node? childrenLayer { get; init; }

    /// <summary>Whether to hide the title bar at the top, which doesn't scroll.</summary>
    public bool hideStaticTopTitle { get; init; }

    public void SetContentTitle(string title)
    {
        if (contentTitle.Exists()) contentTitle.Value = title;
    }

    public void SetContentHeight(float height) => contentLayer.Height = height;

    public void SetPosition(float y) => contentLayer.Y = y;

    /// <summary>Returns the node that holds the content's items.</summary>
    public Node? GetItemPoint() => childrenLayer;

    protected override void Started() => topStaticLayer.Active = !hideStaticTopTitle;
}
