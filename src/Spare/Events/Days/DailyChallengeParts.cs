using Coralby.Engine;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Events;

/// <summary>The crown of a day, with animations to appear and to disappear.</summary>
public sealed class DailyChallengeDayCellCrown : Component
{
    static readonly Clip[] states =
    [
        new Clip("Open", .4f).Alpha((0, 0), (.1f, 1)).Scale((0, 0), (.25f, 1.2f, Ease.OutQuad), (.4f, 1, Ease.InOutQuad)),
        new Clip("Invisible", 0).Alpha((0, 0)),
        new Clip("Select", .4f).Alpha((0, 1)).Scale((0, 1), (.15f, 1.2f, Ease.OutQuad), (.4f, 1, Ease.OutBack)),
        new Clip("Visible", 0).Alpha((0, 1)).Scale((0, 1)),
    ];

    /// <param name="parent">The node that the crown is added to.</param>
    /// <param name="solvedCount">How many of the day's deals are solved.</param>
    /// <param name="size">The size of the picture.</param>
    public static DailyChallengeDayCellCrown Build(Node parent, int solvedCount, float size)
    {
        var node = parent.Icon(DailyChallengeDayCell.Crown(solvedCount), size).Node;
        node.Attach<AlphaGroup>();
        node.Clips.Add(states).InitialState = "Visible";
        return node.Attach<DailyChallengeDayCellCrown>();
    }

    public void Play(string state) => Node.Clips.Play(state);
}

/// <summary>A bubble that shows a message for a short time.</summary>
public sealed class DailyChallengeTipMessage : Component
{
    const float TIPMESSAGE_AUTO_CLOSE_WAIT_TIME = 2.5f, CloseTime = .15f, Width = 560, Height = 120;

    static readonly Clip[] states =
    [
        new Clip("Open", .2f).Alpha((0, 0), (.1f, 1)).Scale((0, .8f), (.2f, 1, Ease.OutBack)),
        new Clip("Close", CloseTime).Alpha((0, 1), (CloseTime, 0)).Scale((0, 1), (CloseTime, .9f, Ease.InQuad)),
    ];

    Routine? closeRoutine;

    /// <summary>The texts that show the message: its shadow and the message itself.</summary>
    public required Text[] messageTexts { get; init; }

    public bool IsShown { get; private set; }

    public static DailyChallengeTipMessage Build(Node parent, float x = 0, float y = 0)
    {
        var node = parent.Panel(Width, Height, x, y, Role.Secondary);
        var shade = node.Text("", Width - 50, 2, y: -2, size: 32);
        shade.Tint = SKColors.White;
        node.Clips.Add(states).InitialState = "";
        node.GetOrAttach<AlphaGroup>().Alpha = 0;
        return node.Attach(new DailyChallengeTipMessage { messageTexts = [shade, node.Text("", Width - 50, 2, size: 32)] });
    }

    public void SetMessageText(string message)
    {
        foreach (var text in messageTexts) text.PlainText = message;
    }

    /// <summary>Shows the bubble. If it is already open, its time starts again.</summary>
    public void ShowTipMessage()
    {
        IsShown = true;
        Node.Clips.Play("Open");
        closeRoutine?.Stop();
        closeRoutine = RunAfter(TIPMESSAGE_AUTO_CLOSE_WAIT_TIME, () => HideTipMessage(withAnim: true));
    }

    public void HideTipMessage(bool withAnim)
    {
        closeRoutine?.Stop();
        if (!IsShown) return;
        IsShown = false;
        Node.Clips.Play("Close", from: withAnim ? 0 : CloseTime);
    }
}
