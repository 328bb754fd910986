/*
 * Builds and animates the celebration of a new record. Build creates the node tree and leaves it
 * inactive; Show resets it, counts the number up and waits; FlyNumberTo then moves the number to a
 * target and deactivates the tree again. Both animations are coroutines on the same groups and
 * nodes, so Show has to finish before FlyNumberTo begins.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>Celebrates a new record before the results are shown: the number counts up, then flies to its place among them.</summary>
public sealed class NewRecord : Component
{
    /// <summary>
    /// Show waits .25 + .45 + .3 = 1 second. The count takes the first .7 of it, since it starts
    /// together with the appearance.
    /// </summary>
    const float AppearTime = .25f, CountUpTime = .45f, StayTime = .3f, DissolveTime = .35f;

    AlphaGroup rootGroup = null!, celebration = null!, overlay = null!;
    Node trophyGroup = null!;
    Text title = null!, number = null!;

    internal static NewRecord Build(Node parent)
    {
        var root = parent.Add("Record").Fill();
        var record = root.Attach<NewRecord>();
        record.rootGroup = root.Attach<AlphaGroup>();
        var overlayNode = MaskUICtrl.AddDimmingOverlay(root);
        var veil = overlayNode.Get<Image>()!;
        (veil.Alpha, veil.TakesTouch) = (.55f, false);
        record.overlay = overlayNode.Attach<AlphaGroup>();
        var trophy = record.trophyGroup = root.Box(0, 0, 0, 40, "Prize");
        var feast = trophy.Box(0, 0, name: "Feast");
        // The number stays outside this group, so that it remains visible when FlyNumberTo fades
        // the celebration out.
        record.celebration = feast.Attach<AlphaGroup>();
        feast.Rays(1500, y: 50);
        feast.Picture(PictureLibrary.GetOrAdd("summary light", WidgetArt.Glow(760, new(0xE8EAFBFF))), y: 90);
        feast.Icon(Icon.GoldTrophy, 340, 0, 120);
        record.title = feast.Ribbon("", 560, 124, 0, -120);
        record.number = trophy.Amount("", 600, 0, -262, 130);
        root.Active = false;
        return record;
    }

    /// <summary>Counts up to a value, formatted by the given function, and shows it for a moment.</summary>
    internal IEnumerator<Wait> Show(string titleKey, int value, Func<int, string> format)
    {
        // A former flight leaves both groups transparent and the trophy small and displaced, so
        // these values are set back before the tweens start.
        Node.Active = true;
        rootGroup.Alpha = 0;
        celebration.Alpha = 1;
        overlay.Alpha = 1;
        trophyGroup.Scale = new(.5f);
        trophyGroup.Position = new(0, 40);
        title.SetText(titleKey);
        number.Value = format(0);
        rootGroup.FadeTo(1, .2f);
        trophyGroup.ScaleTo(1, AppearTime).Ease(Ease.OutBack);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_ProgressBar);
        number.Node.Count(0, value, AppearTime + CountUpTime, now => number.Value = format(now)).Ease(Ease.OutCubic);
        yield return Wait.Seconds(AppearTime + CountUpTime + StayTime);
    }

    /// <summary>Fades out everything but the number, which flies to its target, even if the target is moving.</summary>
    internal IEnumerator<Wait> FlyNumberTo(Node target)
    {
        const float smaller = .36f;
        var start = trophyGroup.Position;
        celebration.FadeTo(0, DissolveTime * .5f);
        overlay.FadeTo(0, DissolveTime);
        trophyGroup.ScaleTo(smaller, DissolveTime).Ease(Ease.InOutSine);
        // The target is converted anew at each step, so the flight follows it. Subtracting the
        // number's scaled offset brings the number, not the group's origin, onto the target: with
        // the number at y -262 and the final scale .36, the group ends at the target's y + 94.32.
        yield return Wait.For(trophyGroup.TweenValue(0, 1, DissolveTime, progress =>
            trophyGroup.Position = Vector2.Lerp(start,
                trophyGroup.Parent!.PointFromWorld(target.WorldPosition) - number.Node.Position * trophyGroup.Scale, progress)).Ease(Ease.InOutSine));
        Node.Active = false;
    }
}
