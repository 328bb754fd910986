using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Config;

// The player's things, the deals and the aquarium.
public sealed partial class ConfigValidator
{
    void CheckPlayer()
    {
        Each<ItemConfig>((row, at) =>
        {
            at.Must(row.ItemClass == row.ID / 1000, nameof(row.ItemClass), $"the class of {row.ID} is {row.ID / 1000}.");
            at.Asset(nameof(row.IconName), row.IconName);
            at.Asset(nameof(row.SingleIconName), row.SingleIconName);
            at.Asset(nameof(row.EndlessRVIconName), row.EndlessRVIconName);
        });

        Each<BackgroundSourceConfig>((row, at) =>
        {
            at.Item(nameof(row.Id), row.Id);
            at.Text(nameof(row.BgTitle), row.BgTitle);
            at.Asset(nameof(row.BgSmallName), row.BgSmallName);
            at.Must(row.Id != Setting(FeatureConfigEnum.CommonConst_InitChooseBackground) || row.UnlockLv <= 1, nameof(row.UnlockLv),
                "a new player needs this background at level 1.");
        });
        Known<BackgroundSourceConfig>(FeatureConfigEnum.CommonConst_InitChooseBackground, row => row.Id);
        Each<CardBackSourceConfig>((row, at) =>
        {
            at.Item(nameof(row.Id), row.Id);
            at.Asset(nameof(row.CardBackName), row.CardBackName);
            at.Must(row.Id != Setting(FeatureConfigEnum.CommonConst_InitChooseCardBack) || row.InitUnlock == 1, nameof(row.InitUnlock),
                "a new player needs this card back.");
        });
        Known<CardBackSourceConfig>(FeatureConfigEnum.CommonConst_InitChooseCardBack, row => row.Id);
        Each<CardDeckConfig>((row, at) =>
        {
            at.Item(nameof(row.Id), row.Id);
            at.Text(nameof(row.NameKey), row.NameKey);
            at.Asset(nameof(row.ResCover), row.ResCover);
            at.Asset(nameof(row.ResBg), row.ResBg);
            at.Must(row.ResBg.Contains("_bg"), nameof(row.ResBg), "the name must hold \"_bg\".");
            foreach (var picture in row.ResSuits) at.Asset(nameof(row.ResSuits), row.ResSuitPrefix + picture);
            at.Asset(nameof(row.ResRedNumPrefix), row.ResRedNumPrefix + "10");
            at.Asset(nameof(row.ResBlackNumPrefix), row.ResBlackNumPrefix + "10");
            at.Asset(nameof(row.ResSmallSuitPrefix), row.ResSmallSuitPrefix + "heart");
            foreach (var bonus in new[] { "candy", "puzzle", "24001", "24002" }) at.Asset(nameof(row.ResBg), row.ResBg.Replace("_bg", "_bonus_" + bonus));
        });
        Known<CardDeckConfig>(FeatureConfigEnum.CommonConst_InitDefaultCardDeck, row => row.Id);
        Each<WinAniPathConfig>((row, at) =>
        {
            at.Item(nameof(row.Id), row.Id);
            at.Asset(nameof(row.picture), row.picture);
        });
        Known<WinAniPathConfig>(FeatureConfigEnum.CommonConst_InitChooseCardAni, row => row.Id);

        Gapless<PlayerLevelConfig>("LevelId", row => row.LevelId);
        var perWin = Setting(FeatureConfigEnum.CommonLevel_RewardExp);
        Each<PlayerLevelConfig>((row, at) =>
        {
            at.Must(row.LevelId == 1 || row.ExpCost > 0 && row.ExpCost % perWin == 0, nameof(row.ExpCost), $"whole wins are needed, {perWin} each.");
            at.Must(row.LevelId != 2 || row.ExpCost <= perWin, nameof(row.ExpCost), "the first win must bring level 2, and with it the first fish.");
        });

        Gapless<PlayerLevelRewardConfig>("ID", row => row.ID);
        var last = 1;
        Each<PlayerLevelRewardConfig>((row, at) =>
        {
            at.Must(last == 1 ? row.LevelCost == 2 : row.LevelCost > last, nameof(row.LevelCost), "the levels must rise, from 2 on.");
            last = row.LevelCost;
            at.Fish(nameof(row.FishReward), row.FishReward);
            foreach (var box in row.Reward) at.Rewards(nameof(row.Reward), box);
        });
        var firstFish = fish.GetValueOrDefault(tables.Rows<PlayerLevelRewardConfig>()[0].FishReward);
        if (firstFish != null && firstFish.Cost.Count > 0 && Setting(FeatureConfigEnum.CommonConst_InitCoin) < firstFish.Cost[0])
            mistakes.Add(new("FeatureConfig.csv", 0, "",
                $"CommonConst_InitCoin, the coins of a new player, must pay for the first fish, which costs {firstFish.Cost[0]}."));

        Each<PlayerHeadImgConfig>((row, at) => at.Item(nameof(row.ID), row.ID));
        Known<PlayerHeadImgConfig>(FeatureConfigEnum.Profile_Head_ID, row => row.ID);
        var genders = tables.Rows<PlayerHeadImgConfig>().Select(row => row.Gender).ToHashSet();
        Gapless<RobotNameConfig>("ID", row => row.ID);
        Unique<RobotNameConfig>("Name", row => row.Name);
        Each<RobotNameConfig>((row, at) =>
        {
            at.Must(row.Gender is -1 or 1 && genders.Contains(row.Gender), nameof(row.Gender), "there is no portrait for this.");
            at.Must(row.Name.Length <= Setting(FeatureConfigEnum.Profile_Name_CharLimit), nameof(row.Name), "this name is too long for the list.");
        });

        Unique<ShopConfig>("NormalShowIndex", row => row.NormalShowIndex);
        Each<ShopConfig>((row, at) =>
        {
            at.Text(nameof(row.AppDisplayTitleKey), row.AppDisplayTitleKey);
            at.Text(nameof(row.AppDisplayDescKey), row.AppDisplayDescKey);
            at.Asset(nameof(row.AppIconName), row.AppIconName);
            if (row.BuyFromShop == 0) return;
            at.Rewards(nameof(row.ItemList), row.ItemList);
            at.Must(row.IsOnce == 1, nameof(row.IsOnce), "the shop takes no money, so a product can be had only once.");
        });
    }

