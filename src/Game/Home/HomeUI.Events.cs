using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// The buttons of features and events. Each feature shows or hides its own, from a file of its own:
//     partial class HomeUI
//     {
//         partial void ShowPuzzle(ViewUpdateType type)
//         {
//             if (type == ViewUpdateType.Init) miniGamePuzzleBtn.Init(GameViewController.Instance.ShowMiniGamePuzzleUI);
//             miniGamePuzzleBtn.Node.Active = ...;
//         }
//     }
// Init comes once for each opening, before anything is seen; the others whenever something may have changed.
partial class HomeUI
{
    const float LandsAfter = .83f, StaysFor = 1.5f;

    partial void ShowPlayerLevel(ViewUpdateType type);
    partial void ShowCollectMission(ViewUpdateType type);
    partial void ShowStarChest(ViewUpdateType type);
    partial void ShowDailyReward(ViewUpdateType type);
    partial void ShowThemes(ViewUpdateType type);
    partial void ShowFreeCoins(ViewUpdateType type);
    partial void ShowTournament(ViewUpdateType type);
    partial void ShowWheel(ViewUpdateType type);
    partial void ShowPuzzle(ViewUpdateType type);
    partial void ShowSaveFish(ViewUpdateType type);
    partial void ShowOceanPass(ViewUpdateType type);
    partial void ShowDice(ViewUpdateType type);
    partial void ShowTreasure(ViewUpdateType type);
    partial void ShowBingo(ViewUpdateType type);
    partial void ShowPig(ViewUpdateType type);
    partial void ShowFishClash(ViewUpdateType type);

    /// <summary>Drops something that was won in a deal onto its event's button, which jumps when it lands.</summary>
    /// <param name="template">One of the flying items of the home screen, "HomePuzzleFlyItem" for example.</param>
    /// <param name="landed">Called when it lands, unless the player has opened a window or a deal by then.</param>
    public void FlyOnto(EventButtonWithRedPointController button, string template, Action? landed = null) => World.Pool.Take(template, taken =>
    {
        if (taken.Failed)
        {
            landed?.Invoke();
            return;
        }
        taken.Node.MoveTo(button.Node, Keep.Nothing);
        After(LandsAfter, () =>
        {
            button.PlayActivityAniByName("ZoomInOut");
            if (CanContinueWithOneByOne) landed?.Invoke();
        });
        After(StaysFor, () => World.Pool.GiveBack(taken.Node));
    });

    void RefreshEvents(ViewUpdateType type)
    {
        ShowPlayerLevel(type);
        ShowCollectMission(type);
        ShowStarChest(type);
        ShowDailyReward(type);
        ShowThemes(type);
        ShowFreeCoins(type);
        ShowTournament(type);
        ShowWheel(type);
        ShowPuzzle(type);
        ShowSaveFish(type);
        ShowOceanPass(type);
        ShowDice(type);
        ShowTreasure(type);
        ShowBingo(type);
        ShowPig(type);
        ShowFishClash(type);
        Spread();
    }

    /// <summary>When the right side is full, further buttons go to the left side.</summary>
    void Spread()
    {
        const int most = 5;
        var shown = 0;
        foreach (var button in (ReadOnlySpan<EventButtonWithRedPointController>)
        [
            miniGamePuzzleBtn, miniGameSaveFishBtn, miniGameOceanPassBtn, miniGameDiceBtn, homeEndlessRVItemBtn, miniGameBingoBtn, miniGamePigBtn,
            bigEatSmallBtn, luckyWheelBtn,
        ])
        {
            var side = button.Node.Active && ++shown > most ? leftEvents : rightEvents;
            if (button.Node.Parent != side) button.Node.MoveTo(side);
        }
    }
}
