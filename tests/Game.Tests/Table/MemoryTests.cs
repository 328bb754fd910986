using System.Runtime.CompilerServices;
using Coralby.Engine;
using Coralby.Game.Table;
using Coralby.Soak;

namespace Coralby.Game.Tests.Table;

/// <summary>The game must not need more memory with each deal.</summary>
public class MemoryTests
{
    [Fact]
    public void The_memory_of_a_card_table_is_freed_after_the_player_has_left_it()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        var first = WinAndLeave(play);
        // Some references to the last table are only replaced by the next one.
        WinAndLeave(play);
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.False(first.IsAlive);
    }

    // A method of its own, so that no register still refers to the window.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference WinAndLeave(TestPlay play)
    {
        ScreenNavigator.Win(play);
        var table = new WeakReference(play.World.First<BaseGameUI>());
        play.GoToResults();
        ScreenNavigator.GoToHome(play);
        play.Step(1);
        return table;
    }
}
