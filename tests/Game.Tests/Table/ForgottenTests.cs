using System.Runtime.CompilerServices;
using Coralby.Engine;
using Coralby.Game.Table;
using Coralby.Soak;

namespace Coralby.Game.Tests.Table;

/// <summary>A long evening of cards takes no more memory than a short one.</summary>
public class ForgottenTests
{
    [Fact]
    public void A_table_that_was_left_is_forgotten()
    {
        using var play = new TestPlay(static world => Entry.Start(world, new()));
        var first = WinAndLeave(play);
        // The next table takes the place of whatever still remembers the last one by itself.
        WinAndLeave(play);
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.False(first.IsAlive);
    }

    // By itself, so that no register holds the window any more.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference WinAndLeave(TestPlay play)
    {
        Wanderer.Win(play);
        var table = new WeakReference(play.World.First<BaseGameUI>());
        play.ToResults();
        Wanderer.ToHome(play);
        play.Step(1);
        return table;
    }
}
