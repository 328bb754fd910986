using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <param name="OnClose">The button leads to the fish.</param>
public sealed record DiamondFishUnlockUIData(Action OnClose);

/// <summary>From now on there are fish for diamonds.</summary>
public sealed partial class DiamondFishUnlockUI : UIWindowBase<DiamondFishUnlockUIData>
{
    public override void AfterOpen()
    {
        base.AfterOpen();
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_unlock);
    }

    protected override void InitExternalData(DiamondFishUnlockUIData data) => claimBtn.Init(() =>
    {
        data.OnClose();
        CloseView();
    });
}
