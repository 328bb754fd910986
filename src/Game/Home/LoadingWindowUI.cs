using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>A short loading bar for a player who comes back after a long time.</summary>
public sealed class LoadingWindowUI : UIWindowBase<LoadingWindowUIData>
{
    const int Full = 100;
    const float FillTime = 2;

    Node picture = null!;
    LoadingProcessItem loadingProcessItem = null!;

    public static LoadingWindowUI Build(Node parent)
    {
        var ui = Kit.Window<LoadingWindowUI>(parent);
        ui.picture = ui.Node.Add("Picture").Fill();
        ui.loadingProcessItem = LoadingPicture.Build(ui.picture);
        return ui;
    }

    public override void AfterOpen()
    {
        base.AfterOpen();
        Data.onStart();
        Node.Vary(0, Full, FillTime, value => loadingProcessItem.SetTarget((int)value, Full)).Ease(Ease.InCirc);
    }

    protected override void InitExternalData(LoadingWindowUIData data) => loadingProcessItem.Init(Finish);

    /// <summary>Loading can't be cancelled.</summary>
    protected override void DoAndroidBack() { }

    void Finish()
    {
        picture.MoveTo(World.Root);
        picture.Attach<LoadingPictureFade>();
        Data.onFinish();
        CloseView();
    }
}
