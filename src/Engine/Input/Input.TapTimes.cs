namespace Coralby.Engine;

// All times by which the game tells intended taps from accidental ones, in seconds.
partial class Input
{
    /// <summary>
    /// The longest time between the clicks of a double click. Many players double-click where one click would do. The
    /// first click may open or close a window, and the second one must not act on whatever is under the pointer then.
    /// </summary>
    public const double DoubleClickSeconds = .55;

    /// <summary>Two clicks on a card that are closer together count as one. Even hurried players tap only every 0.25 s.</summary>
    public const double MinClickInterval = .18;

    /// <summary>What players need to react to something new on the screen. A faster tap wasn't meant for it, and must cost nothing.</summary>
    public const double PlayerReactionSeconds = .3;

    /// <summary>What players need to notice that the window on which they were tapping has closed.</summary>
    public const double ClosedWindowReactionSeconds = .35;

    /// <summary>The longest pause between the taps of an impatient player.</summary>
    public const double MaxImpatientTapInterval = .8;

    /// <summary>The longest pause between taps in quick succession, which may go on when an animation has put another button in their place.</summary>
    public const float MaxQuickTapInterval = .5f;

    /// <summary>How long such taps are expected after an animation.</summary>
    public const float QuickTapGuardSeconds = 3;

    /// <summary>How long a window locks its buttons after it has opened, so that a slow double click doesn't hit one that spends something.</summary>
    public const float LockAfterOpening = .3f;

    /// <summary>How long a window locks its buttons after the player has chosen something, so that a double click doesn't take it back.</summary>
    public const float LockAfterChoice = .4f;

    /// <summary>How long a window locks its buttons after a tap that opens another one, so that a double click doesn't open two.</summary>
    public const float LockAfterLink = .5f;

    /// <summary>How long a window locks its buttons after the player has claimed something, so that the next tap doesn't hit what comes then.</summary>
    public const float LockAfterClaim = .6f;

    /// <summary>How long the results of a game lock their buttons, so that a player who is still tapping on the game doesn't skip them.</summary>
    public const float LockOfResults = 1.5f;

    /// <summary>
    /// How long a click on anything that costs something is ignored after the game has come to the front. The player
    /// may only have wanted to bring the game back, and some people double-click for that.
    /// </summary>
    const double FocusGracePeriodSeconds = .3;

    /// <summary>
    /// The click that brings the game to the front arrives within this many frames. On desktops
    /// where hovering alone brings it there, the first click comes later, and isn't ignored.
    /// </summary>
    const int MaxFocusToClickFrames = 6;
}