    void CheckLevels()
    {
        Gapless<MainLevelConfig>("Id", row => row.Id);
        Each<MainLevelConfig>((row, at) =>
        {
            at.Must(row.Difficulty is >= 1 and <= 6, nameof(row.Difficulty), "a difficulty from 1 to 6 is needed.");
            at.Must(row.Draw1 >= 2, nameof(row.Draw1), "a seed from 2 on is needed.");
        });

        Each<SeedConfig>((row, at) => at.Must(row.Id is >= 2 and < 1 << 30, nameof(row.Id), "a seed lies between 2 and 1073741823."));
        Gapless<HardLevelConfig>("Id", row => row.Id);
        Each<HardLevelConfig>((row, at) =>
        {
            if (row.Id >= (int)SolitaireHardLevel.OldSolitaireAllWin) return;
            CheckPool(row.SeedsForDraw1, 0, row.NoRepeatCountDraw1, nameof(row.SeedsForDraw1));
            CheckPool(row.SeedsForDraw3, 1, row.NoRepeatCountDraw3, nameof(row.SeedsForDraw3));

            void CheckPool(RangeCell range, int isDraw3, int noRepeat, string column)
            {
                var count = tables.Rows<SeedConfig>().Count(seed => seed.IsDraw3 == isDraw3 && seed.PassRate >= range.Least && seed.PassRate <= range.Most);
                at.Must(count > 0 && count >= (int)(noRepeat * 1.5), column, $"{count} seeds are too few for {noRepeat} deals without repetition.");
            }
        });

        for (var day = new DateTime(2024, 1, 1); day.Year == 2024; day = day.AddDays(1))
            if (!tables.Rows<DailyChallengeLevelConfig>().Any(row => row.Id == day.Month * 100 + day.Day))
                mistakes.Add(new("DailyChallengeLevelConfigDataList.csv", 0, "", $"{day:MMMM d} is missing."));
        Each<DailyChallengeLevelConfig>((row, at) =>
            at.Must(row.Seed1 > 0 && row.Seed2 > 0 && row.Seed3ForDraw3 > 0 && row.Seed1 != row.Seed2 && row.Seed1 != row.Seed3ForDraw3
                && row.Seed2 != row.Seed3ForDraw3,
                nameof(row.Seed1), "three different seeds are needed."));
    }

