using Coralby.Engine;

namespace Coralby.Game.MiniGames;

/// <summary>During a long show the first touch has time run faster, until this ends: nobody needs to wait for what they have seen often.</summary>
sealed class Haste : IDisposable
{
    const float Fast = 3;

    readonly World world;
    readonly Routine watching;

    public Haste(Component board)
    {
        world = board.World;
        watching = board.Run(Watch());
    }

    public void Dispose()
    {
        watching.Stop();
        if (world.TimeScale == Fast) world.TimeScale = 1;
    }

    IEnumerator<Wait> Watch()
    {
        yield return Wait.Until(() => world.Input.AnyDown);
        world.TimeScale = Fast;
    }
}
