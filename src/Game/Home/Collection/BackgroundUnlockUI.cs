using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

public sealed class BackgroundUnlockUIData
{
    /// <summary>The background that was won.</summary>
    public required int backgroundId { get; init; }
    public required Func<int, BackgroundData> GetBackgroundDataById { get; init; }

    /// <summary>Gives it to the player.</summary>
    public required Action<int> AddBackground { get; init; }

    /// <summary>Flies its picture from a node to where the player finds it.</summary>
    public required Action<int, Node> flyBackground { get; init; }

    public Action? closeViewAction { get; init; }
}

/// <summary>A background that was won. The player owns it, whether they use it now or later.</summary>
public sealed partial class BackgroundUnlockUI : UIWindowBase<BackgroundUnlockUIData>
{
    public override void BeforeOpen()
    {
        base.BeforeOpen();
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_boxOpen);
    }

    /// <summary>The picture flies however the window closes.</summary>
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
        nameText.Say(background?.BgTitle ?? "");
        picture.PictureName = background?.BgSmallName ?? "";
        applyBtn.Init(() =>
        {
            CloseView();
            GameMain.Event.Broadcast(MessageEventName.THEME_BG_CHANGE, background);
        });
        laterBtn.Init(CloseView);
    }
}
