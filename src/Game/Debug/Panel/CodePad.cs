/*
 * Shows a keypad over the whole window and reports whether the digits tapped match a given code.
 * Show builds the pad, and the handlers of its keys collect digits in the component until there
 * are as many as the code has. Then the pad closes itself and calls back.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.Debug;

/// <summary>Asks for the developers' code. The digits that were entered are never shown.</summary>
sealed class CodePad : Component
{
    /// <summary>
    /// Belongs to one pad, so a new pad starts without digits.
    /// </summary>
    readonly List<int> entered = [];

    /// <param name="onFinished">Called when all digits are entered, with whether the code was right. Not called if the player closes the pad.</param>
    public static void Show(IReadOnlyList<int> codeDigits, string prompt, Action<bool> onFinished)
    {
        var root = World.Current.Root;
        // Replaces a pad that is still open. The callback of that pad is then never called.
        root.Find(nameof(CodePad))?.DestroyNow();
        World.Current.Build(() =>
        {
            var node = root.Add(nameof(CodePad)).Fill();
            node.Attach<Canvas>().Order = 30_000;
            node.Add("Veil").FillWindow().Attach(new SolidRectangle { Tint = Palette.DeepBlue.WithAlpha(190), CoversWindow = true });
            var pad = node.Attach<CodePad>();
            var panel = node.Panel(520, 760);
            panel.Close(230, 350).Init(node.Destroy);
            panel.Heading(prompt, 440, 2, y: 290, size: 30);
            var dots = panel.Title("", 440, y: 200, size: 46);
            for (var i = 0; i < 10; i++)
            {
                var digit = (i + 1) % 10;
                // Digits 1 to 9 fill three columns from the top left, and 0 sits below them. For i
                // = 4 the digit is 5, at x = 0 and y = 90 - 126 = -36.
                var (x, y) = digit == 0 ? (0, -286) : ((i % 3 - 1) * 148, 90 - i / 3 * 126);
                var key = panel.Button(FormattableString.Invariant($"{digit}"), ColourRole.Secondary, 130, 110, x, y);
                key.Node.Name = $"Digit {digit}";
                key.Init(() =>
                {
                    pad.entered.Add(digit);
                    dots.PlainText = new('•', pad.entered.Count);
                    if (pad.entered.Count < codeDigits.Count) return;
                    // The pad is closed before the callback runs, so the callback can open another
                    // window or pad.
                    node.Destroy();
                    onFinished(pad.entered.SequenceEqual(codeDigits));
                });
            }
            return node;
        });
    }
}
