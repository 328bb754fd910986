using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Table;

/// <summary>In his first deals, a player who is at a loss sees the hint button nod.</summary>
public sealed class RemindUseItem : Component, IFrame
{
    const float NodTime = 0.5f, NodSize = 1.14f;
    const int Nods = 8;

    BaseGameUI? gameUI;
    Tween? nodding;
    float idle;

    public void Init(BaseGameUI tempGameUI)
    {
        gameUI = tempGameUI;
        idle = 0;
    }

    /// <summary>Between the first deals and the one from which on he knows the button.</summary>
    public static bool CheckAutoTipEnable() => GameCtrl.Instance?.AllFinishedLevelCount is { } won
        && won >= FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.RemindUseItem_EnableLevel) - 1
        && won <= FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.RemindUseItem_ExpiredLevel) - 1;

    void IFrame.Frame()
    {
        if (World.Input.AnyDown) Stop();
        if (gameUI is not { IsTop: true, GameLifeState: GameLevelLifeState.InGame }) return;
        idle += World.FrameTime;
        if (idle < FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.RemindUseItem_CDInSecond)) return;
        idle = 0;
        if (CheckAutoTipEnable()) nodding = Node.ScaleTo(NodSize, NodTime).Ease(Ease.InOutSine).Repeat(Nods, backAndForth: true);
    }

    void Stop()
    {
        idle = 0;
        if (nodding is not { HasEnded: false }) return;
        nodding.Stop();
        Node.Scale = System.Numerics.Vector2.One;
    }
}
