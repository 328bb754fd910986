using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Effects;

public enum FlyState { None, WillFly, BeFlying }

/// <summary>
/// Makes rewards fly from where they were won to their counters, above all windows. The callback gets the number of each arrival and their total.
/// The last arrival is always reported, at once if the start or the target is missing. Only flights of mission items then report nothing.
/// </summary>
public sealed partial class FlyItemMgr : Component
{
    const int ArrivalCountIfNoFlight = 10;

    const float SamePlaceDistance = 150;
    const float DefaultDelay = -1, BigItemDelay = 0.5f;

    public static FlyItemMgr Instance => KvUIMgr.Instance!.FlyItemLayer.GetOrAttach<FlyItemMgr>();

    /// <summary>State of the flying rewards. Popups wait a moment unless it is None. It returns to None when the first icon arrives, not the last.</summary>
    public FlyState FlyState { get; private set; }

    /// <summary>
    /// Makes coins, diamonds and experience land soon, because a window opens below them, or a lesson in front of them. Only below a lesson, all of
    /// them stay visible.
    /// </summary>
    public void HurryFlights(bool forLesson = false)
    {
        foreach (var group in Node.Children)
            if (group is { Active: true } && group.Get<FlyParticleItem>() is { } stream) stream.Hurry(isAboveWindow: !forLesson);
    }

    public void FlyCoins(Node? start, Node? end, Action<int, int>? finishFly, float delayFlyTime, int flyCoinCountInView, int showAddNum, int showMulTimes) =>
        FlyParticles("FxFlyGold", GetWorldPosition(start), end, finishFly, delayFlyTime, flyCoinCountInView, showAddNum, showMulTimes,
            flyCoinCountInView);

    public void FlyDiamond(Node? start, Node? end, Action<int, int>? finishFly, float delayFlyTime, int flyDiamondCountInView, int showAddNum) =>
        FlyParticles("FxFlyShell", GetWorldPosition(start), end, finishFly, delayFlyTime, flyDiamondCountInView, showAddNum, 0,
            ArrivalCountIfNoFlight);

    public void FlyExp(Node? start, Node? end, Action<int, int>? finishFly, float delayFlyTime, int flyExpCount, int showAddNum) =>
        FlyParticles("FxFlyExp", GetWorldPosition(start), end, finishFly, delayFlyTime, flyExpCount, showAddNum, 0, flyExpCount);

    /// <summary>Unlike the other flights, this one never calls back if there is no start or no target.</summary>
    public void FlyCollectMissionItems(Node? start, Node? end, Action<int, int>? finishFly, float delayFlyTime, int flyInViewCount, int realItemCount,
        FlyItemType flyItemType, string iconName)
    {
        if (!start.Exists() || !end.Exists()) Debugger.LogDError("Items of the treasure hunt can't fly without a start and a target.");
        else FlyIcons("FlyCollectMissionItem", start.WorldPosition, end, finishFly,
            new(flyItemType, flyInViewCount, delayFlyTime) { Amount = realItemCount, PictureName = iconName });
    }

    public void FlyCardBackOrFace(string iconName, Node? start, Node? end, Action<int, int>? finishFly, int flyExpCount) =>
        FlyIcons("FlyCardBackItem", GetWorldPosition(start), end, finishFly,
            new(FlyItemType.Fly_CardBack, flyExpCount, DefaultDelay) { PictureName = iconName });

    public void FlyCrown(Node? start, Node? end, string path, Action<int, int>? finishFly, int flyCount) =>
        FlyIcons("FlyCrownItem", GetWorldPosition(start), end, finishFly, new(FlyItemType.Fly_Crown, flyCount, DefaultDelay) { PictureName = path });

    /// <summary>Makes the fish with this id fly, or a common fish icon if the id is 0. An order above 0 places it among the windows.</summary>
    public void FlyFish(Node? start, Node? end, int fishId, Action<int, int>? finishFly, int specialOrder, FlyItemType itemType, int showAddNum)
    {
        var fish = fishId > 0 ? ConfigTables.Shipped.GetRows<FishConfig>().FirstOrDefault(row => row.ID == fishId) : null;
        if (fishId > 0 && fish == null) Debugger.LogDError($"There is no fish {fishId}; it flies without its picture.");
        var (kind, delay) = fishId > 0 ? (FlyItemType.Fly_Fish, BigItemDelay) : (itemType, 0);
        FlyIcons("FlyFishItem", GetWorldPosition(start), end, finishFly,
            new(kind, 1, delay) { Amount = showAddNum, PictureName = fish?.FishImg ?? "ui_item_common_fish", Order = specialOrder });
    }

