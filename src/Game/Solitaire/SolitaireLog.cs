using Coralby.Engine;

namespace Coralby.Game.Solitaire;

/// <summary>Where the rules engine says what went wrong. Tools run it without a world; then nobody listens.</summary>
static class SolitaireLog
{
    public static void Info(string text)
    {
        if (World.HasCurrent) World.Current.Log.Info(text);
    }

    public static void Error(string text)
    {
        if (World.HasCurrent) World.Current.Log.Error(text);
    }
}
