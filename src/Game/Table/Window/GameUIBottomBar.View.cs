/*
 * Builds the nodes of the lower bar: a row of round buttons and a tapping hand on the hint button.
 * Build only creates and places them; the buttons get their actions later, from Init and
 * InitEvent. The hand stays hidden until ShowTutorialClickEffect turns it on.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

partial class GameUIBottomBar
{
    /// <summary>How much of the window the bar takes.</summary>
    public const float Height = 154;

    const float ButtonSize = 94;

    ButtonInGame playMenuBtn = null!, hintBtn = null!;
    LongPressButtonController undoBtn = null!;
    Node tutorialClickItem = null!;

    public RemindUseItem RemindUseItem { get; private set; } = null!;

    public static GameUIBottomBar Build(Node parent)
    {
        var root = parent.Add("GameUIBottomBar").Place((0.5f, 0), (0, Height / 2), (Screen.DesignWidth, Height));
        var bar = root.Attach<GameUIBottomBar>();
        // The bar's centre rests 77 above the lower edge. An offset of -174 takes it to 97 below,
        // so the top of the bar ends 20 outside the window.
        TableBars.AddSlide(root, -Height - 20);
        root.Wave(Height);
        var row = root.Row(96, y: 19);
        bar.playMenuBtn = row.Round<ButtonInGame>("pause", Role.Price, ButtonSize).Named("Game_Menu");
        bar.hintBtn = row.Round<ButtonInGame>("hint", Role.Second, ButtonSize).Named("Game_Hint");
        bar.undoBtn = row.Round("undo", Role.Undo, ButtonSize).Named("Game_Undo").Node.Attach<LongPressButtonController>();
        bar.RemindUseItem = bar.hintBtn.Node.Attach<RemindUseItem>();
        bar.tutorialClickItem = AddTapHere(bar.hintBtn.Node);
        (bar.playMenuBtn.Node.Name, bar.hintBtn.Node.Name, bar.undoBtn.Node.Name) = ("Menu", "Hint", "Undo");
        return bar;
    }

    /// <summary>A hand that taps on a button.</summary>
    static Node AddTapHere(Node button)
    {
        const float size = 150, scale = 0.62f, tap = 0.8f;
        var hand = button.Add("TapHere").Place(4, -8, size, size);
        // The hand lies over the hint button, so it must not take the tap meant for that button.
        hand.Picture(Pictures.Of("tapping hand", new(size, size, static c => Lessons.Hand(c, size / 2, size / 2, scale)))).Touch = false;
        // The hand moves in by 0.3 s, rests until 0.42 s and is back at its starting point at 0.8
        // s, so the loop has no jump.
        hand.Clips.Add(new Clip("Tap", tap).Loop().Move((0, 10, -16), (0.3f, 0, 0, Ease.InQuad), (0.42f, 0, 0), (tap, 10, -16, Ease.InOutSine)));
        hand.Active = false;
        return hand;
    }
}
