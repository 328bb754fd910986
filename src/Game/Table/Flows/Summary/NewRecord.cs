using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>A new record is a feast of its own: it lies over the finished results, runs up, and dissolves into its place among them.</summary>
public sealed class NewRecord : Component
{
    const float Appears = .3f, RunsUp = .6f, Stays = .35f, Dissolves = .35f;

    /// <summary>A hand that still taps on the last cards must not send it away unseen.</summary>
    const float Least = .5f;

    Group all = null!;
    Node prize = null!;
    Text title = null!, number = null!;

    internal static NewRecord Build(Node parent)
    {
        var root = parent.Add("Record").Fill();
        var record = root.Attach<NewRecord>();
        record.all = root.Attach<Group>();
        MaskUICtrl.AddVeil(root).Get<Image>()!.Alpha = .7f;
        var prize = record.prize = root.Box(0, 0, 0, 40, "Prize");
        prize.Rays(1500, y: 50);
        prize.Picture(Pictures.Of("summary light", Ui.Glow(760, new(0xE8EAFBFF))), y: 90);
        prize.Icon("trophy 1", 340, 0, 120);
        record.title = prize.Ribbon("", 560, 124, 0, -120);
        record.number = prize.Amount("", 600, 0, -262, 130);
        root.Active = false;
        return record;
    }

    /// <summary>Runs up to a value, which is written by the given function. A tap sends it to its place.</summary>
    internal IEnumerator<Wait> Show(string name, int value, Func<int, string> write, Node place)
    {
        (Node.Active, all.Alpha, prize.Scale, prize.Position) = (true, 0, new(.5f), new(0, 40));
        title.Say(name);
        number.Value = write(0);
        all.FadeTo(1, .2f);
        prize.ScaleTo(1, Appears).Ease(Ease.OutBack);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_ProgressBar);
        var run = number.Node.Count(0, value, Appears + RunsUp, now => number.Value = write(now)).Ease(Ease.OutCubic);
        yield return Wait.Seconds(Least);
        yield return Wait.Until(() => World.Input.AnyDown, Appears + RunsUp + Stays - Least);
        run.Stop();
        number.Value = write(value);
        prize.MoveToWorld(place.WorldPosition, Dissolves).Ease(Ease.InCubic);
        prize.ScaleTo(.12f, Dissolves).Ease(Ease.InCubic);
        all.FadeTo(0, Dissolves).Ease(Ease.InQuad);
        yield return Wait.Seconds(Dissolves);
        Node.Active = false;
    }
}
