using System.Text;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>Shows a native message box, before the game has a window or after it has ended.</summary>
static class MessageBox
{
    /// <summary>In characters. Some systems never wrap lines, and make a box wider than the screen.</summary>
    const int MaxLineLength = 70;

    public static unsafe void Show(string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, GameWindow.Title, WrapLines(text), null);

    /// <summary>Wraps the text. Long words, mostly paths, stay whole; long lists are broken at their commas.</summary>
    internal static string WrapLines(string text) => string.Join('\n', text.Split('\n').Select(WrapLine));

    static string WrapLine(string text)
    {
        var (lines, length) = (new StringBuilder(), 0);
        foreach (var word in text.Split(' '))
        {
            var gap = length > 0 ? " " : "";
            foreach (var part in word.Length > MaxLineLength ? word.Replace(",", ",\n").Split('\n') : [word])
            {
                if (length > 0 && length + gap.Length + part.Length > MaxLineLength)
                {
                    lines.Append('\n');
                    (length, gap) = (0, "");
                }
                lines.Append(gap).Append(part);
                length += gap.Length + part.Length;
                gap = "";
            }
        }
        return lines.ToString();
    }
}
