/*
 * Checks the tables behind a player's items, levels, shop, deals and aquarium, above all the links
 * between them: ids that must exist elsewhere, defaults that a new player must own, and goals that
 * must be reachable. Rules about one row go through the checker that ForEachRow passes in, while
 * rules across rows or tables add to the shared errors list. Several callbacks carry a running
 * value from row to row, such as the last level, the sum of goals or the tanks won, so they depend
 * on rows coming in the table's order. CheckAquariumConfigs ends by calling CheckOceanTourConfigs,
 * which replays the tour's goals against the tables of tanks and decorations.
 */
using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Config;

// Checks for the player's items, the deals and the aquarium.
public sealed partial class ConfigValidator
{
    void CheckPlayerConfigs()
    {
        ForEachRow<ItemConfig>((row, checker) =>
        {
            // Whole-number division drops the last three digits: item 24001 must have class 24.
            checker.Require(row.ItemClass == row.ID / 1000, nameof(row.ItemClass), $"the class of {row.ID} is {row.ID / 1000}.");
            checker.CheckAssetExists(nameof(row.IconName), row.IconName);
            checker.CheckAssetExists(nameof(row.SingleIconName), row.SingleIconName);
            checker.CheckAssetExists(nameof(row.EndlessRVIconName), row.EndlessRVIconName);
        });

        ForEachRow<BackgroundSourceConfig>((row, checker) =>
        {
            checker.CheckItemExists(nameof(row.Id), row.Id);
            checker.CheckTextExists(nameof(row.BgTitle), row.BgTitle);
            checker.CheckAssetExists(nameof(row.BgSmallName), row.BgSmallName);
            // The rule binds only the background that a new player starts with; the others pass by
            // their id and may unlock at any level.
            checker.Require(row.Id != GetSetting(FeatureConfigEnum.CommonConst_InitChooseBackground) || row.UnlockLv <= 1, nameof(row.UnlockLv),
                "a new player needs this background at level 1.");
        });
        CheckIdsInSetting<BackgroundSourceConfig>(FeatureConfigEnum.CommonConst_InitChooseBackground, row => row.Id);
        ForEachRow<CardBackSourceConfig>((row, checker) =>
        {
            checker.CheckItemExists(nameof(row.Id), row.Id);
            checker.CheckAssetExists(nameof(row.CardBackName), row.CardBackName);
            checker.Require(row.Id != GetSetting(FeatureConfigEnum.CommonConst_InitChooseCardBack) || row.InitUnlock == 1, nameof(row.InitUnlock),
                "a new player needs this card back.");
        });
        CheckIdsInSetting<CardBackSourceConfig>(FeatureConfigEnum.CommonConst_InitChooseCardBack, row => row.Id);
        ForEachRow<CardDeckConfig>((row, checker) =>
        {
            checker.CheckItemExists(nameof(row.Id), row.Id);
            checker.CheckTextExists(nameof(row.NameKey), row.NameKey);
            checker.CheckAssetExists(nameof(row.ResCover), row.ResCover);
            checker.CheckAssetExists(nameof(row.ResBg), row.ResBg);
            // The bonus pictures below get their names by replacing this part. Without it Replace
            // would return the name unchanged, and the lookups would find the background and pass.
            checker.Require(row.ResBg.Contains("_bg"), nameof(row.ResBg), "the name must hold \"_bg\".");
            foreach (var picture in row.ResSuits) checker.CheckAssetExists(nameof(row.ResSuits), row.ResSuitPrefix + picture);
            // Samples one picture for each prefix, the 10 and the small heart, instead of the
            // whole set.
            checker.CheckAssetExists(nameof(row.ResRedNumPrefix), row.ResRedNumPrefix + "10");
            checker.CheckAssetExists(nameof(row.ResBlackNumPrefix), row.ResBlackNumPrefix + "10");
            checker.CheckAssetExists(nameof(row.ResSmallSuitPrefix), row.ResSmallSuitPrefix + "heart");
            // Turns a background such as "deck_bg" into "deck_bonus_candy", so these names have no
            // column of their own and errors point to ResBg.
            foreach (var bonus in new[] { "candy", "puzzle", "24001", "24002" })
                checker.CheckAssetExists(nameof(row.ResBg), row.ResBg.Replace("_bg", "_bonus_" + bonus));
        });
        CheckIdsInSetting<CardDeckConfig>(FeatureConfigEnum.CommonConst_InitDefaultCardDeck, row => row.Id);
        ForEachRow<WinAniPathConfig>((row, checker) =>
        {
            checker.CheckItemExists(nameof(row.Id), row.Id);
            checker.CheckAssetExists(nameof(row.picture), row.picture);
        });
        CheckIdsInSetting<WinAniPathConfig>(FeatureConfigEnum.CommonConst_InitChooseCardAni, row => row.Id);

        CheckConsecutive<PlayerLevelConfig>("LevelId", row => row.LevelId);
        var perWin = GetSetting(FeatureConfigEnum.CommonLevel_RewardExp);
        ForEachRow<PlayerLevelConfig>((row, checker) =>
        {
            // Level 1 is where a player starts, so its cost is free. For the rest, with 20 per
            // win, 40 passes while 30 and 0 fail.
            checker.Require(row.LevelId == 1 || row.ExpCost > 0 && row.ExpCost % perWin == 0, nameof(row.ExpCost),
                $"whole wins are needed, {perWin} each.");
            // Together with the rule above, this makes level 2 cost exactly one win.
            checker.Require(row.LevelId != 2 || row.ExpCost <= perWin, nameof(row.ExpCost),
                "the first win must bring level 2, and with it the first fish.");
        });

        CheckConsecutive<PlayerLevelRewardConfig>("ID", row => row.ID);
        // Level of the row before; 1 means that no reward has been seen yet, as the first one must
        // come at level 2.
        var last = 1;
        ForEachRow<PlayerLevelRewardConfig>((row, checker) =>
        {
            checker.Require(last == 1 ? row.LevelCost == 2 : row.LevelCost > last, nameof(row.LevelCost), "the levels must rise, from 2 on.");
            // Set even after a failed check, so one dip is reported once: of 2, 8, 5, 9 only the 5
            // is.
            last = row.LevelCost;
            checker.CheckFishExists(nameof(row.FishReward), row.FishReward);
            foreach (var box in row.Reward) checker.CheckRewards(nameof(row.Reward), box);
        });
        // Is null if the id is unknown, which the loop above has reported already. The table must
        // have a row, as the first is read directly.
        var firstFish = fish.GetValueOrDefault(tables.GetRows<PlayerLevelRewardConfig>()[0].FishReward);
        // Compares with the first price, which CheckAquariumConfigs requires to be the lowest for
        // fish with an Order. The error names the settings table because the coins are set there.
        if (firstFish != null && firstFish.Cost.Count > 0 && GetSetting(FeatureConfigEnum.CommonConst_InitCoin) < firstFish.Cost[0])
            errors.Add(new("FeatureConfig.csv", 0, "",
                $"CommonConst_InitCoin, the coins of a new player, must pay for the first fish, which costs {firstFish.Cost[0]}."));

        ForEachRow<PlayerHeadImgConfig>((row, checker) => checker.CheckItemExists(nameof(row.ID), row.ID));
        CheckIdsInSetting<PlayerHeadImgConfig>(FeatureConfigEnum.Profile_Head_ID, row => row.ID);
        // Collected before the names are checked, so that a robot can't get a gender for which no
        // portrait exists.
        var genders = tables.GetRows<PlayerHeadImgConfig>().Select(row => row.Gender).ToHashSet();
        CheckConsecutive<RobotNameConfig>("ID", row => row.ID);
        CheckUnique<RobotNameConfig>("Name", row => row.Name);
        ForEachRow<RobotNameConfig>((row, checker) =>
        {
            checker.Require(row.Gender is -1 or 1 && genders.Contains(row.Gender), nameof(row.Gender), "there is no portrait for this.");
            checker.Require(row.Name.Length <= GetSetting(FeatureConfigEnum.Profile_Name_CharLimit), nameof(row.Name),
                "this name is too long for the list.");
        });

        CheckUnique<ShopConfig>("NormalShowIndex", row => row.NormalShowIndex);
        ForEachRow<ShopConfig>((row, checker) =>
        {
            checker.CheckTextExists(nameof(row.AppDisplayTitleKey), row.AppDisplayTitleKey);
            checker.CheckTextExists(nameof(row.AppDisplayDescKey), row.AppDisplayDescKey);
            checker.CheckAssetExists(nameof(row.AppIconName), row.AppIconName);
            // Products not sold in the shop still need their texts and icon, but their items and
            // IsOnce are not checked.
            if (row.BuyFromShop == 0) return;
            checker.CheckRewards(nameof(row.ItemList), row.ItemList);
            checker.Require(row.IsOnce == 1, nameof(row.IsOnce), "the shop takes no money, so a product can be had only once.");
        });
    }

