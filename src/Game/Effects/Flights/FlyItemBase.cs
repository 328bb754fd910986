using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Effects;

/// <summary>A group of icons that fly to one place, one after the other. An icon that can't be made counts as arrived.</summary>
public class FlyItemBase : Component
{
    const float ITEM_INTERVAL_TIME = 0.06f, ITEM_INTERVAL_TIME_LONG = 0.12f, WAIT_FOR_VIEW_CLOSE_TIME = 0.3f, GroupRecycleDelay = 1;

    readonly List<OneItemBase> items = [];
    RewardArrivalReporter? arrivalReporter;
    TouchLock? inputLock;
    Picture? imageSprite;

    public required Node createItemPoint { get; init; }

    /// <summary>Text for the amount; null if the icons show it themselves.</summary>
    public Text? plusNumDesText { get; init; }

    /// <summary>Name of the effect at the start of the flight; may be empty.</summary>
    public string startExplodeTemplatePath { get; init; } = "";

    /// <summary>Whether touches are locked during a flight of this type.</summary>
    public static bool CheckLockScreenByFlyType(FlyItemType itemType) => itemType switch
    {
        FlyItemType.Fly_SmallCoinInBet or FlyItemType.Fly_CollectMissionItem => false,
        FlyItemType.Fly_FishSimple => GameViewController.Instance.IsFishLessonNext,
        _ => true,
    };

    public static float GetFlyItemDelayInterval(FlyItemType itemType) => itemType == FlyItemType.Fly_Star ? ITEM_INTERVAL_TIME_LONG : ITEM_INTERVAL_TIME;

    /// <summary>Replaces the picture of all icons of the flight.</summary>
    public void SetImageSprite(Picture? sprite)
    {
        if (sprite == null) return;
        imageSprite = sprite;
        foreach (var item in items) item.SetExtraInfo(sprite, 0, 1);
    }

    /// <summary>Sets the sorting order of these icons among the windows. 0 puts them above all windows.</summary>
    public void SetSortingOrder(int order)
    {
        if (order > 0) Node.GetOrAttach<Canvas>().Order = order;
        else Node.Get<Canvas>()?.DestroyNow();
    }

    /// <summary>
    /// Starts the flight, and returns this group of icons to its pool afterwards. A negative delay waits as long as a window takes to close.
    /// </summary>
    public void Fly(Vector2 startWordPosition, Node endTarget, Action<int, int>? finishFly, int flyItemCount, FlyItemType itemType, float delayFlyTime,
        int showAddNum, int jarSize)
    {
        var flight = arrivalReporter = new(flyItemCount, finishFly);
        if (CheckLockScreenByFlyType(itemType)) inputLock = Input.Lock(this);
        createItemPoint.WorldPosition = startWordPosition;
        ShowAmount(showAddNum);
        if (startExplodeTemplatePath.Length > 0) createItemPoint.ShowEffect(startExplodeTemplatePath, GroupRecycleDelay);

        var template = GetIconTemplateName(itemType, jarSize);
        var curves = template.Length > 0 ? CommonAniCurve.Instance?.GetFlyItemCurveDataByName(template) : null;
        if (curves == null)
        {
            for (var i = 0; i < flyItemCount; i++) OnFlyFinish(null);
            return;
        }
        var delay = delayFlyTime < 0 ? WAIT_FOR_VIEW_CLOSE_TIME : delayFlyTime;
        for (var i = 0; i < flyItemCount; i++)
            World.Pool.Take<OneItemBase>(template, icon =>
            {
                // The icon may be created so late that the group already has another flight, or none.
                if (arrivalReporter != flight) World.Pool.Return(icon?.Node);
                else if (icon == null) OnFlyFinish(null);
                else Send(icon, endTarget, itemType, delay, showAddNum, curves);
            });
    }

    public void CleanItems()
    {
        for (var i = items.Count - 1; i >= 0; i--) World.Pool.Return(items[i].Node);
        items.Clear();
    }

    protected void ShowAmount(int count)
    {
        if (plusNumDesText == null) return;
        plusNumDesText.Value = count > 1 ? TextConfigManager.GetScoreSpriteText(ItemHelper.GetItemCountWithPlus(count)) : "";
        Node.Animator.Play("Appear");
    }

    // Also called when this group of icons is removed in mid-flight. Dispose then reports the missing arrivals.
    protected override void Disabled()
    {
        var flight = arrivalReporter;
        arrivalReporter = null;
        inputLock = null;
        imageSprite = null;
        CleanItems();
        flight?.Dispose();
    }

    void Send(OneItemBase icon, Node endTarget, FlyItemType itemType, float delay, int showAddNum, AnimationCurveForFlyItem curves)
    {
        var isHeap = itemType is FlyItemType.Fly_Coin or FlyItemType.Fly_Diamond;
        var heap = CommonAniCurve.Instance!.flyMultiItemsCoin;
        icon.Node.SetParent(createItemPoint, PlacementToKeep.None);
        // Each icon lies behind the earlier ones, and leaves before them.
        icon.Node.MoveToBack();
        icon.Node.Scale = new(isHeap ? 0 : curves.scaleFrom);
        icon.Init();
        if (isHeap) icon.Node.Position = new(World.Random.Next(-heap.rangeInX, heap.rangeInX), World.Random.Next(-heap.rangeInY, heap.rangeInY));
        if (itemType == FlyItemType.Fly_FishSimpleToShop)
            icon.SetExtraInfoByStr(imageSprite, showAddNum > 0 ? $"{showAddNum}" : "", "");
        else icon.SetExtraInfo(imageSprite, showAddNum, 1);

        var interval = isHeap ? heap.intervalInTime : GetFlyItemDelayInterval(itemType);
        var wait = delay + interval * (arrivalReporter!.Count - items.Count - 1);
        items.Add(icon);
        icon.Fly(() => OnFlyFinish(icon), endTarget, wait, itemType, curves);
    }

    void OnFlyFinish(OneItemBase? oneItem)
    {
        if (arrivalReporter == null) return;
        arrivalReporter.ReportArrival();
        oneItem?.OnHit();
        if (arrivalReporter is not { IsOver: true }) return;
        inputLock?.Dispose();
        RunAfter(GroupRecycleDelay, () => AAStageObjectPool.RecycleStageObject(Node));
    }

    static string GetIconTemplateName(FlyItemType itemType, int jarSize) => itemType switch
    {
        FlyItemType.Fly_Coin or FlyItemType.Fly_SmallCoinInBet => "OneCoinItem",
        FlyItemType.Fly_Star => "OneStarItem",
        FlyItemType.Fly_Exp => "OneExpItem",
        FlyItemType.Fly_CardBack => "OneCardBackItem",
        FlyItemType.Fly_CardFace => "OneCardFaceItem",
        FlyItemType.Fly_Daily_Mission => "OneMissionPointItem",
        FlyItemType.Fly_Crown => "OneCrownItem",
        FlyItemType.Fly_Diamond => "OneDiamondItem",
        FlyItemType.Fly_FishSimple => "OneFishSimpleItem",
        FlyItemType.Fly_Fish => "OneFishItem",
        FlyItemType.Fly_FishSimpleToShop => "OneFishRecycling",
        FlyItemType.Fly_CollectMissionItem => "OneCollectMissionItem",
        FlyItemType.Fly_Decoretion => "OneDecoretionItem",
        FlyItemType.FlyFishTankImg => "OneFishTankItem",
        FlyItemType.FlyMiniMergeJar => jarSize == 1 ? "OneBigBottleItem" : "OneLittleBottleItem",
        _ => "",
    };
}
