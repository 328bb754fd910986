using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

public sealed class BackgroundUnlockUIData
{
    /// <summary>Id of the background that was won.</summary>
    public required int backgroundId { get; init; }
    public required Func<int, BackgroundData> GetBackgroundDataById { get; init; }

    /// <summary>Gives the player the background with this id.</summary>
    public required Action<int> AddBackground { get; init; }

    /// <summary>Makes the picture of a background fly from a node to the home screen's button for themes.</summary>
    public required Action<int, Node> flyBackground { get; init; }

    public Action? closeViewAction { get; init; }
}

/// <summary>Shows a background that was won. The player owns it, whether they apply it now or later.</summary>
public sealed partial class BackgroundUnlockUI : UIWindowBase<BackgroundUnlockUIData>
{
    public override void BeforeOpen()
    {
        base.BeforeOpen();
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_boxOpen);
    }

    /// <summary>Makes the picture fly to the home screen, no matter how the window closes.</summary>
    public override void BeforeClose()
    {
        Data.flyBackground(Data.backgroundId, picture.Node);
        base.BeforeClose();
    }

    public override void AfterClose()
    {
        base.AfterClose();
        Data.closeViewAction?.Invoke();
    }

    protected override void InitExternalData(BackgroundUnlockUIData data)
    {
        data.AddBackground(data.backgroundId);
        var background = data.GetBackgroundDataById(data.backgroundId).configData;
        nameText.SetText(background?.BgTitle ?? "");
        picture.PictureName = background?.BgSmallName ?? "";
        applyBtn.Init(() =>
        {
            CloseView();
            GameMain.Event.Broadcast(MessageEventName.THEME_BG_CHANGE, background);
        });
        laterBtn.Init(CloseView);
    }
}