    void CheckLevelConfigs()
    {
        CheckConsecutive<MainLevelConfig>("Id", row => row.Id);
        ForEachRow<MainLevelConfig>((row, checker) =>
        {
            checker.Require(row.Difficulty is >= 1 and <= 6, nameof(row.Difficulty), "a difficulty from 1 to 6 is needed.");
            checker.Require(row.Draw1 >= 2, nameof(row.Draw1), "a seed from 2 on is needed.");
        });

        // 1 << 30 is 1073741824 and is itself excluded, which gives the upper limit in the
        // message.
        ForEachRow<SeedConfig>((row, checker) =>
            checker.Require(row.Id is >= 2 and < 1 << 30, nameof(row.Id), "a seed lies between 2 and 1073741823."));
        CheckConsecutive<HardLevelConfig>("Id", row => row.Id);
        ForEachRow<HardLevelConfig>((row, checker) =>
        {
            // Levels from OldSolitaireAllWin on are left out, so their seed ranges and repeat
            // counts may hold anything.
            if (row.Id >= (int)SolitaireHardLevel.OldSolitaireAllWin) return;
            CheckPool(row.SeedsForDraw1, 0, row.NoRepeatCountDraw1, nameof(row.SeedsForDraw1));
            CheckPool(row.SeedsForDraw3, 1, row.NoRepeatCountDraw3, nameof(row.SeedsForDraw3));

            // Counts the seeds for one way of drawing whose pass rate lies in the range, both ends
            // included. The column name says which pool an error belongs to.
            void CheckPool(IntRange passRateRange, int isDraw3, int noRepeat, string column)
            {
                var count = tables.GetRows<SeedConfig>().Count(seed => seed.IsDraw3 == isDraw3 && seed.PassRate >= passRateRange.Least
                    && seed.PassRate <= passRateRange.Most);
                // Asks for half as many seeds again as deals without repetition, rounded down: 5
                // deals need 7 seeds. The test for 0 matters when noRepeat is 0, where an empty
                // pool would pass.
                checker.Require(count > 0 && count >= (int)(noRepeat * 1.5), column,
                    $"{count} seeds are too few for {noRepeat} deals without repetition.");
            }
        });

        // 2024 is a leap year, so the walk includes February 29. Ids are month times 100 plus day,
        // such as 229 for that day and 1231 for the last; the year itself plays no part.
        for (var day = new DateTime(2024, 1, 1); day.Year == 2024; day = day.AddDays(1))
            if (!tables.GetRows<DailyChallengeLevelConfig>().Any(row => row.Id == day.Month * 100 + day.Day))
                errors.Add(new("DailyChallengeLevelConfigDataList.csv", 0, "", $"{day:MMMM d} is missing."));
        ForEachRow<DailyChallengeLevelConfig>((row, checker) =>
            checker.Require(row.Seed1 > 0 && row.Seed2 > 0 && row.Seed3ForDraw3 > 0 && row.Seed1 != row.Seed2 && row.Seed1 != row.Seed3ForDraw3
                && row.Seed2 != row.Seed3ForDraw3,
                nameof(row.Seed1), "three different seeds are needed."));
    }

