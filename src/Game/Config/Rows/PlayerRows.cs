namespace Coralby.Game.Config;

/// <summary>The name, description and icons of an item that players can get.</summary>
public sealed record ItemConfig(
    int ID = 0, int ItemClass = 0, string IconName = "", int IconScale = 0, string SingleIconName = "",
    string EndlessRVIconName = "", string ItemName = "", string ItemDescription = "");

/// <summary>A product of the shop.</summary>
public sealed record ShopConfig(
    int SortId, string IAPKey, int IAP_Type, int Bouns, int ItemTag, IReadOnlyList<ItemReward> ItemList, int IsOnce, int FoldShowIndex,
    int NormalShowIndex, string AppIconName, string AppDisplayTitleKey, string AppDisplayDescKey, int BuyFromShop,
    string DisplayPrice);

/// <summary>A background of the card table.</summary>
public sealed record BackgroundSourceConfig(
    int Id, string BgTitle, int UnlockLv, int DisplayOrder, string BgName, string BgSmallName, string BgBlurName,
    int BgSuffix, string BgStack, string BgReset);

/// <summary>A picture for the backs of the cards. InitUnlock is 1 if players own it from the start.</summary>
public sealed record CardBackSourceConfig(int Id, int DisplayOrder, string CardBackName, int InitUnlock);

/// <summary>A set of card faces: the names of its pictures, including 52 for the centres of the cards.</summary>
public sealed record CardDeckConfig(
    int Id, string NameKey, int Cost, int UnlockOrder, string ResCover, string ResBg, string ResRedNumPrefix,
    string ResBlackNumPrefix, string ResSmallSuitPrefix, string ResSuitPrefix, IReadOnlyList<string> ResSuits) : IValidatableRow
{
    public IEnumerable<(string Column, string Text)> FindErrors()
    {
        if (ResSuits.Count != 52) yield return (nameof(ResSuits), $"52 pictures are needed, not {ResSuits.Count}.");
    }
}

/// <summary>An animation of the cards after a win.</summary>
public sealed record WinAniPathConfig(int Id, int Cost, int DispalyOrder, string picture);

/// <summary>A portrait for players and opponents.</summary>
public sealed record PlayerHeadImgConfig(int ID, int SortId, int Gender);

/// <summary>The experience needed for a player level.</summary>
public sealed record PlayerLevelConfig(int LevelId, int ExpCost);

/// <summary>Two rewards: FishReward for reaching the player level LevelCost, and Reward of the star chest for LevelCost stars.</summary>
public sealed record PlayerLevelRewardConfig(int ID, int LevelCost, IReadOnlyList<IReadOnlyList<ItemReward>> Reward, int FishReward);

/// <summary>The reward for winning a level. No table has such rows.</summary>
public sealed record LevelRewardConfig(int LevelId, string RewardItems);

/// <summary>A name for an opponent.</summary>
public sealed record RobotNameConfig(int ID, string Name, int Gender);
