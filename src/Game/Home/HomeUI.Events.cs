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

    static readonly (string Name, Action<HomeUI, ViewUpdateType> Show, Func<HomeUI, Node?> Button)[] features =
    [
        ("level", static (home, type) => home.ShowPlayerLevel(type), static _ => null),
        ("mission", static (home, type) => home.ShowCollectMission(type), static home => home.collectMissionItem?.Node),
        ("star chest", static (home, type) => home.ShowStarChest(type), static _ => null),
        ("daily reward", static (home, type) => home.ShowDailyReward(type), static home => home.dailyRewardBtn.Node),
        ("themes", static (home, type) => home.ShowThemes(type), static home => home.collectBtn.Node),
        ("free coins", static (home, type) => home.ShowFreeCoins(type), static home => home.freeCoinBtn.Node),
        ("tournament", static (home, type) => home.ShowTournament(type), static home => home.rankListBtn.Node),
        ("wheel", static (home, type) => home.ShowWheel(type), static home => home.luckyWheelBtn.Node),
        ("puzzle", static (home, type) => home.ShowPuzzle(type), static home => home.miniGamePuzzleBtn.Node),
        ("save the fish", static (home, type) => home.ShowSaveFish(type), static home => home.miniGameSaveFishBtn.Node),
        ("ocean pass", static (home, type) => home.ShowOceanPass(type), static home => home.miniGameOceanPassBtn.Node),
        ("dice", static (home, type) => home.ShowDice(type), static home => home.miniGameDiceBtn.Node),
        ("treasure", static (home, type) => home.ShowTreasure(type), static home => home.homeEndlessRVItemBtn.Node),
        ("bingo", static (home, type) => home.ShowBingo(type), static home => home.miniGameBingoBtn.Node),
        ("piggy bank", static (home, type) => home.ShowPig(type), static home => home.miniGamePigBtn.Node),
        ("fish clash", static (home, type) => home.ShowFishClash(type), static home => home.bigEatSmallBtn.Node),
    ];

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

    /// <summary>One feature that fails must not keep the player from all others: its button goes, and the screen stands.</summary>
    void RefreshEvents(ViewUpdateType type)
    {
        foreach (var (name, show, button) in features)
            try { show(this, type); }
            catch (Exception error)
            {
                World.Log.Error($"The home screen goes on without its button \"{name}\"", error);
                if (button(this) is { } failed) failed.Active = false;
            }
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