    void CheckAquariumConfigs()
    {
        ForEachRow<FishConfig>((row, checker) =>
        {
            checker.CheckItemExists(nameof(row.ID), row.ID);
            checker.CheckAssetExists(nameof(row.FishImg), row.FishImg);
            checker.CheckAssetExists(nameof(row.FishSpine), row.FishSpine);
            checker.CheckTextExists(nameof(row.NameKey), row.NameKey);
            checker.CheckTextExists(nameof(row.DescKey), row.DescKey);
            checker.Require(row.TimeMin > 0 && row.TimeMax > row.TimeMin, nameof(row.TimeMax), "the times must rise.");
            checker.Require(row.SwimType is >= 1 and <= 3, nameof(row.SwimType), "a way to swim from 1 to 3 is needed.");
            checker.Require(row.AccTime > 0, nameof(row.AccTime), "a fish hurries for some time.");
            checker.Require(row.MaxNum > 0, nameof(row.MaxNum), "a tank must hold one at least.");
            // The rest concerns fish on sale. An Order of 0 or less ends the check here, so such a
            // fish needs no prices.
            if (row.Order <= 0) return;
            // Comparing the list with its sorted copy lets equal neighbours pass: 100, 100, 200 is
            // fine, 200, 100 is not.
            checker.Require(row.Cost.Count > 0 && row.Cost.SequenceEqual(row.Cost.Order()), nameof(row.Cost), "rising prices are needed.");
            checker.Require(row.CostCheap.Count == row.Cost.Count, nameof(row.CostCheap), "as many prices as in Cost are needed.");
            // Each price belongs to one more fish of the kind, so with 5 prices and a MaxNum of 3
            // the last two could never be asked.
            checker.Require(row.MaxNum >= row.Cost.Count, nameof(row.MaxNum), "the shop would be sold out before the last price.");
            // Count is tested again because reading the first price of an empty list would throw.
            checker.Require(row.Cost.Count > 0 && row.SellPrice < row.Cost[0], nameof(row.SellPrice), "a fish must sell for less than it costs.");
            checker.Require(row.FishType == 1 || tables.GetRows<AquariumsConfig>().Any(tank => tank.ID == row.UnlockAquarium),
                nameof(row.UnlockAquarium), "a fish for diamonds comes with a tank.");
        });
        // Fish on sale must differ in type and Order together, so two types may both have an Order
        // of 1. The others use their ID as the key, or else several rows with 0 would clash.
        CheckUnique<FishConfig>("Order", row => row.Order > 0 ? (row.FishType, row.Order) : row.ID);

        ForEachRow<AquariumsConfig>((row, checker) =>
        {
            checker.CheckItemExists(nameof(row.ID), row.ID);
            checker.CheckTextExists(nameof(row.AquariumsName), row.AquariumsName);
            foreach (var (column, name) in new[] { (nameof(row.SceneTemplateName), row.SceneTemplateName), (nameof(row.Thumbnail), row.Thumbnail),
                (nameof(row.FishTankImg), row.FishTankImg), (nameof(row.AquariumsBg), row.AquariumsBg) })
                checker.CheckAssetExists(column, name);
        });
        CheckUnique<DecoConfig>("RewardID", row => row.RewardID);
        ForEachRow<DecoConfig>((row, checker) =>
        {
            checker.CheckItemExists(nameof(row.RewardID), row.RewardID);
            checker.CheckTextExists(nameof(row.Des), row.Des);
            checker.CheckAssetExists(nameof(row.Thumbnail), row.Thumbnail);
        });
        CheckOceanTourConfigs();
    }