    void CheckAquarium()
    {
        Each<FishConfig>((row, at) =>
        {
            at.Item(nameof(row.ID), row.ID);
            at.Asset(nameof(row.FishImg), row.FishImg);
            at.Asset(nameof(row.FishSpine), row.FishSpine);
            at.Text(nameof(row.NameKey), row.NameKey);
            at.Text(nameof(row.DescKey), row.DescKey);
            at.Must(row.TimeMin > 0 && row.TimeMax > row.TimeMin, nameof(row.TimeMax), "the times must rise.");
            at.Must(row.SwimType is >= 1 and <= 3, nameof(row.SwimType), "a way to swim from 1 to 3 is needed.");
            at.Must(row.AccTime > 0, nameof(row.AccTime), "a fish hurries for some time.");
            at.Must(row.MaxNum > 0, nameof(row.MaxNum), "a tank must hold one at least.");
            if (row.Order <= 0) return;
            at.Must(row.Cost.Count > 0 && row.Cost.SequenceEqual(row.Cost.Order()), nameof(row.Cost), "rising prices are needed.");
            at.Must(row.CostCheap.Count == row.Cost.Count, nameof(row.CostCheap), "as many prices as in Cost are needed.");
            at.Must(row.MaxNum >= row.Cost.Count, nameof(row.MaxNum), "the shop would be sold out before the last price.");
            at.Must(row.Cost.Count > 0 && row.SellPrice < row.Cost[0], nameof(row.SellPrice), "a fish must sell for less than it costs.");
            at.Must(row.FishType == 1 || tables.Rows<AquariumsConfig>().Any(tank => tank.ID == row.UnlockAquarium), nameof(row.UnlockAquarium),
                "a fish for diamonds comes with a tank.");
        });
        Unique<FishConfig>("Order", row => row.Order > 0 ? (row.FishType, row.Order) : row.ID);

        Each<AquariumsConfig>((row, at) =>
        {
            at.Item(nameof(row.ID), row.ID);
            at.Text(nameof(row.AquariumsName), row.AquariumsName);
            foreach (var (column, name) in new[] { (nameof(row.SceneTemplateName), row.SceneTemplateName), (nameof(row.Thumbnail), row.Thumbnail),
                (nameof(row.FishTankImg), row.FishTankImg), (nameof(row.AquariumsBg), row.AquariumsBg) })
                at.Asset(column, name);
        });
        Unique<DecoConfig>("RewardID", row => row.RewardID);
        Each<DecoConfig>((row, at) =>
        {
            at.Item(nameof(row.RewardID), row.RewardID);
            at.Text(nameof(row.Des), row.Des);
            at.Asset(nameof(row.Thumbnail), row.Thumbnail);
        });
        CheckOceanTour();
    }

    void CheckOceanTour()
    {
        Gapless<OceanTourConfig>("ID", row => row.ID);
        var sum = 0;
        var tanks = new HashSet<int> { ItemConst.DefaultAquariumId };
        Each<OceanTourConfig>((row, at) =>
        {
            sum += row.UnlockCurFishNum;
            at.Must(row.UnlockCurFishNum > 0 && row.UnlockFishNum == sum, nameof(row.UnlockFishNum), $"the goals so far add up to {sum}.");
            at.Item(nameof(row.RewardID), row.RewardID);
            at.Must(sum <= tanks.Count * tables.Rows<AquariumsConfig>()[0].MaxFishNum, nameof(row.UnlockFishNum), "the tanks won so far hold fewer fish.");
            at.Must(row.RewardID != 41002 || row.UnlockFishNum >= Setting(FeatureConfigEnum.AquariumList_UnlockFishNeed), nameof(row.UnlockFishNum),
                "the list of tanks must open before the second tank is won.");
            if (ItemHelper.GetItemClass(row.RewardID) == ItemClass.eAquarium) tanks.Add(row.RewardID);
            else at.Must(tables.Rows<DecoConfig>().Any(deco => deco.RewardID == row.RewardID && tanks.Contains(deco.AQuariumID)), nameof(row.RewardID),
                "the tank of this decoration must be won first.");
        });
        var tour = tables.Rows<OceanTourConfig>();
        if (tour[0].RewardID != 42001 || tour[0].UnlockFishNum != Setting(FeatureConfigEnum.OceanTour_UnlockFishesNeed))
            mistakes.Add(tables.Table<OceanTourConfig>().Mistake(0, "UnlockFishNum", "the first goal pays 42001 for OceanTour_UnlockFishesNeed fish."));
    }
}
