using Coralby.Game.Tests.Framework;
using Coralby.Game.Tests.Start;

namespace Coralby.Game.Tests;

/// <summary>The program that some tests start as a separate process.</summary>
static class Program
{
    static void Main(string[] arguments)
    {
        if (arguments is ["first-minutes"]) WindowedTestPlay.PlayFirstMinutes();
        else SaveTests.SaveUntilKilled(arguments[0]);
    }
}
