using System.Text;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>What the system says for the game while it has no window, or no more.</summary>
static class MessageBox
{
    /// <summary>Letters. Some systems never break a line by themselves and make a box wider than the screen.</summary>
    const int LongestLine = 70;

    public static unsafe void Show(string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, GameWindow.Title, BreakLines(text), null);

    /// <summary>Long words, folders mostly, stay whole.</summary>
    internal static string BreakLines(string text)
    {
        var (lines, length) = (new StringBuilder(), 0);
        foreach (var word in text.Split(' '))
        {
            if (length > 0 && length + 1 + word.Length > LongestLine)
            {
                lines.Append('\n');
                length = 0;
            }
            else if (length > 0) lines.Append(' ');
            lines.Append(word);
            length += word.Length + 1;
        }
        return lines.ToString();
    }
}
