/*
 * Adds a button to the ranking in debug builds that opens and closes a panel listing the opponents
 * who play now. InitDebugInfo creates both once, with the panel hidden. ShowDebugInfo fills the
 * panel at each opening, so the list is a snapshot and does not change while it stays open.
 */
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Events;

// For developers: shows the opponents who are playing now, the longest playing time first.
partial class RankListUI
{
    const float DebugPanelWidth = 750, DebugPanelHeight = 400;

    Node? debugLayer;

    void InitDebugInfo()
    {
        if (!GameBuildSettings.IsDebug || debugLayer.Exists()) return;
        var layer = debugLayer = Node.Box(DebugPanelWidth, DebugPanelHeight, name: "Debug");
        layer.Attach(new SolidRectangle { Tint = new SKColor(0xE0606060) });
        layer.Active = false;
        var button = Node.Top(56, "DebugButton").Button("", ColourRole.Secondary, 200, 52, -226, -222);
        button.buttonInfoLabel!.PlainText = "显示debug信息 · Details";
        button.Init(() =>
        {
            layer.Active ^= true;
            if (layer.Active) ShowDebugInfo(layer);
        });
    }

    void ShowDebugInfo(Node layer)
    {
        // Removes the list of the previous opening. The grey background stays, as it is attached
        // to the layer itself.
        layer.DestroyChildren();
        var playing = Data.GetActiveOpponents();
        var lines = layer.ScrollView(DebugPanelWidth, DebugPanelHeight).Content.Attach<Column>();
        Write($"当前活跃AI信息 · Opponents who play now: {playing.Count}");
        foreach (var (opponent, rank) in playing)
            Write($"{rank}. {opponent.config.userName}: plays for {opponent.realActiveTime} of {opponent.expectiveActiveTime} s");

        // Takes a FormattableString so that the numbers are formatted here, independently of the
        // device's culture.
        void Write(FormattableString line) =>
            lines.Node.Text("", DebugPanelWidth - 20, size: 24, align: Alignment.Left).PlainText = line.ToString(CultureInfo.InvariantCulture);
    }
}
