/*
 * Fixes the limits and points by which SolitaireController grades, reshuffles and scores a deal.
 */
namespace Coralby.Game.Solitaire;

public static class SolitaireConst
{
    public const int MaxSeedAllWin = 1 << 30;
    public const int MaxSeedRandom = 1 << 30;
    /// <summary>
    /// Inclusive: 80 steps still grade as easy, 81 as medium and 141 as hard.
    /// </summary>
    public const int EASY_POKER_MAX_STEP_COUNT = 80;
    public const int NORMAL_POKER_MAX_STEP_COUNT = 140;
    public const int MAX_SHUFFLE_TIMES_INFINITE_FLIP = 15;
    public const int MAX_SHUFFLE_TIMES_LIMITED_FLIP = 50;
    public const int FLIP_TIMES_INFINITE = 1000000000;
    public const int FLIY_TIMES_FINITE_DRAW1 = 10;
    public const int FLIY_TIMES_FINITE_DRAW3 = 30;
    public const int FLIY_TIMES_FINITE_EASY_STUCK_DRAW1 = 50;
    public const int FLIY_TIMES_FINITE_EASY_STUCK_DRAW3 = 100;
    public const int CARD_ID_MIN = 1;
    public const int CARD_ID_MAX = 52;
    public const int HINT_MAX_COUNT = 1;
    public const int HINT_MAX_COUNT_ORIGINAL = 3;
    public const int MAX_SCORE_FOR_TIME = 600;
    /// <summary>
    /// ExecuteStep clamps both scores to this, so losing 5 points at a score of 3 leaves 0.
    /// </summary>
    public const int MIN_SCORE_FOR_TIME = 0;
    public const int SCORE_DEAL_TO_DESK = 5;
    public const int SCORE_DEAL_TO_FINAL = 15;
    public const int SCORE_DESK_TO_FINAL = 10;
    /// <summary>
    /// Taken off again when an undo turns the uncovered card face down.
    /// </summary>
    public const int SCORE_DESK_FLIP_OPEN = 5;
    public const int SCORE_REDUCE_PER_10_SECOND = 2;
}
