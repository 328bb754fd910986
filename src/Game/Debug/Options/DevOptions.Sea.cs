/*
 * Unlocks and buys fish by ID and switches the waves. Both fish options turn FishToBuy into a list
 * through Chosen, handle its fish one by one, and call for the home screen's guide once at the
 * end.
 */
using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Game.Debug;

// Options for fish and water.
partial class DevOptions
{
    /// <summary>The id that stands for all fish.</summary>
    const int EveryFish = 40000;

    [DevPanelOption(cat_fish, "选择鱼的id：", "Fish", 10004, Min = 40000, Max = 50000)]
    public int FishToBuy { get; set; } = 40001;

    [DevPanelOption(cat_fish, "解锁上面设定的鱼(40000代表所有鱼)", "Unlock the fish (40000: all)", 70005)]
    public void UnlockAFish()
    {
        foreach (var fish in Chosen(100)) root.AquariumController.UnlockAFish(fish);
        GameViewController.Instance.TryShowGuideUI(GameViewConfigEnum.HomeUI);
    }

    [DevPanelOption(cat_fish, "为当前水族馆购买上面设定的鱼(40000代表所有解锁鱼)", "Buy the fish for this tank (40000: all that are unlocked)", 70006)]
    public void BuyFish()
    {
        var sea = root.AquariumController;
        foreach (var fish in Chosen(101))
        {
            // Both checks run afresh for each fish, because a purchase can fill the tank: from
            // then on, the unlocked fish that are left only log a warning.
            if (!sea.IsFishUnlocked(fish)) Debugger.LogDWarning($"Fish {fish} is still locked.");
            else if (!sea.CanAddFishInAquarium(fish)) Debugger.LogDWarning("The tank is full.");
            else
            {
                sea.GetNewFish(fish, FishGotSourceType.from_backdoor);
                // Sent after GetNewFish, so that listeners find the fish already there.
                GameMain.Event.Broadcast(MessageEventName.FISH_GOT_NEW, fish);
            }
        }
        GameViewController.Instance.TryShowGuideUI(GameViewConfigEnum.HomeUI);
    }

    [DevPanelOption(cat_others, "是否计算并显示水波纹", "Waves on the water", 90002)]
    public bool ShowWaterWave
    {
        // Without a WaveManager this reads as false, and writes do nothing.
        get => WaveManager.Instance?.featureEnable ?? false;
        set
        {
            if (WaveManager.Instance is { } water) water.featureEnable = value;
        }
    }

    /// <summary>
    /// EveryFish itself isn't a fish, so counting begins one above it: 100 gives 40001 to 40100.
    /// Any other choice gives a list of just that ID.
    /// </summary>
    IEnumerable<int> Chosen(int all) => FishToBuy == EveryFish ? Enumerable.Range(EveryFish + 1, all) : [FishToBuy];
}
