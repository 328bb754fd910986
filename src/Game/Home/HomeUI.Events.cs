using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// The buttons of features and events. Each feature has a line in the list below, and all else in a file of its own:
//     partial class HomeUI
//     {
//         EventButtonWithRedPointController miniGamePuzzleBtn = null!;
//
//         EventButtonWithRedPointController AddPuzzleButton() => miniGamePuzzleBtn = rightColumn.Event(Icon.Puzzle, ColourRole.Refuse);
//
//         void ShowPuzzleButton(ViewUpdateType type)
//         {
//             if (type == ViewUpdateType.Init) miniGamePuzzleBtn.Init(GameViewController.Instance.ShowMiniGamePuzzleUI);
//             miniGamePuzzleBtn.Node.Active = ...;
//         }
//     }
// The text below the button is the name that was passed to Event. Without a name it is the time that is left: call miniGamePuzzleBtn.StartCountDown
// in ShowPuzzleButton.
// ShowPuzzleButton gets Init once per opening, before anything is visible, and the other types whenever something may have changed.
partial class HomeUI
{
    const float FlyingItemLifetime = 1.2f;

    readonly List<Node> flyingItems = [];

    /// <param name="Button">Hidden if the feature fails.</param>
    sealed record Feature(string Name, Component? Button, Action<ViewUpdateType> Show)
    {
        /// <summary>The column that the button was made for.</summary>
        public Node? Column { get; } = Button?.Node.Parent;
    }

    Feature[] homeFeatures = [];

    /// <summary>All features, in the order of their buttons.</summary>
    Feature[] CreateHomeFeatures() =>
    [
        new("level", null, ShowPlayerLevel),
        new("mission", AddCollectMissionItem(), ShowCollectMissionItem),
        new("free coins", AddFreeCoinsButton(), ShowFreeCoinsButton),
        new("daily reward", AddDailyRewardButton(), ShowDailyRewardButton),
        new("tournament", AddTournamentButton(), ShowTournamentButton),
        new("themes", AddThemesButton(), ShowThemesButton),
        new("puzzle", AddPuzzleButton(), ShowPuzzleButton),
        new("save the fish", AddSaveFishButton(), ShowSaveFishButton),
        new("ocean pass", AddOceanPassButton(), ShowOceanPassButton),
        new("dice", AddDiceButton(), ShowDiceButton),
        new("treasure", AddTreasureButton(), ShowTreasureButton),
        new("bingo", AddBingoButton(), ShowBingoButton),
        new("piggy bank", AddPigButton(), ShowPigButton),
        new("fish clash", AddFishClashButton(), ShowFishClashButton),
        new("wheel", AddWheelButton(), ShowWheelButton),
    ];

    /// <summary>
    /// Drops items that were won in a deal onto the button of their mini-game, one after the other. The button jumps whenever one lands.
    /// </summary>
    /// <param name="template">One of the flying items of the home screen, "HomePuzzleFlyItem" for example.</param>
    void FlyItemsOnto(EventButtonWithRedPointController button, string template, int count = 1)
    {
        for (var i = 0; i < count; i++) RunAfter(i * FlyingMiniGameItems.Interval, () => World.Pool.Take(template, Fly));

        void Fly(PoolTakeResult taken)
        {
            if (!taken.Failed)
            {
                taken.Node.SetParent(button.Node, PlacementToKeep.None);
                FlyingMiniGameItems.SetFlightDirection(taken.Node, isTargetOnLeft: button.Node.Parent == leftColumn);
                flyingItems.Add(taken.Node);
            }
            RunAfter(FlyingMiniGameItems.FlightTime, () => button.PlayActivityAniByName("ZoomInOut"));
            RunAfter(FlyingItemLifetime, () => RemoveFlyingItem(taken.Node));
        }
    }

    /// <summary>Removes items that are still flying because the player left before they landed.</summary>
    void RemoveFlyingItems()
    {
        foreach (var item in flyingItems.ToArray()) RemoveFlyingItem(item);
    }

    void RemoveFlyingItem(Node? item)
    {
        if (item != null && flyingItems.Remove(item)) World.Pool.Return(item);
    }

    /// <summary>Updates the buttons of all features. If one fails, only its button is hidden, and the rest of the screen works.</summary>
    void RefreshFeatureButtons(ViewUpdateType type)
    {
        foreach (var feature in homeFeatures)
            try { feature.Show(type); }
            catch (Exception error)
            {
                World.Log.Error($"The button \"{feature.Name}\" of the home screen has failed and is hidden", error);
                if (feature.Button is { } failed) failed.Node.Active = false;
            }
        ArrangeEventButtons();
    }

    /// <summary>Arranges the buttons in the two columns. If the right column is full, further buttons go to the left one.</summary>
    void ArrangeEventButtons()
    {
        const int maxOnRight = 5;
        var shown = 0;
        var places = new Dictionary<Node, int> { [leftColumn] = 0, [rightColumn] = 0 };
        foreach (var feature in homeFeatures)
        {
            if (feature is not { Button.Node: { } button, Column: { } side } || !places.ContainsKey(side)) continue;
            if (side == rightColumn && button.Active)
            {
                shown++;
                if (shown > maxOnRight) side = leftColumn;
            }
            if (button.Parent != side) button.SetParent(side);
            // Keeps the order of the buttons, no matter which of them are shown.
            if (button.Index != places[side]) button.Index = places[side];
            places[side]++;
        }
    }
}
