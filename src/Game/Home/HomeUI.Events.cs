using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// The buttons of features and events. Each feature has a line in the list below, and all else in a file of its own:
//     partial class HomeUI
//     {
//         EventButtonWithRedPointController miniGamePuzzleBtn = null!;
//
//         EventButtonWithRedPointController AddPuzzle() => miniGamePuzzleBtn = rightEvents.Event(Icon.Puzzle, Role.Refuse);
//
//         void ShowPuzzle(ViewUpdateType type)
//         {
//             if (type == ViewUpdateType.Init) miniGamePuzzleBtn.Init(GameViewController.Instance.ShowMiniGamePuzzleUI);
//             miniGamePuzzleBtn.Node.Active = ...;
//         }
//     }
// Below the button stands the name that Event is given, or without one the time that is left: CountDown(miniGamePuzzleBtn, end) in ShowPuzzle.
// Init comes once for each opening, before anything is seen; the others whenever something may have changed.
partial class HomeUI
{
    const float StaysFor = 1.2f;

    readonly List<Node> finds = [];

    /// <summary>What this visit has sent on its way to buttons.</summary>
    int findCount;

    /// <summary>What a deal has brought is seen to arrive once, not with each visit until a window has shown it.</summary>
    bool ComesFromWin => Data.RewardFromGame != null;

    /// <param name="Button">Goes if the feature fails.</param>
    /// <param name="Bring">Lets arrive what the last deal has brought for it.</param>
    sealed record Feature(string Name, Component? Button, Action<ViewUpdateType> Show, Action? Bring = null)
    {
        /// <summary>The column that the button was made for.</summary>
        public Node? Side { get; } = Button?.Node.Parent;
    }

    Feature[] features = [];

    /// <summary>In the order in which their buttons stand.</summary>
    Feature[] AddFeatures() =>
    [
        new("level", null, ShowPlayerLevel),
        new("mission", AddCollectMission(), ShowCollectMission, BringCollectMission),
        new("free coins", AddFreeCoins(), ShowFreeCoins),
        new("daily reward", AddDailyReward(), ShowDailyReward),
        new("tournament", AddTournament(), ShowTournament),
        new("themes", AddThemes(), ShowThemes),
        new("puzzle", AddPuzzle(), ShowPuzzle, BringPuzzle),
        new("save the fish", AddSaveFish(), ShowSaveFish, BringSaveFish),
        new("ocean pass", AddOceanPass(), ShowOceanPass, BringOceanPass),
        new("dice", AddDice(), ShowDice, BringDice),
        new("treasure", AddTreasure(), ShowTreasure),
        new("bingo", AddBingo(), ShowBingo, BringBingo),
        new("piggy bank", AddPig(), ShowPig, BringPig),
        new("fish clash", AddFishClash(), ShowFishClash),
        new("wheel", AddWheel(), ShowWheel),
    ];

    /// <summary>What the last deal has brought flies to its buttons, one after the other.</summary>
    void BringFinds()
    {
        findCount = 0;
        foreach (var feature in features)
            try { feature.Bring?.Invoke(); }
            catch (Exception error) { World.Log.Error($"What was won for \"{feature.Name}\" could not be shown", error); }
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
        foreach (var feature in features)
            try { feature.Show(type); }
            catch (Exception error)
            {
                World.Log.Error($"The home screen goes on without its button \"{feature.Name}\"", error);
                if (feature.Button is { } failed) failed.Node.Active = false;
            }
        Spread();
    }

    /// <summary>When the right side is full, further buttons go to the left side.</summary>
    void Spread()
    {
        const int most = 5;
        var (shown, places) = (0, new Dictionary<Node, int> { [leftEvents] = 0, [rightEvents] = 0 });
        foreach (var feature in features)
        {
            if (feature is not { Button.Node: { } button, Side: { } side } || !places.ContainsKey(side)) continue;
            if (side == rightEvents && button.Active && ++shown > most) side = leftEvents;
            if (button.Parent != side) button.MoveTo(side);
            // Each keeps its place among its neighbours, whatever has come and gone.
            if (button.Index != places[side]) button.Index = places[side];
            places[side]++;
        }
    }
}
