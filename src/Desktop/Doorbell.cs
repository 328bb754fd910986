using System.Collections.Concurrent;
using System.IO.Pipes;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Coralby.Desktop;

/// <summary>Where a second start asks the running game to show itself.</summary>
sealed class Doorbell : IDisposable
{
    /// <summary>Milliseconds for the way to the running game, and for its answer: it may have been started a moment ago, too, from a slow disk.</summary>
    const int LongestWay = 200, LongestWait = 30_000;

    readonly CancellationTokenSource end = new();
    readonly ConcurrentQueue<TaskCompletionSource> callers = new();

    /// <param name="folder">The saved games that tell one game from another.</param>
    public Doorbell(string folder) => _ = Listen(NameOf(folder));

    /// <summary>Asks the running game to come to the front. False if there is none, or one that is about to end; null if it hangs.</summary>
    public static bool? Ring(string folder)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", NameOf(folder), PipeDirection.In, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            pipe.Connect(LongestWay);
            // Only the program that was started last may let another one come to the front.
            if (OperatingSystem.IsWindows()) _ = AllowSetForegroundWindow(AnyProgram);
            using var limit = new CancellationTokenSource(LongestWait);
            return pipe.ReadAsync(new byte[1], limit.Token).AsTask().GetAwaiter().GetResult() == 1;
        }
        catch (OperationCanceledException) { return null; }
        catch (Exception error) when (error is IOException or TimeoutException or UnauthorizedAccessException or ArgumentException or SocketException)
        {
            return false;
        }
    }

    /// <summary>True if somebody has rung. From then on they count on this game.</summary>
    public bool Answer()
    {
        var hasRung = false;
        while (callers.TryDequeue(out var caller)) hasRung |= caller.TrySetResult();
        return hasRung;
    }

    /// <summary>Sends away who rings now.</summary>
    public void Dispose() => end.Cancel();

    /// <summary>Waits for one caller, and then listens for the next: during a slow start people click again and again.</summary>
    async Task Listen(string name)
    {
        try
        {
            await using var pipe = new NamedPipeServerStream(name, PipeDirection.Out, NamedPipeServerStream.MaxAllowedServerInstances,
                PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            await pipe.WaitForConnectionAsync(end.Token);
            // Before this pipe is closed: some systems send all who are still in line away with the last one.
            _ = Listen(name);
            var caller = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            callers.Enqueue(caller);
            await caller.Task.WaitAsync(end.Token);
            await pipe.WriteAsync(new byte[] { 1 }, end.Token);
        }
        catch (OperationCanceledException) { }
        // The caller has lost patience. Or nobody can be heard: then a second start says that the game is running, and no more.
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException) { }
    }

    // Only their own game answers a player. A name for each keeps the others from ringing in vain, or from leaving a pipe that is in the way.
    // Short, since some systems make a file of it, and take no long path. One that is too long all the same is an ArgumentException.
    static string NameOf(string folder) =>
        "coralby-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{Environment.UserName}\n{folder}")), 0, 8);

    const int AnyProgram = -1;

    [DllImport("user32.dll")]
    static extern int AllowSetForegroundWindow(int process);
}
