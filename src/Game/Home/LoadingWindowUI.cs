using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Leads a player in who comes back after a long time: a short loading bar before the sea.</summary>
public sealed class LoadingWindowUI : UIWindowBase<LoadingWindowUIData>
{
    const int Full = 100;
    const float FillTime = 2;

    LoadingProcessItem loadingProcessItem = null!;

    public static LoadingWindowUI Build(Node parent)
    {
        var ui = Kit.Window<LoadingWindowUI>(parent);
        ui.loadingProcessItem = LoadingPicture.Build(ui.Node);
        return ui;
    }

    public override void AfterOpen()
    {
        base.AfterOpen();
        Data.onStart();
        Node.Vary(0, Full, FillTime, value => loadingProcessItem.SetTarget((int)value, Full)).Ease(Ease.InCirc);
    }

    protected override void InitExternalData(LoadingWindowUIData data) => loadingProcessItem.Init(Finish);

    /// <summary>A bar that runs cannot be left.</summary>
    protected override void DoAndroidBack() { }

    void Finish()
    {
        Data.onFinish();
        CloseView();
    }
}
