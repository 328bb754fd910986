/*
 * Asks whether to leave a deal and reports the answer through one of two callbacks.
 * InitExternalData fills in the losses and, if the table has a strongbox, flies the window's
 * strongbox in from there. Quit closes at once, while Resume first runs a coroutine that sends the
 * strongbox back. hasQuit tells AfterClose which way the window ended, because the closing event
 * is broadcast only if the player didn't quit.
 */
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

/// <param name="goldValue">Coins that are lost with the deal.</param>
/// <param name="starValue">Stars that are lost with the deal.</param>
/// <param name="quitAction">Leaves the deal.</param>
/// <param name="resumeAction">Continues the deal.</param>
/// <param name="strongboxIcon">The strongbox on the card table, from which the window's strongbox flies in; null if there is none.</param>
public sealed record BetQuitConfirmUIData(int goldValue, int starValue, Action quitAction, Action resumeAction, Node? strongboxIcon);

/// <summary>Asks for confirmation before the player leaves a deal played for a stake, and shows what they would lose.</summary>
public sealed class BetQuitConfirmUI : UIWindowBase<BetQuitConfirmUIData>
{
    const float FlightTime = .5f, FlightDelay = .16f, StrongboxIconScale = .3f;

    NormalButtonTextController quitBtn = null!, resumeBtn = null!;
    Node safeBoxCloseImage = null!;
    Text goldText = null!, starText = null!;
    bool hasQuit;

    public static BetQuitConfirmUI Build(Node parent)
    {
        var window = UiKit.BuildPicturePopup<BetQuitConfirmUI>(parent, "BetMode_quit_title", "BetMode_quit_text",
            WaterArt.View(WaterPalette.Deep, UiKit.PopupPictureWidth, 400), 930, static (ui, popup) =>
        {
            ui.safeBoxCloseImage = popup.PictureArea.Icon(Icon.Chest, 230, 0, 36).Node;
            var inside = popup.PictureArea.Row(12, y: -128);
            inside.Icon(Icon.Coin, 68);
            ui.goldText = inside.Amount("", size: 48);
            inside.Icon(Icon.Star, 68);
            ui.starText = inside.Amount("", size: 48);
            ui.resumeBtn = popup.Footer.Button("BetMode_resume", ColourRole.Main, 400, 108, y: 62);
            ui.quitBtn = popup.Footer.Button("BetMode_quit", ColourRole.Refuse, 320, 84, y: -54).IgnoreAccidentalTaps();
        }, ColourRole.Theme, footerHeight: 262);
        // The header's close button would end the window without calling quitAction or
        // resumeAction.
        window.GetHeader().SetCloseButtonShowState(false);
        return window;
    }

    public override void AfterClose()
    {
        base.AfterClose();
        if (!hasQuit) GameMain.Event.Broadcast(MessageEventName.UI_CLOSE_QUIT_CONFIRM_BET);
    }

    protected override void DoAndroidBack()
    {
        // The back key counts as Resume. While the buttons are locked it is ignored, so the flight
        // back isn't started a second time.
        if (!CurrentButtonLockState) Resume();
    }

    protected override void InitExternalData(BetQuitConfirmUIData data)
    {
        GameMain.Event.Broadcast(MessageEventName.UI_SHOW_QUIT_CONFIRM_BET);
        // Cleared for each showing; a value left from an earlier quit would suppress the closing
        // event.
        hasQuit = false;
        goldText.PlainText = $"{data.goldValue}";
        starText.PlainText = $"{data.starValue}";
        quitBtn.Init(Quit);
        resumeBtn.Init(Resume);
        if (data.strongboxIcon is not { } icon) return;
        // The resting place has to be read before the next line moves the strongbox onto the
        // table's icon, since the flight ends there.
        var place = safeBoxCloseImage.WorldPosition;
        (safeBoxCloseImage.WorldPosition, safeBoxCloseImage.Scale) = (icon.WorldPosition, new(StrongboxIconScale));
        safeBoxCloseImage.MoveToWorldPosition(place, FlightTime).Ease(Ease.OutSine);
        safeBoxCloseImage.ScaleTo(1, FlightTime);
    }

    void Quit()
    {
        // Set before CloseView because AfterClose reads it.
        hasQuit = true;
        CloseView();
        Data.quitAction();
    }

    void Resume() => Run(ReturnStrongboxAndResume(), "the box on its way back");

    /// <summary>
    /// Takes .16 + .5 = .66 seconds with a strongbox, and only the delay of .16 without one. The
    /// buttons stay locked meanwhile, so Quit can't be tapped during the flight.
    /// </summary>
    IEnumerator<Wait> ReturnStrongboxAndResume()
    {
        LockAllButton();
        yield return Wait.Seconds(FlightDelay);
        if (Data.strongboxIcon is { } icon)
        {
            // Not waited for: it takes as long as the move below, so both end together.
            safeBoxCloseImage.ScaleTo(StrongboxIconScale, FlightTime);
            yield return Wait.For(safeBoxCloseImage.MoveToWorldPosition(icon.WorldPosition, FlightTime).Ease(Ease.InSine));
        }
        CloseView();
        Data.resumeAction();
    }
}