    public void FlyDecoretion(Vector2 start, Node? end, string decoName, Action<int, int>? finishFly) =>
        FlyIcons("FlyDecoretionItem", start, end, finishFly, new(FlyItemType.Fly_Decoretion, 1, BigItemDelay) { PictureName = decoName });

    public void FlyTankImg(Vector2 start, Node? end, string imgName, Action<int, int>? finishFly) =>
        FlyIcons("FlyFishTankImgItem", start, end, finishFly, new(FlyItemType.FlyFishTankImg, 1, BigItemDelay) { PictureName = imgName });

    /// <summary>Makes a jar fly: the large one if <paramref name="jarSize"/> is 1, otherwise the small one.</summary>
    public void FlyMiniGameBottles(Vector2 start, Node? end, string name, Action<int, int>? finishFly, int jarSize) =>
        FlyIcons("FlyBottleItem", start, end, finishFly,
            new(FlyItemType.FlyMiniMergeJar, 1, BigItemDelay) { PictureName = name, JarSize = jarSize });

    /// <summary>Shows a reward at a point, after a delay in seconds. Calls back when the reward has disappeared.</summary>
    public void FlyAddItem(Vector2 start, CommonRewardItemData rewardData, Action? finishFly, float delayFlyTime)
    {
        if (delayFlyTime > 0) RunAfter(delayFlyTime, Show);
        else Show();

        void Show() => World.Pool.Take<FlyAddItem>(nameof(Effects.FlyAddItem), group =>
        {
            if (group == null)
            {
                finishFly?.Invoke();
                return;
            }
            PlaceGroup(group, start);
            group.Fly(rewardData, finishFly);
        });
    }

    /// <summary>A flight of icons: its kind, number of icons, delay in seconds, and what the icons show.</summary>
    readonly record struct IconFlight(FlyItemType Kind, int Count, float Delay)
    {
        public string PictureName { get; init; } = "";
        public int Amount { get; init; }
        public int Order { get; init; }
        public int JarSize { get; init; }
    }

    static Vector2? GetWorldPosition(Node? start) => start.Exists() ? start.WorldPosition : null;

    void FlyParticles(string templateName, Vector2? start, Node? end, Action<int, int>? finishFly, float delay, int count, int shownAmount, int times,
        int arrivalCountIfNoFlight)
    {
        if (start is not { } from || !end.Exists()) finishFly?.Invoke(arrivalCountIfNoFlight, arrivalCountIfNoFlight);
        else Begin<FlyParticleItem>(templateName, from, count, finishFly, (stream, onArrived) =>
        {
            if (shownAmount > 1) MoveNearbyCaptionsUp(from);
            stream.Fly(from, end, onArrived, count, delay, shownAmount, times);
        });
    }

    /// <summary>Moves the captions near this place up, so that the next one stands below them.</summary>
    void MoveNearbyCaptionsUp(Vector2 start)
    {
        foreach (var child in Node.Children)
            if (child.Get<FlyParticleItem>() is { HasCaption: true } stream && Vector2.Distance(stream.startGo.WorldPosition, start) < SamePlaceDistance)
                stream.MoveCaptionUp();
    }

    void FlyIcons(string templateName, Vector2? start, Node? end, Action<int, int>? finishFly, IconFlight flight, int arrivalCountIfNoFlight = 1)
    {
        if (start is not { } from || !end.Exists()) finishFly?.Invoke(arrivalCountIfNoFlight, arrivalCountIfNoFlight);
        else Begin<FlyItemBase>(templateName, from, flight.Count, finishFly, (iconGroup, onArrived) =>
        {
            if (flight.PictureName.Length > 0) iconGroup.SetImageSprite(PictureLibrary.Get(flight.PictureName));
            iconGroup.SetSortingOrder(flight.Order);
            iconGroup.Fly(from, end, onArrived, flight.Count, flight.Kind, flight.Delay, flight.Amount, flight.JarSize);
        });
    }

    void Begin<T>(string name, Vector2 start, int count, Action<int, int>? finishFly, Action<T, Action<int, int>> fly) where T : Component
    {
        // If there is nothing to fly, callers that wait for the last arrival go on at once.
        if (count <= 0)
        {
            finishFly?.Invoke(1, 1);
            return;
        }
        FlyState = FlyState.WillFly;
        World.Pool.Take<T>(name, group =>
        {
            if (group == null)
            {
                ReportArrival(count, count);
                return;
            }
            FlyState = FlyState.BeFlying;
            PlaceGroup(group, start);
            fly(group, ReportArrival);
        });

        void ReportArrival(int cur, int iconCount)
        {
            FlyState = FlyState.None;
            finishFly?.Invoke(cur, iconCount);
        }
    }

    void PlaceGroup(Component group, Vector2 place)
    {
        group.Node.SetParent(Node, PlacementToKeep.None);
        group.Node.WorldPosition = place;
    }
}
