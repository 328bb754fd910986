using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// The buttons of features and events. Each feature shows or hides its own, with a line in the list below and an operation in a file of its own:
//     partial class HomeUI
//     {
//         void ShowPuzzle(ViewUpdateType type)
//         {
//             if (type == ViewUpdateType.Init) miniGamePuzzleBtn.Init(GameViewController.Instance.ShowMiniGamePuzzleUI);
//             miniGamePuzzleBtn.Node.Active = ...;
//         }
//     }
// Init comes once for each opening, before anything is seen; the others whenever something may have changed.
partial class HomeUI
{
    const float StaysFor = 1.2f;

    readonly List<Node> finds = [];

    /// <summary>What this visit has sent on its way to buttons.</summary>
    int findCount;

    /// <summary>What a deal has brought is seen to arrive once, not with each visit until a window has shown it.</summary>
    bool ComesFromWin => Data.RewardFromGame != null;

    static readonly (string Name, Action<HomeUI, ViewUpdateType> Show, Func<HomeUI, Node?> Button)[] features =
    [
        ("level", static (home, type) => home.ShowPlayerLevel(type), static _ => null),
        ("mission", static (home, type) => home.ShowCollectMission(type), static home => home.collectMissionItem?.Node),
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

    /// <summary>What the last deal has brought them.</summary>
    static readonly (string Name, Action<HomeUI> Bring)[] feeding =
    [
        ("mission", static home => home.BringCollectMission()),
        ("puzzle", static home => home.BringPuzzle()),
        ("save the fish", static home => home.BringSaveFish()),
        ("ocean pass", static home => home.BringOceanPass()),
        ("dice", static home => home.BringDice()),
        ("bingo", static home => home.BringBingo()),
        ("piggy bank", static home => home.BringPig()),
    ];

    /// <summary>What the last deal has brought flies to its buttons, one after the other.</summary>
    void BringFinds()
    {
        findCount = 0;
        foreach (var (name, bring) in feeding)
            try { bring(this); }
            catch (Exception error) { World.Log.Error($"What was won for \"{name}\" could not be shown", error); }
    }

    /// <summary>Drops things that were won in a deal onto their event's button, one for each. The button jumps when they land.</summary>
    /// <param name="template">One of the flying items of the home screen, "HomePuzzleFlyItem" for example.</param>
    /// <param name="landed">Called when the last one lands.</param>
    void FlyOnto(EventButtonWithRedPointController button, string template, int count, Action? landed = null)
    {
        if (!button.Node.Active) return;
        if (!ComesFromWin)
        {
            landed?.Invoke();
            return;
        }
        for (var i = 0; i < count; i++)
        {
            var isLast = i == count - 1;
            After(findCount++ * Homecoming.Beat, () => World.Pool.Take(template, taken =>
            {
                if (!taken.Failed)
                {
                    taken.Node.MoveTo(button.Node, Keep.Nothing);
                    HomeFlyItem.ComeFrom(taken.Node, isLeft: button.Node.Parent == leftEvents);
                    finds.Add(taken.Node);
                }
                After(Homecoming.FindFlight, () =>
                {
                    button.PlayActivityAniByName("ZoomInOut");
                    if (isLast) landed?.Invoke();
                });
                After(StaysFor, () => ForgetFind(taken.Node));
            }));
        }
    }

    /// <summary>The player has left before all had landed.</summary>
    void ForgetFinds()
    {
        foreach (var find in finds.ToArray()) ForgetFind(find);
    }

    void ForgetFind(Node? find)
    {
        if (find != null && finds.Remove(find)) World.Pool.GiveBack(find);
    }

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
        var (shown, places) = (0, new Dictionary<Node, int> { [leftEvents] = 3, [rightEvents] = 0 });
        foreach (var button in (ReadOnlySpan<EventButtonWithRedPointController>)
        [
            miniGamePuzzleBtn, miniGameSaveFishBtn, miniGameOceanPassBtn, miniGameDiceBtn, homeEndlessRVItemBtn, miniGameBingoBtn, miniGamePigBtn,
            bigEatSmallBtn, luckyWheelBtn,
        ])
        {
            var side = button.Node.Active && ++shown > most ? leftEvents : rightEvents;
            if (button.Node.Parent != side) button.Node.MoveTo(side);
            // Each keeps its place among its neighbours, whatever has come and gone.
            if (button.Node.Index != places[side]) button.Node.Index = places[side];
            places[side]++;
        }
    }
}
