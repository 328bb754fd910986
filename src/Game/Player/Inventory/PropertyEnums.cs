namespace Coralby.Game.Player;

/// <summary>How the use of an item was paid for.</summary>
public enum ItemUsedSourceType { unknown, inventory, coin, ad, free, miniGameMergeJar, miniGameOceanPass }

/// <summary>Purposes for which items are spent.</summary>
public enum SpendCoinTargetType
{
    None = 0, Shuffle = 1, Hint = 2, MagicStick = 3, Theme = 10, CardDeck = 11, CardBack = 12, Bet = 13,
    MiniGameMerge = 14, MiniGameMergeJar = 15, ClearOnActivityFinish = 16, Music = 20, Fish = 21, WinAni = 22,
}

/// <summary>Which temporary rewards are moved into the inventory.</summary>
public enum CleanPropertyCacheType { init = 0, normal = 11, collect_mission_claim = 21 }
