using System.Numerics;
using System.Text;

namespace Coralby.Engine;

// The player's taps, drags and keys, all sent through the real input.
public partial class TestPlay
{
    /// <summary>The world that the player sees and touches: the game, or a video that covers it.</summary>
    World FrontWorld => World.FrontWorld;

    /// <summary>Taps a node: "NavigationUI/Play" is the first Play anywhere below a NavigationUI. Fails when a player could not touch it.</summary>
    public void Tap(string path) => Tap(Find(path));

    public void Tap(Node node) => Press(node, 0);

    /// <summary>Taps a position in the world. (0, 0) is the middle of the screen, and y points up.</summary>
    public void Tap(float x, float y) => Press(new Vector2(x, y), 0);

    /// <summary>Holds the finger on a node for some time.</summary>
    public void Press(string path, double seconds) => Press(Find(path), seconds);

    public void Press(Node node, double seconds) => Press(FindTouchablePlace(node), seconds);

    /// <summary>Drags a node to the middle of another.</summary>
    public void Drag(string path, string to, double seconds = 0.3) => Drag(Find(path), GetCentre(Find(to)), seconds);

    public void Drag(Node node, Node to, double seconds = 0.3) => Drag(node, GetCentre(to), seconds);

    public void Drag(Node node, Vector2 to, double seconds = 0.3)
    {
        PointerDown(node);
        MovePointerTo(to, seconds);
        PointerUp();
    }

    /// <summary>Puts the finger down and leaves it there.</summary>
    public void PointerDown(Node node) => PointerDown(FindTouchablePlace(node));

    public void PointerDown(string path) => PointerDown(Find(path));

    public void PointerDown(Vector2 point)
    {
        FrontWorld.Input.MovePointer(FrontWorld.Screen.ToPixels(point));
        FrontWorld.Input.PressPointer();
        Step();
    }

    /// <summary>Moves the finger to a position in the world.</summary>
    public void MovePointerTo(Vector2 point, double seconds = 0.3)
    {
        var from = FrontWorld.Input.PointerWorldPosition;
        var frames = Math.Max(1, (int)Math.Round(seconds / FrameTime));
        for (var i = 1; i <= frames; i++)
        {
            FrontWorld.Input.MovePointer(FrontWorld.Screen.ToPixels(Vector2.Lerp(from, point, i / (float)frames)));
            Step();
        }
    }

    public void PointerUp()
    {
        FrontWorld.Input.ReleasePointer();
        Step();
    }

    /// <summary>Turns the wheel over a node; up is positive.</summary>
    public void TurnMouseWheel(string path, float notches)
    {
        FrontWorld.Input.MovePointer(FrontWorld.Screen.ToPixels(FindTouchablePlace(Find(path))));
        FrontWorld.Input.TurnWheel(0, notches);
        Step();
    }

    public void Key(Key key)
    {
        FrontWorld.Input.PressKey(key);
        Step();
        FrontWorld.Input.ReleaseKey(key);
        Step();
    }

    public void Type(string text)
    {
        FrontWorld.Input.TypeText(text);
        Step();
    }

    /// <summary>Returns the first active node of a path; each part may lie at any depth below the one before. Fails when there is none.</summary>
    public Node Find(string path) => TryFind(path)
        ?? throw new TestFailure($"There is no {path}{(Search(FrontWorld.Root, path.Split('/'), 0, activeOnly: false) is { } hidden ? $"; {hidden.Path} is inactive" : "")}.\n"
            + DescribeScreen());

    public Node? TryFind(string path) => Search(FrontWorld.Root, path.Split('/'), 0, activeOnly: true);

    /// <summary>Lists what a player could touch now, the topmost first, and what locks the input.</summary>
    public string DescribeScreen()
    {
        var text = new StringBuilder("On screen, the topmost first:");
        var layers = FrontWorld.DrawOrderBuilder.Build();
        Node? last = null;
        for (int i = layers.Count - 1, lines = 0; i >= 0 && lines < 30; i--)
        {
            var node = layers[i].Visual.Node;
            if (!layers[i].TakesTouch || node == last) continue;
            text.Append("\n  ").Append(node.Path);
            last = node;
            lines++;
        }
        if (last == null) text.Append(" nothing that takes touches");
        if (FrontWorld.Input.IsLocked) text.Append("\nLocked by ").Append(ListLockOwners());
        return text.ToString();
    }

    void Press(Vector2 point, double seconds)
    {
        PointerDown(point);
        Step(seconds);
        PointerUp();
    }

    /// <summary>Returns a place where a touch reaches the node: its middle, or else its first uncovered part.</summary>
    Vector2 FindTouchablePlace(Node node)
    {
        if (FrontWorld.Input.IsLocked) throw new TestFailure($"{node.Path} cannot be touched: the input is locked by {ListLockOwners()}.");
        for (var up = node; up != null; up = up.Parent)
            if (up.BlocksTouches) throw new TestFailure($"{node.Path} cannot be touched: {up.Name} takes no touches now.\n{DescribeScreen()}");
        var (low, high) = node.Bounds;
        Visual? above = null;
        var isOutside = true;
        for (var i = 0; i <= TouchProbeRowCount * TouchProbeColumnCount; i++)
        {
            var part = i == 0 ? new(0.5f) : new Vector2((i - 1) % TouchProbeColumnCount + 0.5f,
                (i - 1) / TouchProbeColumnCount + 0.5f) / new Vector2(TouchProbeColumnCount, TouchProbeRowCount);
            var point = node.PointToWorld(Vector2.Lerp(low, high, part));
            var pixels = FrontWorld.Screen.ToPixels(point);
            if (pixels.X < 0 || pixels.Y < 0 || pixels.X > FrontWorld.Screen.SizeInPixels.X || pixels.Y > FrontWorld.Screen.SizeInPixels.Y) continue;
            isOutside = false;
            var hit = FrontWorld.Input.FindTopmost(pixels);
            if (hit != null && (hit.Node.IsWithin(node) || node.IsWithin(hit.Node))) return point;
            above ??= hit;
        }
        var reason = !node.ActiveInTree ? "it is inactive"
            : isOutside ? "it lies outside of the window"
            : above != null ? $"{above} lies above it"
            : "nothing there takes touches";
        throw new TestFailure($"{node.Path} cannot be touched: {reason}.\n{DescribeScreen()}");
    }

    const int TouchProbeRowCount = 12, TouchProbeColumnCount = 5;

    static Vector2 GetCentre(Node node)
    {
        var (low, high) = node.Bounds;
        return node.PointToWorld((low + high) / 2);
    }

    string ListLockOwners() => string.Join(", ", FrontWorld.Input.Locks.Select(static hold => hold.Owner));

    static Node? Search(Node node, string[] nodeNames, int nameIndex, bool activeOnly)
    {
        foreach (var child in node.Children)
        {
            if (activeOnly && (!child.Active || child.Invisible)) continue;
            var isMatch = child.Name == nodeNames[nameIndex];
            if (isMatch && nameIndex == nodeNames.Length - 1) return child;
            if (Search(child, nodeNames, isMatch ? nameIndex + 1 : nameIndex, activeOnly) is { } found) return found;
        }
        return null;
    }
}
