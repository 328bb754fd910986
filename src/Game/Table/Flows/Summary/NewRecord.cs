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
    const float AppearTime = .3f, CountTime = .6f, StayTime = .35f, DissolveTime = .35f;

    /// <summary>Seconds before a tap can shorten the celebration: the player may still be tapping on the last cards.</summary>
    const float MinShowTime = .5f;

    AlphaGroup all = null!, celebration = null!, veil = null!;
    Node prize = null!;
    Text title = null!, number = null!;

    internal static NewRecord Build(Node parent)
    {
        var root = parent.Add("Record").Fill();
        var record = root.Attach<NewRecord>();
        record.all = root.Attach<AlphaGroup>();
        var veil = MaskUICtrl.AddVeil(root);
        veil.Get<Image>()!.Alpha = .55f;
        record.veil = veil.Attach<AlphaGroup>();
        var prize = record.prize = root.Box(0, 0, 0, 40, "Prize");
        var feast = prize.Box(0, 0, name: "Feast");
        record.celebration = feast.Attach<AlphaGroup>();
        feast.Rays(1500, y: 50);
        feast.Picture(Pictures.Of("summary light", Ui.Glow(760, new(0xE8EAFBFF))), y: 90);
        feast.Icon(Icon.GoldTrophy, 340, 0, 120);
        record.title = feast.Ribbon("", 560, 124, 0, -120);
        record.number = prize.Amount("", 600, 0, -262, 130);
        root.Active = false;
        return record;
    }

    /// <summary>Counts up to a value, which the given function formats, and stays for a moment. A tap shortens it.</summary>
    internal IEnumerator<Wait> Show(string titleKey, int value, Func<int, string> format)
    {
        Node.Active = true;
        all.Alpha = 0;
        celebration.Alpha = 1;
        veil.Alpha = 1;
        prize.Scale = new(.5f);
        prize.Position = new(0, 40);
        title.SetText(titleKey);
        number.Value = format(0);
        all.FadeTo(1, .2f);
        prize.ScaleTo(1, AppearTime).Ease(Ease.OutBack);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_ProgressBar);
        var run = number.Node.Count(0, value, AppearTime + CountTime, now => number.Value = format(now)).Ease(Ease.OutCubic);
        yield return Wait.Seconds(MinShowTime);
        yield return Wait.Until(() => World.Input.AnyPressBegan, AppearTime + CountTime + StayTime - MinShowTime);
        run.Stop();
        number.Value = format(value);
    }

    /// <summary>Fades out everything but the number, which flies to its place. That place may itself still be moving.</summary>
    internal IEnumerator<Wait> GoTo(Node place)
    {
        const float smaller = .36f;
        var start = prize.Position;
        celebration.FadeTo(0, DissolveTime * .5f);
        veil.FadeTo(0, DissolveTime);
        prize.ScaleTo(smaller, DissolveTime).Ease(Ease.InOutSine);
        yield return Wait.For(prize.TweenValue(0, 1, DissolveTime, part =>
            prize.Position = Vector2.Lerp(start, prize.Parent!.PointFromWorld(place.WorldPosition) - number.Node.Position * prize.Scale,
                part)).Ease(Ease.InOutSine));
        Node.Active = false;
    }
}
