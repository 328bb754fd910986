using Coralby.Engine;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Events;

/// <summary>The crown of a day, with animations to appear and to disappear.</summary>
public sealed class DailyChallengeDayCellCrown : Component
{
    static readonly AnimationClip[] stateClips =
    [
        new AnimationClip("Open", .4f).Alpha((0, 0), (.1f, 1)).Scale((0, 0), (.25f, 1.2f, Ease.OutQuad), (.4f, 1, Ease.InOutQuad)),
        new AnimationClip("Invisible", 0).Alpha((0, 0)),
        new AnimationClip("Select", .4f).Alpha((0, 1)).Scale((0, 1), (.15f, 1.2f, Ease.OutQuad), (.4f, 1, Ease.OutBack)),
        new AnimationClip("Visible", 0).Alpha((0, 1)).Scale((0, 1)),
    ];

    /// <param name="parent">The node that the crown is added to.</param>
    /// <param name="solvedDealCount">How many of the day's deals are solved.</param>
    /// <param name="size">The size of the picture.</param>
    public static DailyChallengeDayCellCrown Build(Node parent, int solvedDealCount, float size)
    {
        var node = parent.Icon(DailyChallengeDayCell.GetCrownPictureName(solvedDealCount), size).Node;
        node.Attach<AlphaGroup>();
        node.Animator.Add(stateClips).InitialClipName = "Visible";
        return node.Attach<DailyChallengeDayCellCrown>();
    }

    public void Play(string state) => Node.Animator.Play(state);
}

/// <summary>A bubble that shows a message for a short time.</summary>
public sealed class DailyChallengeTipMessage : Component
{
    const float TIPMESSAGE_AUTO_CLOSE_WAIT_TIME = 2.5f, CloseAnimationTime = .15f, Width = 560, Height = 120;

    static readonly AnimationClip[] stateClips =
    [
        new AnimationClip("Open", .2f).Alpha((0, 0), (.1f, 1)).Scale((0, .8f), (.2f, 1, Ease.OutBack)),
        new AnimationClip("Close", CloseAnimationTime).Alpha((0, 1), (CloseAnimationTime, 0)).Scale((0, 1), (CloseAnimationTime, .9f, Ease.InQuad)),
    ];

    Routine? closeRoutine;

    /// <summary>The texts that show the message: its shadow and the message itself.</summary>
    public required Text[] messageTexts { get; init; }

    public bool IsShown { get; private set; }

    public static DailyChallengeTipMessage Build(Node parent, float x = 0, float y = 0)
    {
        var node = parent.Panel(Width, Height, x, y, ColourRole.Secondary);
        var shade = node.Text("", Width - 50, 2, y: -2, size: 32);
        shade.Tint = SKColors.White;
        node.Animator.Add(stateClips).InitialClipName = "";
        node.GetOrAttach<AlphaGroup>().Alpha = 0;
        return node.Attach(new DailyChallengeTipMessage { messageTexts = [shade, node.Text("", Width - 50, 2, size: 32)] });
    }

    public void SetMessageText(string message)
    {
        foreach (var text in messageTexts) text.PlainText = message;
    }

    /// <summary>Shows the bubble. If it is already open, its timer restarts.</summary>
    public void ShowTipMessage()
    {
        IsShown = true;
        Node.Animator.Play("Open");
        closeRoutine?.Stop();
        closeRoutine = RunAfter(TIPMESSAGE_AUTO_CLOSE_WAIT_TIME, () => HideTipMessage(withAnim: true));
    }

    public void HideTipMessage(bool withAnim)
    {
        closeRoutine?.Stop();
        if (!IsShown) return;
        IsShown = false;
        Node.Animator.Play("Close", from: withAnim ? 0 : CloseAnimationTime);
    }
}
