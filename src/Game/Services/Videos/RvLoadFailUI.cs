using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Services;

/// <param name="okCallback">Runs when the player has read it.</param>
public sealed record RvLoadFailUIData(Action? okCallback);

/// <summary>No video came. For places where that needs more than a tip.</summary>
public sealed class RvLoadFailUI : UIWindowBase<RvLoadFailUIData>
{
    NormalButtonTextController okBtn = null!;

    public static RvLoadFailUI Build(Node parent) =>
        Kit.Tale<RvLoadFailUI>(parent, "RV_failed_title", "RV_failed_des", Waters.View(Water.Evening, Kit.TaleView, 330), 780, static (ui, tale) =>
    {
        tale.View.Bubble(220);
        tale.View.Icon(Icon.NoVideo, 170);
        ui.okBtn = tale.Foot.Button("Message_OK_Button", Role.Main, 360, 112, y: 22);
    });

    protected override void InitExternalData(RvLoadFailUIData data) => okBtn.Init(() =>
    {
        data.okCallback?.Invoke();
        CloseView();
    });
}
