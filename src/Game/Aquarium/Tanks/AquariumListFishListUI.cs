/*
 * Shows the fish of one tank and collects the player's selection for selling or moving. LoadData
 * fetches the fish, clears the selection and fills the shelves; Tap then changes the selection,
 * and RefreshSelection updates the totals. The selection holds indices into the loaded list, so
 * the two must change together.
 */
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>All fish of a tank, in bowls on shelves. The player taps on those to sell or to store.</summary>
public sealed partial class AquariumListFishListUI : UIWindowBase<AquariumListFishListUIData>
{
    /// <summary>The indices of the selected fish, in the order in which they were tapped.</summary>
    readonly List<int> sellList = [];
    List<FishConfig> rawDataList = [];
    (int Index, double At) lastTap = (-1, 0);

    public override IReadOnlyList<string> ListEventInterests() => [MessageEventName.AQUARIUM_RESTART];

    /// <summary>Reloads the list after fish have left the tank.</summary>
    public override void HandleEvent(EventData e)
    {
        // LoadData shows the list anew without passing a position, so the old one is kept here and
        // put back afterwards.
        var part = scroller.ScrollPosition;
        LoadData();
        scroller.ScrollPosition = part;
    }

    public override void OnReveal()
    {
        base.OnReveal();
        RefreshCounters();
    }

    protected override void InitExternalData(AquariumListFishListUIData data)
    {
        backBtn.Init(CloseView);
        // The selection is read at the click, not here, where it would still be that of an earlier
        // moment.
        sellBtn.Init(() => data.clickSell(GetChosenFish(), data.config));
        moveBtn.Init(() => data.clickMove(GetChosenFish(), data.config));
        flyCoinBar.Init(data.onClickFlyCoinBar, null);
        flyDiamondBar.Init(data.onClickFlyCoinBar, null);
        tankIcon.PictureName = data.config.Thumbnail;
        RefreshCounters();
        LoadData();
    }

    void RefreshCounters()
    {
        flyCoinBar.RefreshCount(true);
        flyDiamondBar.RefreshCount(true);
    }

    List<FishConfig> GetChosenFish() => sellList.ConvertAll(index => rawDataList[index]);

    void LoadData()
    {
        const int inRow = AquariumListFishRowView.ROW_COUNT;
        rawDataList = Data.getDataList(Data.config);
        // Old indices would point at other fish in the new list. They are cleared before the
        // shelves are filled, because filling reads the selection.
        sellList.Clear();
        progressBar.UpdateProgress((float)rawDataList.Count / Data.config.MaxFishNum);
        progressBar.UpdateDisplayContent($"{rawDataList.Count}/{Data.config.MaxFishNum}");
        // Rounds up so that a partly filled shelf counts: 9 fish give (9 + 3) / 4 = 3 shelves, 8
        // give 2.
        scroller.Show((rawDataList.Count + inRow - 1) / inRow, static _ => RowHeight, row =>
        {
            var shelf = scroller.TakeReusableRow(AquariumListFishRowView.Build);
            for (var i = 0; i < inRow; i++)
            {
                // Declared inside the loop, so each cell's tap handler captures its own index.
                // Shelf 2, cell 1 shows fish 9.
                var index = row * inRow + i;
                shelf.Cells[i].Node.Active = index < rawDataList.Count;
                // Shelves are reused, so the net is set from the selection each time. Odd cells
                // face left.
                if (index < rawDataList.Count) shelf.Cells[i].SetData(rawDataList[index], i % 2 == 1, sellList.Contains(index), cell => Tap(cell, index));
            }
            return shelf;
        });
        RefreshSelection();
    }

    void Tap(AquariumListFishItemCellView cell, int index)
    {
        // The second half of a double click would let the fish go again.
        if (index == lastTap.Index && World.RealTime - lastTap.At <= Input.DoubleClickSeconds) return;
        // Ignored taps don't get here, so the interval runs from the last tap that counted. A
        // quick tap on another fish is accepted.
        lastTap = (index, World.RealTime);
        // Remove returns true if the fish was selected, so one call both deselects it and tells
        // which case this is.
        var isChosen = !sellList.Remove(index);
        if (isChosen) sellList.Add(index);
        cell.Choose(isChosen);
        RefreshSelection();
    }

    /// <summary>Shows the selling price of the selected fish.</summary>
    void RefreshSelection()
    {
        (selectionPanel.Active, advicePanel.Active) = (sellList.Count > 0, sellList.Count == 0);
        chosenFishCountText.Value = sellList.Count.ToString(CultureInfo.InvariantCulture);
        ShowTotal(1, coinIcon, coinTotalText);
        ShowTotal(2, diamondIcon, diamondTotalText);

        void ShowTotal(int fishType, Image icon, Text text)
        {
            // Coin and diamond prices are summed apart; a currency with a total of 0 is hidden.
            var total = sellList.Where(index => rawDataList[index].FishType == fishType).Sum(index => rawDataList[index].SellPrice);
            text.Value = $"{total}";
            icon.Node.Active = text.Node.Active = total > 0;
        }
    }
}
