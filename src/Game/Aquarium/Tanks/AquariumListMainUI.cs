using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>The list of all tanks, with a view into each. Some may still be locked.</summary>
public sealed partial class AquariumListMainUI : UIWindowBase<AquariumListUIData>
{
    public override void AfterOpen()
    {
        base.AfterOpen();
        GameMain.Event.Broadcast(MessageEventName.AQUARIUM_SCENE_STATE_CHANGED, true);
        Run(OpenNewTank());
    }

    public override void OnReveal()
    {
        base.OnReveal();
        scroller.Refresh();
    }

    protected override void InitExternalData(AquariumListUIData data)
    {
        scroller.Show(data.dataList.Count, static _ => RowHeight, index =>
        {
            var row = scroller.TakeReusableRow(AquariumListRowView.Build);
            row.SetData(data.dataList[index], data);
            return row;
        });
        // The first two rows are visible without scrolling.
        if (FindRow(static tank => tank.state == AquariumState.eCurrentSelected) is > 1 and var current) scroller.ScrollToRow(current, .5f, .5f);
    }

    int FindRow(Predicate<AquariumListItemData> condition) => Data.dataList.FindIndex(row => row.Exists(condition));

    /// <summary>Scrolls to a tank that was just won, and plays its unlock animation.</summary>
    IEnumerator<Wait> OpenNewTank()
    {
        bool IsNew(AquariumListItemData tank) => tank.config is { } row && tank.isNeedStress?.Invoke(row.ID) == true;
        var index = FindRow(IsNew);
        if (index < 0) yield break;
        using var hold = Input.Lock(this);
        var isThere = false;
        scroller.ScrollToRow(index, .5f, .5f, .2f, Ease.Linear, () => isThere = true);
        while (!isThere) yield return Wait.Frame;
        if (scroller.GetRow<AquariumListRowView>(index) is { } row)
            yield return Wait.For(row.Cells[Data.dataList[index].FindIndex(IsNew)].AnimateUnlock());
    }
}
