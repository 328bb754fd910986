namespace Coralby.Game.Screens;

// What the game itself doesn't call.
partial class PageButtonController
{
    const int MostPoints = 6;

    /// <summary>With dots, or with a number when there are too many pages for them.</summary>
    public void Init(int pages, int index, ClickCallback? callback)
    {
        if (pages > MostPoints) InitUseText(pages, index, callback);
        else InitUsePoint(pages, index, callback);
    }

    /// <summary>With a number, however few pages there are.</summary>
    public void InitUseText(int pages, int index, ClickCallback? callback) => Show(pages, index, callback, withNumber: true);

    public void SetButtonState(bool isOn) => lButton.Area.Touch = rButton.Area.Touch = isOn;
}
