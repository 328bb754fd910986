namespace Coralby.Game.Player;

// The first levels as a map of chapters.
partial class MainProgressCtrl
{
    const int ChapterStageLevelNumber = 10, ConfigCountLevels = 100, ChapterCoins = 25;
}
