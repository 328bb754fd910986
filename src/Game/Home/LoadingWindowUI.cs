/*
 * Shows the loading picture with a bar that runs on a timer and doesn't measure any work.
 * InitExternalData gives the bar Finish as its callback, AfterOpen raises the bar's target, and
 * the full bar then calls Finish, which closes the window.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>A short loading bar for a player who comes back after a long time.</summary>
public sealed class LoadingWindowUI : UIWindowBase<LoadingWindowUIData>
{
    const int FullProgress = 100;
    const float BarFillTime = 2;

    Node picture = null!;
    LoadingProcessItem loadingProcessItem = null!;

    public static LoadingWindowUI Build(Node parent)
    {
        var ui = UiKit.Window<LoadingWindowUI>(parent);
        ui.picture = ui.Node.Add("Picture").Fill();
        LoadingPicture.Build(ui.picture);
        ui.loadingProcessItem = LoadingPicture.AddBar(ui.picture);
        return ui;
    }

    public override void AfterOpen()
    {
        base.AfterOpen();
        Data.onStart();
        // The bar itself gains at most 0.4 per second, so filling takes at least 2.5 seconds even
        // though its target arrives after 2.
        Node.TweenValue(0, FullProgress, BarFillTime, value => loadingProcessItem.SetTarget((int)value, FullProgress)).Ease(Ease.InCirc);
    }

    protected override void InitExternalData(LoadingWindowUIData data) => loadingProcessItem.Init(Finish);

    /// <summary>Loading can't be cancelled.</summary>
    protected override void DoAndroidBack() { }

    void Finish()
    {
        // Moved out of the window first, so that the picture can outlast it and fade by itself.
        picture.SetParent(World.Root);
        picture.Attach<LoadingPictureFade>();
        Data.onFinish();
        CloseView();
    }
}