    void CheckOceanTourConfigs()
    {
        CheckConsecutive<OceanTourConfig>("ID", row => row.ID);
        // Running total of the goals so far. Goals of 3 and 5 fish need UnlockFishNum 3 and 8.
        var sum = 0;
        // Holds the tanks a player owns by the current goal, starting with the default one. As a
        // set, it counts a tank once even if two goals pay it.
        var tanks = new HashSet<int> { ItemConst.DefaultAquariumId };
        ForEachRow<OceanTourConfig>((row, checker) =>
        {
            sum += row.UnlockCurFishNum;
            checker.Require(row.UnlockCurFishNum > 0 && row.UnlockFishNum == sum, nameof(row.UnlockFishNum), $"the goals so far add up to {sum}.");
            checker.CheckItemExists(nameof(row.RewardID), row.RewardID);
            // Runs before this row's reward is added, since a tank can't help to reach the goal
            // that pays it. The first tank's size stands for each: two tanks of 10 allow a total
            // of up to 20.
            checker.Require(sum <= tanks.Count * tables.GetRows<AquariumsConfig>()[0].MaxFishNum, nameof(row.UnlockFishNum),
                "the tanks won so far hold fewer fish.");
            checker.Require(row.RewardID != 41002 || row.UnlockFishNum >= GetSetting(FeatureConfigEnum.AquariumList_UnlockFishNeed),
                nameof(row.UnlockFishNum), "the list of tanks must open before the second tank is won.");
            // A tank counts from the next row on. Another reward must be a decoration whose tank
            // an earlier goal has paid, or the default one, so moving rows can break this.
            if (ItemHelper.GetItemClass(row.RewardID) == ItemClass.eAquarium) tanks.Add(row.RewardID);
            else checker.Require(tables.GetRows<DecoConfig>().Any(deco => deco.RewardID == row.RewardID && tanks.Contains(deco.AQuariumID)),
                nameof(row.RewardID), "the tank of this decoration must be won first.");
        });
        var tour = tables.GetRows<OceanTourConfig>();
        // Ties the first goal to the setting, so a change of either the setting or the first row
        // needs the other to follow. The table must not be empty.
        if (tour[0].RewardID != 42001 || tour[0].UnlockFishNum != GetSetting(FeatureConfigEnum.OceanTour_UnlockFishesNeed))
            errors.Add(tables.GetTable<OceanTourConfig>().CreateError(0, "UnlockFishNum",
                "the first goal pays 42001 for OceanTour_UnlockFishesNeed fish."));
    }
}
