using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Screens;
using static Coralby.Game.Config.SolitaireArtConfigEnum;

namespace Coralby.Game.Table;

/// <summary>The window in which deals are played, one after another. It leads each from its first card to its end.</summary>
public abstract partial class BaseGameUI : UIWindowBase, IFrame
{
    const int MOST_LAYER_ORDER = 200;
    const float ShowTime = 0.26f;

    PlaygroundLayer playground = null!;
    ILevelPlay playCtrl = null!;

    /// <summary>The player has done something since the deal began or since he came back to it. The clock runs only then.</summary>
    bool isOperationStart;

    public BaseGameUIData BaseUIData { get; private set; } = null!;

    public GameLevelLifeState GameLifeState { get; private set; }

    public override int GetOwnLayer() => MOST_LAYER_ORDER;

    public override void InitExternalData(object? data)
    {
        base.InitExternalData(data);
        if (data is BaseGameUIData own) BaseUIData = own;
    }

    protected void Init(ILevelPlay tempPlayCtrl, int levelID)
    {
        StopRoutines();
        playCtrl = tempPlayCtrl;
        GameLifeState = GameLevelLifeState.Empty;
        isOperationStart = isPassed = false;
        playCtrl.StartLevel(levelID, BaseUIData);
        playground.Init(playCtrl, this);
        Run(StartLevelAnimation());
    }

    IEnumerator<Wait> StartLevelAnimation()
    {
        using var hold = Input.Lock(this);
        GameLifeState = GameLevelLifeState.DealCardsToDesk;
        yield return Wait.For(playground.ReCreateCards(playCtrl.GetDeskData()));
        yield return Wait.For(playground.DealCardsToDesk());
        yield return Wait.Seconds(SolitaireArtConfigMgr.GetValueByKey<float>(Init_MoveEndToFlipCD));
        yield return Wait.For(playground.FlipTopDeskCardOneByOne());
        yield return Wait.Seconds(ShowTime);
        GameLifeState = GameLevelLifeState.InGame;
        playground.SetAllCardsTriggerAreaEnable(true, true);
    }

    void IFrame.Frame()
    {
    }

    public override void OnCover()
    {
        base.OnCover();
        isOperationStart = false;
        isQuickPlayInterrupted = true;
        playground.StopHint();
    }
}
