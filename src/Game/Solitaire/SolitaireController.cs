using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Solitaire;

/// <summary>
/// A deal of Klondike and its rules. Read the files in this order: this one, Rules, Moves, Hints, Stuck, Magic, Shuffle, Analysis.
/// </summary>
public sealed partial class SolitaireController : IKlondikeSolitaire, IKlondikeSolitaireEditor
{
    readonly RandomGenerator random;

    public SolitaireParam initParam = new();
    public SolitaireGameData? gameData;

    public SolitaireController() : this(World.HasCurrent ? World.Current.Random : new())
    {
    }

    /// <summary>Uses the given random source for the items and for random deals.</summary>
    public SolitaireController(RandomGenerator random) => this.random = random;

    SolitaireGameData Data => gameData ?? throw new InvalidOperationException("No deal has been started yet.");
    SolitaireDeskData Piles => Data.deskData;

    public void Init(SolitaireParam solitaireParam) => initParam = solitaireParam;

    public SolitaireGameData GetGameData() => Data;

    /// <summary>Deals the cards as the parameters specify.</summary>
    public SolitaireInitResult GenerateSolitaire()
    {
        var forced = initParam.debugForceSeed > 0;
        var seed = forced ? initParam.debugForceSeed : initParam.curSeed;
        if (!forced && initParam.cardArray != null) InitCardByCardArray(initParam.cardArray);
        else InitCards(seed);
        return new()
        {
            hardLevel = forced ? SolitaireHardLevel.None : initParam.hareLevel,
            seed = seed,
            isSeedFromLib = true,
            isSuccess = true,
        };
    }

    public void InitCards(int seed)
    {
        Reset(seed);
        Piles.FillAndShuffle(seed);
        Piles.PutInitCardsToDes();
    }

    /// <summary>Deals a fixed layout, or the seed of the parameters if the layout isn't a full deck.</summary>
    public void InitCardByCardArray(List<string> cardArray)
    {
        if (SolitaireHelper.FindLayoutFault(cardArray) is { } fault)
        {
            Debugger.LogDError($"Card layout refused: {fault}. Seed {initParam.curSeed} is dealt instead.");
            InitCards(initParam.curSeed);
            return;
        }
        Reset(0);
        Piles.FillWithCardArray(cardArray);
        Piles.PutInitCardsToDes();
    }

    /// <summary>Returns how often the waste may be turned over in a new deal.</summary>
    public int GetInitFlipTimes()
    {
        if (initParam.isInfiniteFlip) return SolitaireConst.FLIP_TIMES_INFINITE;
        return initParam.isDraw3 ? SolitaireConst.FLIY_TIMES_FINITE_DRAW3 : SolitaireConst.FLIY_TIMES_FINITE_DRAW1;
    }

    void Reset(int seed)
    {
        gameData ??= new();
        gameData.Clear();
        gameData.leftFlipTimes = GetInitFlipTimes();
        gameData.seed = seed;
    }
}
