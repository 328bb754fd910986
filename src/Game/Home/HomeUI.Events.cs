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
// The text below the button is the name that was passed to Event. Without a name it is the time that is left: call CountDown(miniGamePuzzleBtn, end)
// in ShowPuzzle.
// ShowPuzzle gets Init once per opening, before anything is visible, and the other types whenever something may have changed.
partial class HomeUI
{
    const float FindStayTime = 1.2f;

    readonly List<Node> finds = [];

    /// <summary>How many items have been sent to buttons during this visit.</summary>
    int findCount;

    /// <summary>Whether the player comes from a won deal. Items fly in only then, and not again on each visit.</summary>
    bool ComesFromWin => Data.RewardFromGame != null;

    /// <param name="Button">Hidden if the feature fails.</param>
    /// <param name="Bring">Flies in what the last deal has brought for the feature.</param>
    sealed record Feature(string Name, Component? Button, Action<ViewUpdateType> Show, Action? Bring = null)
    {
        /// <summary>The column that the button was made for.</summary>
        public Node? Side { get; } = Button?.Node.Parent;
    }

    Feature[] features = [];

    /// <summary>All features, in the order of their buttons.</summary>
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

    /// <summary>Flies what the last deal has brought to the buttons, one after the other.</summary>
    void BringFinds()
    {
        findCount = 0;
        foreach (var feature in features)
            try { feature.Bring?.Invoke(); }
            catch (Exception error) { World.Log.Error($"What was won for \"{feature.Name}\" could not be shown", error); }
    }

    /// <summary>Drops items that were won in a deal onto the button of their event. The button jumps when they land.</summary>
    /// <param name="template">One of the flying items of the home screen, "HomePuzzleFlyItem" for example.</param>
    /// <param name="landed">Called when the last item lands; at once if the player doesn't come from a won deal; never if the button is hidden.</param>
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
            var delay = findCount * RewardTiming.FindInterval;
            findCount++;
            After(delay, () => World.Pool.Take(template, taken => Fly(taken, isLast)));
        }

        void Fly(TakenNode taken, bool isLast)
        {
            if (!taken.Failed)
            {
                taken.Node.MoveTo(button.Node, Keep.Nothing);
                HomeFlyItem.ComeFromMiddle(taken.Node, isButtonLeft: button.Node.Parent == leftEvents);
                finds.Add(taken.Node);
            }
            After(RewardTiming.FindFlight, () =>
            {
                button.PlayActivityAniByName("ZoomInOut");
                if (isLast) landed?.Invoke();
            });
            After(FindStayTime, () => RemoveFind(taken.Node));
        }
    }

    /// <summary>Removes items that are still flying because the player left before they landed.</summary>
    void RemoveFinds()
    {
        foreach (var find in finds.ToArray()) RemoveFind(find);
    }

    void RemoveFind(Node? find)
    {
        if (find != null && finds.Remove(find)) World.Pool.GiveBack(find);
    }

    /// <summary>Updates the buttons of all features. If one fails, only its button is hidden, and the rest of the screen works.</summary>
    void RefreshEvents(ViewUpdateType type)
    {
        foreach (var feature in features)
            try { feature.Show(type); }
            catch (Exception error)
            {
                World.Log.Error($"The button \"{feature.Name}\" of the home screen has failed and is hidden", error);
                if (feature.Button is { } failed) failed.Node.Active = false;
            }
        ArrangeEventButtons();
    }

    /// <summary>When the right side is full, further buttons go to the left side.</summary>
    void ArrangeEventButtons()
    {
        const int maxOnRight = 5;
        var shown = 0;
        var places = new Dictionary<Node, int> { [leftEvents] = 0, [rightEvents] = 0 };
        foreach (var feature in features)
        {
            if (feature is not { Button.Node: { } button, Side: { } side } || !places.ContainsKey(side)) continue;
            if (side == rightEvents && button.Active)
            {
                shown++;
                if (shown > maxOnRight) side = leftEvents;
            }
            if (button.Parent != side) button.MoveTo(side);
            // Buttons keep their order, whichever of them come and go.
            if (button.Index != places[side]) button.Index = places[side];
            places[side]++;
        }
    }
}
