namespace Coralby.Game.Screens;

// Unused by the game itself.
partial class PageButtonController
{
    const int MostPoints = 6;

    /// <summary>Shows the open page with dots, or with a number if there are too many pages for dots.</summary>
    public void Init(int pages, int index, ClickCallback? callback)
    {
        if (pages > MostPoints) InitUseText(pages, index, callback);
        else InitUsePoint(pages, index, callback);
    }

    /// <summary>Shows the open page with a number, however few pages there are.</summary>
    public void InitUseText(int pages, int index, ClickCallback? callback) => Show(pages, index, callback, withNumber: true);

    public void SetButtonState(bool isOn) => lButton.Area.TakesTouch = rButton.Area.TakesTouch = isOn;
}
