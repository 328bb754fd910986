/*
 * Covers the window with a touch area and a line of text, and records a tap in SkipWinAni, which
 * other code has to poll. InitOnLevelStart must run before each deal: it supplies the window whose
 * state is checked and clears the last deal's skip.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>A tap anywhere skips the win animation; a line of text says so.</summary>
public sealed class GameUITapToSkipItem : Component
{
    const float FadeTime = 0.2f;

    AlphaGroup contentCG = null!;
    TouchArea clickBtn = null!;
    BaseGameUI gameUI = null!;

    /// <summary>Whether the player has tapped to skip the win animation.</summary>
    public bool SkipWinAni { get; private set; }

    public static GameUITapToSkipItem Build(Node parent)
    {
        var root = parent.Add("TapToSkipItem").Fill();
        root.Attach<WindowWidthFitter>();
        var item = root.Attach<GameUITapToSkipItem>();
        item.clickBtn = root.Attach<TouchArea>();
        item.clickBtn.Clicked += _ => item.OnClickSkip();
        item.contentCG = root.TapToSkip(110);
        return item;
    }

    public void InitOnLevelStart(BaseGameUI tempGameUI)
    {
        gameUI = tempGameUI;
        SkipWinAni = false;
        ShowTipItem(false, false);
    }

    public void ShowTipItem(bool isShow, bool withAni)
    {
        // Touch switches at once, even when the text is still fading.
        clickBtn.TakesTouch = isShow;
        // A fade that is still running would otherwise go on changing the alpha set below.
        World.Animations.Stop(contentCG.Node);
        if (withAni) contentCG.FadeTo(isShow ? 1 : 0, FadeTime);
        else contentCG.Alpha = isShow ? 1 : 0;
    }

    void OnClickSkip()
    {
        // A tap in another state only hides the text; it must not count as a skip.
        if (gameUI.GameLifeState == GameLevelLifeState.WinAnimation) SkipWinAni = true;
        ShowTipItem(false, false);
    }
}
