using Coralby.Game.MiniGames;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public MiniGamePuzzleCtrl MiniGamePuzzleCtrl { get; } = new();

    int PuzzleTimes
    {
        get
        {
            var times = 1;
            MultiplyPuzzleFragments(ref times);
            return times;
        }
    }

    partial void StartPuzzle() => MiniGamePuzzleCtrl.Init(this);

    partial void RenewPuzzle() => MiniGamePuzzleCtrl.OnEnterNewLocalDay();

    partial void BeginPuzzle() => MiniGamePuzzleCtrl.OnLevelStart();

    partial void AddPuzzleFragments(BaseCompleteData complete) => complete.addPuzzleFragmentCount = MiniGamePuzzleCtrl.GetFragmentCountInLevel(PuzzleTimes);

    partial void FeedPuzzle()
    {
        if (MiniGamePuzzleCtrl.CheckInActivity(activeRequired: false)) MiniGamePuzzleCtrl.OnLevelPass(PuzzleTimes);
    }

    /// <summary>By how much a video multiplies the pieces of this deal.</summary>
    partial void MultiplyPuzzleFragments(ref int times);
}
