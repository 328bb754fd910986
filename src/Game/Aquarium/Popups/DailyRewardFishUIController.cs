using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>Data for the popup that shows one fish.</summary>
public sealed class DailyRewardFishUIData
{
    /// <summary>The translated title, not a text key.</summary>
    public string strTitle = "";

    public int fishId;

    /// <summary>Whether the player has won the fish, or only looks at it.</summary>
    public bool isGetNewFish;

    /// <summary>Moves a won fish to its tank.</summary>
    public Action<int>? claimFishReward;
}

/// <summary>Popup with a fish that the player has won or is just viewing.</summary>
public sealed partial class DailyRewardFishUIController : UIWindowBase<DailyRewardFishUIData>
{
    BentImage? fish;

    public override void AfterOpen()
    {
        base.AfterOpen();
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_boxOpen);
        if (Data.isGetNewFish) this.ShowConfetti();
    }

    /// <summary>Closes the popup, and sends a won fish to its tank.</summary>
    public override void CloseView()
    {
        if (!IsActive) return;
        base.CloseView();
        if (!Data.isGetNewFish) return;
        if (Data.claimFishReward is { } claim) claim(Data.fishId);
        else Debugger.LogDError("There is no callback that takes the new fish.");
    }

    protected override void Created() => this.ListenTo(MessageEventName.APP_FAKE_REBOOT, CloseView);

    protected override void InitExternalData(DailyRewardFishUIData data)
    {
        parts.Next.Init(CloseView);
        parts.Next.buttonInfoLabel!.SetText(data.isGetNewFish ? "DailyReward_Btn_OK" : "DailyReward_Btn_Back");
        parts.Title.Value = data.strTitle;
        fish?.Node.Destroy();
        fish = null;
        if (ConfigManager.GetFishConfig().Find(row => row.ID == data.fishId) is not { } config) return;
        fish = parts.Item.BigFish(config.ID, 600, 500);
        parts.Name.SetText(config.NameKey);
        parts.Description.SetText(config.DescKey);
    }
}
