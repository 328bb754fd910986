/*
 * Shows the cells of the bingo card and the drawn balls. A cell gets its data through SetData and
 * afterwards either jumps to its resting state with Refresh or animates with PlayTurnRed and
 * PlayWin.
 */
using System.Globalization;
using Coralby.Engine;

namespace Coralby.Game.MiniGames;

/// <summary>A cell of the bingo card.</summary>
partial class MiniGameBingoItem
{
    /// <summary>
    /// Kept by reference, so a change to selected shows at the next Refresh or Play.
    /// </summary>
    MiniGameBingoItemData data = null!;

    public void SetData(MiniGameBingoItemData cell)
    {
        data = cell;
        Refresh();
    }

    public void Refresh()
    {
        bingoNum.Value = bingoNum2.Value = data.num.ToString(CultureInfo.InvariantCulture);
        UpdatePrizeIcon();
        animator.Play(data.selected ? "RedIdle" : "Idle");
    }

    public void PlayTurnRed() => Play("Red");

    public void PlayWin() => Play("Win");

    void Play(string state)
    {
        // Keeps neighbouring cells from covering the animation.
        Node.MoveToFront();
        UpdatePrizeIcon();
        animator.Play(state);
    }

    void UpdatePrizeIcon()
    {
        // A coin takes precedence over a diamond, as in NextBall, and a selected cell shows
        // neither.
        coinIcon.Active = !data.selected && data.isCoin;
        diamondIcon.Active = !data.selected && !data.isCoin && data.isDiamond;
    }
}

/// <summary>A drawn ball. Each column of the card has its colour.</summary>
partial class MiniGameBingoBall
{
    /// <summary>
    /// Must equal NumbersPerColumn in MiniGameBingoCtrl, or colours and columns drift apart.
    /// </summary>
    const int NumbersPerColour = 15;

    public void SetVisible(bool isVisible) => Node.Active = isVisible;

    public void SetNum(int number)
    {
        // 15 gives 0, 16 gives 1 and 75 gives 4. The clamp keeps other numbers within the five
        // balls.
        var colour = Math.Clamp((number - 1) / NumbersPerColour, 0, 4);
        ReadOnlySpan<(Node Root, Text Number)> balls =
            [(redRoot, redTxt), (blueRoot, blueTxt), (greenRoot, greenTxt), (purpleRoot, purpleTxt), (yellowRoot, yellowTxt)];
        for (var i = 0; i < balls.Length; i++) balls[i].Root.Active = i == colour;
        balls[colour].Number.Value = number.ToString(CultureInfo.InvariantCulture);
    }
}
