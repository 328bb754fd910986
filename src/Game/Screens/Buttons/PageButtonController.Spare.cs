namespace Coralby.Game.Screens;

partial class PageButtonController
{
    const int MaxPageDots = 6;

    /// <summary>Shows the open page with dots, or with a number if there are too many pages for dots.</summary>
    public void Init(int pageCount, int index, ClickCallback? callback)
    {
        if (pageCount > MaxPageDots) InitUseText(pageCount, index, callback);
        else InitUsePoint(pageCount, index, callback);
    }

    /// <summary>Shows the open page with a number, however few pages there are.</summary>
    public void InitUseText(int pageCount, int index, ClickCallback? callback) => Show(pageCount, index, callback, withNumber: true);

    public void SetButtonState(bool isEnabled) => lButton.Area.TakesTouch = rButton.Area.TakesTouch = isEnabled;
}
