using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>A panel for the points that fill jars. It slides in when points fly to it from their cards, and shows how full the jar is.</summary>
public sealed partial class GameUIBonusRewardItem : Component
{
    const float TIME_STAY = 2, SlideTime = .2f, FlyTime = .7f, HitPulseTime = .2f, HitEffectTime = .5f;
    const float Width = 210, Height = 72, ShownX = -Width / 2 - 14, HiddenX = Width / 2 + 40, IconSize = 84;

    Node movingLayer = null!, scaleLayerOnHit = null!;
    Text progressText = null!;
    Canvas canvas = null!;
    Routine? slideOutRoutine;
    int progressCountInView, progressTotalInView;

    public static GameUIBonusRewardItem Build(Node parent)
    {
        var root = parent.Add("BonusRewardLayer").Fill();
        var panel = root.Attach<GameUIBonusRewardItem>();
        panel.canvas = root.Attach<Canvas>();
        panel.movingLayer = root.Add("Panel").Place((1, 0), (HiddenX, GameUIBottomBar.Height + 230), (Width, Height));
        var chip = panel.movingLayer.Chip(GetIconName(ItemConst.MiniGameMergeNormalJarPoint), Width, Height);
        (panel.progressText, panel.scaleLayerOnHit) = (chip.Text, chip.Icon.Node);
        panel.movingLayer.Active = false;
        return panel;
    }

    /// <summary>Prepares the panel for a new deal, with the points that the player has.</summary>
    public void Init(BaseGameUI window)
    {
        const int point = ItemConst.MiniGameMergeNormalJarPoint;
        canvas.Order = window.GetBaseCanvas() + 1;
        progressTotalInView = FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.MiniGameMerge_JarPointCost);
        UpdateBonusProgress(window.BaseUIData.GetItemCount?.Invoke(point) ?? 0);
        slideOutRoutine?.Stop();
        movingLayer.Active = false;
        movingLayer.X = HiddenX;
    }

    /// <summary>Makes a point fly to the panel from a world position.</summary>
    public void FlyBonusRewardToTarget(Vector2 start)
    {
        ShowBonusLayer();
        var image = Node.Icon(GetIconName(ItemConst.MiniGameMergeNormalJarPoint), IconSize);
        image.CoversWindow = true;
        var icon = image.Node;
        icon.WorldPosition = start;
        // The panel may still be sliding in: the target is where it will stop.
        var target = scaleLayerOnHit.WorldPosition + new Vector2(ShownX - movingLayer.X, 0);
        icon.MoveToWorldPosition(target, FlyTime).Ease(Ease.InOutQuad).Then(() =>
        {
            icon.Destroy();
            ShowIconArrival();
        });
    }

    void ShowIconArrival()
    {
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_ProgressBar);
        scaleLayerOnHit.ShowEffect("Effect_R5_shoujiwu_texiao", HitEffectTime);
        scaleLayerOnHit.Scale = new(1.3f);
        scaleLayerOnHit.ScaleTo(1, HitPulseTime);
        UpdateBonusProgress(progressCountInView + 1);
    }

    void UpdateBonusProgress(int count)
    {
        progressCountInView = count;
        progressText.Value = FormattableString.Invariant($"{count}/{progressTotalInView}");
    }

    /// <summary>Slides the panel in. It slides out some time after the last point.</summary>
    void ShowBonusLayer()
    {
        movingLayer.Active = true;
        World.Animations.Stop(movingLayer);
        movingLayer.MoveXTo(ShownX, SlideTime);
        slideOutRoutine?.Stop();
        slideOutRoutine = RunAfter(TIME_STAY, () => movingLayer.MoveXTo(HiddenX, SlideTime).Then(() => movingLayer.Active = false));
    }

    static string GetIconName(int item) => ItemConfigMgr.GetItemConfig(item).IconName;
}
