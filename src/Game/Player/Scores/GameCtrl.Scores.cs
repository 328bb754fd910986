/*
 * Sets up the streak and score controllers and credits points after a win.
 */
using Coralby.Game.Solitaire;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public ScoreSysCtrl ScoreSysCtrl { get; } = new();

    public ComboCtrl ComboCtrl { get; } = new();

    void InitScoreControllers()
    {
        ComboCtrl.Init(this);
        ScoreSysCtrl.Init(this);
        ScoreSysCtrl.UpdateCacheScore();
    }

    void UpdateScoresOnWin()
    {
        // Comes first, because UpdateCacheScore skips a cache without this tag.
        ScoreSysCtrl.SetCacheCleanTag(SolitaireMode.Main, isReplay: false);
        ScoreSysCtrl.UpdateCacheScore();
    }
}
