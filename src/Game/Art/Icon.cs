/*
 * Gives compile-time names to the strings by which pictures are looked up. The constants are
 * passed around as ordinary strings, so the compiler accepts a mistyped literal just as well, and
 * using these names is what guards against that. The text is the key itself: changing it requires
 * the same change wherever the picture is registered or written as a literal.
 */
namespace Coralby.Game;

/// <summary>
/// Names of the icons that <see cref="Art.Icons"/> can draw. Wherever an icon is expected, the name of any picture of the catalogue works as well.
/// </summary>
public static class Icon
{
    /// <summary>
    /// The names in code and the keys often differ, as with Repeat and "again" or CardBacks and
    /// "backs", so search for both before changing one. Numbers in trophies and medals are ranks,
    /// with 1 for gold, while in coin heaps a higher number means a larger heap.
    /// </summary>
    public const string Coin = "coin", SmallCoinHeap = "coins 1", MediumCoinHeap = "coins 2", LargeCoinHeap = "coins 3", Diamond = "diamond",
        Star = "star", Experience = "experience",
        Gift = "gift", Chest = "chest", OpenChest = "chest open", Crown = "crown", Trophy = "trophy", GoldTrophy = "trophy 1",
        SilverTrophy = "trophy 2",
        BronzeTrophy = "trophy 3", Dice = "dice", Bingo = "bingo", Puzzle = "puzzle", PiggyBank = "piggy bank", Key = "key", Scissors = "scissors",
        Wheel = "wheel", Scroll = "scroll", Hint = "hint", MagicStick = "magic stick", Cards = "cards", Brush = "brush", Lock = "lock",
        Clock = "clock", Calendar = "calendar", Missions = "missions", FishTank = "fish tank", Shell = "shell", Compass = "compass", Bell = "bell",
        Mail = "mail", Check = "check", House = "house", Shop = "shop", Net = "net", FishInNet = "fish in net", FishForCoins = "fish for coins",
        Fish = "fish", FishTankWithTick = "stored fish", Diamonds = "diamonds", Treasure = "treasure", NoVideo = "no video", SevenDays = "seven days",
        CardBacks = "backs", Decks = "decks", ExperienceBackground = "experience ground", LockedExperience = "no experience", PlusOne = "plus one",
        Pearl = "pearl", Candy = "candy", Jar = "jar", FullJar = "full jar", Bubble = "bubble", VioletBubble = "violet bubble",
        PinkBubble = "pink bubble", MagicBubble = "magic bubble", FishInIntactNet = "caught fish 1", FishInCutNet = "caught fish 2",
        FreedFish = "caught fish 3", BigAndSmallFish = "big and small", Hourglass = "hourglass", Pointer = "pointer", GoldMedal = "medal 1",
        SilverMedal = "medal 2", BronzeMedal = "medal 3", BronzeCrown = "bronze crown", SilverCrown = "silver crown", WheelRim = "wheel rim",
        WheelDisc = "wheel disc", WheelPointer = "wheel pointer", Gear = "gear", Sound = "sound", Music = "music", Language = "language",
        Help = "help", Back = "back", Next = "next", Left = "left", Right = "right", Close = "close", Plus = "plus", Tick = "tick", Play = "play",
        Video = "video", Pause = "pause", Menu = "menu", Home = "home", Undo = "undo", Repeat = "again", Shuffle = "shuffle", Pencil = "pencil";
}
