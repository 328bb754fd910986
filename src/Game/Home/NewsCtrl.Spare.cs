namespace Coralby.Game.Home;

// What the game itself doesn't call.
partial class NewsCtrl
{
    public bool Has(GameNews news) => saveData.untold.Contains(news);
}
